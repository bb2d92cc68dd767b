namespace BrakmorTolvin.Game;

/// <summary>What a developer wants to be different while working on the game.</summary>
public sealed record UserConfig
{
    public string Username { get; init; } = "";

    public bool ResetProfileOnBoot { get; init; }

    public bool SkipTutorial { get; init; }

    public bool EnableMultiBuy { get; init; }

    public bool IgnoreServerPayload { get; init; }

    /// <summary>Every player has the piggy bank, and every upgrade pays into it.</summary>
    public bool EnablePiggybank { get; init; } = true;

    public bool Editor_EnableXperiaGift { get; init; }
}
