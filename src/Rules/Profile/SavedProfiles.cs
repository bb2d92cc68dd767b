namespace BrakmorTolvin.Rules;

/// <summary>The profile texts in the journal store: the current one, the last that loaded without a fault, and a damaged one.</summary>
internal static class SavedProfiles
{
    private const string Current = "SavedState";
    private const string LastSound = "SavedStateSound";
    private const string Damaged = "SavedStateDamaged";

    public static string? Text => KeyValueStorage.TryGetValue(Current, out string? text) ? text : null;

    /// <summary>The current profile, or null when there is none that can be read.</summary>
    public static ValueMap? Read()
    {
        if (Text is not { } text)
        {
            return null;
        }

        if (Parse(text) is { } profile)
        {
            return profile;
        }

        KeepDamaged();
        return null;
    }

    /// <summary>Without one, only a copy from elsewhere can help.</summary>
    public static bool IsAnySound => Parse(Text) is not null || ReadLastSound() is not null;

    public static ValueMap? ReadLastSound() => KeyValueStorage.TryGetValue(LastSound, out string? text) ? Parse(text) : null;

    public static void Write(string text) => KeyValueStorage.SetValue(Current, text);

    /// <summary>The current profile has loaded without a fault.</summary>
    public static void MarkSound()
    {
        if (Text is { } text)
        {
            KeyValueStorage.SetValue(LastSound, text);
        }
    }

    /// <summary>Keeps the current profile, which the next save replaces, for a repair by hand.</summary>
    public static void KeepDamaged()
    {
        Log.Error(GameLog.SAVE_DATA, "The saved profile is damaged. It is kept as \"{0}\", and the last sound one helps out.", Damaged);
        KeyValueStorage.SetValue(Damaged, Text);
    }

    /// <summary>Null when the text is no profile: without cash and rooms there is nothing to go on with.</summary>
    public static ValueMap? Parse(string? text)
    {
        try
        {
            return JSON.Deserialise(text) is ValueMap profile && profile.ContainsKey("CurrentCashTotal")
                && profile.GetMap("LevelupObjectData") is not null
                ? profile
                : null;
        }
        catch (Exception)
        {
            return null;
        }
    }
}
