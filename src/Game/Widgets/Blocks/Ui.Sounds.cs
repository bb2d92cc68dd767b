namespace BrakmorTolvin.Game;

public static partial class Ui
{
    /// <summary>Gives a button or toggle another sound than the usual click.</summary>
    public static T WithSound<T>(this T control, TolvinSound sound) where T : Selectable
    {
        control.Object.GetOrAdd<TolvinButtonSound>().sound = sound;
        return control;
    }

    /// <summary>For a button that sets off something with a sound of its own.</summary>
    public static T WithoutSound<T>(this T control) where T : Selectable
    {
        control.Get<TolvinButtonSound>()?.Enabled = false;
        return control;
    }
}
