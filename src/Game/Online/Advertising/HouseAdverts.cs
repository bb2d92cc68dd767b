using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>
/// The game's own adverts: short films for things of the colony. There is always one, each ends with its reward, and nobody outside hears
/// of it.
/// </summary>
public sealed class HouseAdverts : IVideoAdverts, IVideoAdvert
{
    private HouseFilm? m_last;

    public bool IsVideoAvailable(string placement) => true;

    public void CacheVideo(string placement)
    {
        // The films are drawn while they run.
    }

    public IVideoAdvert GetVideo(string placement) => this;

    public bool Show(Action<bool> ended)
    {
        HouseFilm[] others = [.. HouseFilm.All.Where(film => film != m_last)];
        m_last = others[RandomSource.Shared.Next(others.Length)];
        HouseFilmLayout.Compose(m_last).Ended += () => ended(true);
        return true;
    }
}
