namespace BrakmorTolvin.Game;

/// <summary>
/// Draws copies of templates for one frame, without a sound, so that their first real appearance doesn't hold the game up. Then it ends.
/// The game itself doesn't use it.
/// </summary>
public sealed class Preloader : Component
{
    private readonly List<SceneObject> m_objects = [];

    public void Add(SceneObject template)
    {
        SceneObject copy = template.Clone(Object);
        copy.Active = true;
        foreach (SceneObject child in copy.Children)
        {
            child.Active = true;
        }

        m_objects.Add(copy);
    }

    public void Load() => ShowOnce().Forget();

    private async Task ShowOnce()
    {
        // The player's own setting stays untouched: a game that ends within this frame must not stay silent.
        float effects = SoundGroup.Effects.Volume;
        float showcase = SoundGroup.ShowcaseEffects.Volume;
        SoundGroup.Effects.Volume = SoundGroup.ShowcaseEffects.Volume = 0;
        try
        {
            await Wait.EndOfFrame();
        }
        finally
        {
            m_objects.ForEach(static copy => copy.Destroy());
            m_objects.Clear();
            SoundGroup.Effects.Volume = effects;
            SoundGroup.ShowcaseEffects.Volume = showcase;
            Destroy();
        }
    }
}
