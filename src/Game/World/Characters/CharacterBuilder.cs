namespace BrakmorTolvin.Game;

/// <summary>A rig that can show any look of its character. A look is drawn once, and from then on switched on and off.</summary>
public sealed class CharacterBuilder : Component
{
    /// <summary>Holds a part for each look.</summary>
    public SceneObject Root { get; set; } = null!;

    /// <summary>Who is shown.</summary>
    public Character? Character { get; private set; }

    public void Build(Character character, EvoState evoState)
    {
        if (Character != character)
        {
            Character = character;
            Root.DestroyChildrenNow();
        }

        Build(character.Definitions[(int)evoState]);
    }

    private void Build(CharacterDefinition definition)
    {
        if (Root.Find(definition.Name) is null)
        {
            FigureView.Create(Root, definition.Draw()).Name = definition.Name;
        }

        foreach (SceneObject part in Root.Children)
        {
            part.Active = part.Name == definition.Name;
        }
    }
}
