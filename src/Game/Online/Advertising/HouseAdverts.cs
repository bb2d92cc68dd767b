using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>
/// The game's own adverts: short films for things of the colony. There is always one, each ends with its reward, and nobody outside hears
/// of it.
/// </summary>
public sealed class HouseAdverts : IVideoAdverts
{
    public bool IsVideoAvailable(string placement) => true;

    public void CacheVideo(string placement)
    {
        // The films are drawn while they run.
    }

    public IVideoAdvert GetVideo(string placement) => new Advert();

    private sealed class Advert : IVideoAdvert
    {
        private HouseFilmScreen? m_screen;

        public bool IsShowing => m_screen is { IsOver: false };

        public bool IsInvalid => false;

        public bool AwardUser => m_screen is { IsOver: true };

        public bool Show()
        {
            m_screen = HouseFilmLayout.Compose(HouseFilm.All[RandomSource.Shared.Next(HouseFilm.All.Count)]);
            return true;
        }
    }
}
