namespace BrakmorTolvin.Rules;

/// <summary>All ways for the world to end, the mildest first.</summary>
public sealed class BrakmorDatabase() : Database<BrakmorData>(nameof(BrakmorDatabase),
[
    new() { ID = "meteors" },
    new() { ID = "wave" },
    new() { ID = "saucers" },
    new() { ID = "volcano" },
    new() { ID = "robots", MinNumResetsRequired = 1 },
    new() { ID = "locusts", MinNumResetsRequired = 2 },
    new() { ID = "raccoon", MinNumResetsRequired = 3 },
    new() { ID = "zombies", MinNumResetsRequired = 4 },
    new() { ID = "sunrise", MinNumResetsRequired = 5 },
    new() { ID = "hole", MinNumResetsRequired = 7 },
    new() { ID = "fireworks", MinNumResetsRequired = 10 },
    new() { ID = "christmas", IsEventOnly = true },
]);
