/*
 * Keeps a small crowd strolling on the stage. SpawnCharacters replaces the crowd with a random
 * choice of looks, OnFrame moves each person and starts a new rest when a walk ends, and
 * NukeAllCharacters removes them. The ranges and points must be set before spawning, since
 * positions and times are drawn from them there.
 */
using System.Numerics;
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>The people of the first world, who stroll about the red button and suspect nothing.</summary>
public sealed class CataclysmCharacters : Component
{
    private readonly List<CataclysmCharacter> m_characterObjects = [];

    public IReadOnlyList<FolkLook> Characters { get; set; } = [];

    public int MaxNumCharacters { get; set; } = 5;

    // Seconds, or design units a second.
    public (float Min, float Max) WalkingSpeed { get; set; } = (26, 44);

    /// <summary>
    /// With the default speeds a walk covers between 52 units (2 seconds at 26) and 220 (5 seconds
    /// at 44).
    /// </summary>
    public (float Min, float Max) WalkingTime { get; set; } = (2, 5);

    public (float Min, float Max) StandingTime { get; set; } = (1, 3);

    public (float Min, float Max) InitialStandingTime { get; set; } = (.2f, 2.5f);

    public float LeftPoint { get; set; }

    public float MiddlePoint { get; set; }

    public float RightPoint { get; set; }

    /// <summary>From the one in the back to the one in front.</summary>
    public IReadOnlyList<CataclysmCharacter> CharacterObjects => m_characterObjects;

    public void SpawnCharacters()
    {
        // Makes repeated calls replace the people instead of adding more.
        NukeAllCharacters();
        // A copy, so that shuffling leaves the order of Characters alone.
        List<FolkLook> pool = [.. Characters];
        pool.Shuffle();
        foreach (FolkLook look in pool.Take(MaxNumCharacters))
        {
            var character = new CataclysmCharacter();
            character.Object = FigureView.Create(Object, Folk.Figure(look, character.CreateGesture(m_characterObjects.Count)));
            // Must precede Rest, which compares this position with the middle to choose the
            // direction.
            character.Object.Position = new Vector2(Draw((LeftPoint, RightPoint)), 0);
            character.Rest(Draw(InitialStandingTime), Draw(WalkingTime), Draw(WalkingSpeed), MiddlePoint);
            m_characterObjects.Add(character);
        }
    }

    public void NukeAllCharacters()
    {
        foreach (CataclysmCharacter character in m_characterObjects)
        {
            character.Object.Destroy();
        }

        // Without this, OnFrame would go on moving destroyed objects.
        m_characterObjects.Clear();
    }

    protected override void OnFrame()
    {
        foreach (CataclysmCharacter character in m_characterObjects)
        {
            if (character.Walk(Time.Delta))
            {
                // The speed stays the person's own, while times are drawn anew. Whoever has walked
                // past the middle now turns back towards it.
                character.Rest(Draw(StandingTime), Draw(WalkingTime), character.WalkingSpeed, MiddlePoint);
            }
        }
    }

    private static float Draw((float Min, float Max) range) => RandomSource.Shared.Next(range.Min, range.Max);
}
