/*
 * Registers a scene for each house film, numbered from one, so index 0 becomes Film1.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.Engine;
using BrakmorTolvin.Game;

namespace BrakmorTolvin.Preview;

/// <summary>The house's adverts.</summary>
internal static class FilmsScene
{
    public static void Register()
    {
        for (int index = 0; index < HouseFilm.All.Count; index++)
        {
            // Declared inside the loop so that each lambda keeps its own film; a captured index
            // would have moved on.
            HouseFilm film = HouseFilm.All[index];
            Scenes.Register($"Film{index + 1}", () => HouseFilmLayout.Compose(film));
        }
    }
}
