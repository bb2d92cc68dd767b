/*
 * Checks lookups in the game's databases by position, ID and chance, and the rule that the running
 * game works on a copy. DatabaseInstancer holds one instance for each database type and hands it
 * out again, so downloads change that instance and leave the packed data alone.
 */
namespace BrakmorTolvin.Rules.Tests;

public sealed class DatabaseTests
{
    [Fact]
    public void Entries_are_found_by_place_id_and_chance()
    {
        var database = new StoreDatabase([new() { ID = "A" }, new() { ID = "B" }, new() { ID = "A" }]);
        // Empties the log first, so that the lines counted below come from the lookups alone. A
        // duplicate ID gives the first entry and a missing one null, with one line logged for
        // each.
        LogLines.Take();
        Assert.Same(database[0], database["A"]);
        Assert.Single(LogLines.Take());
        Assert.Null(database["C"]);
        Assert.Single(LogLines.Take());
        Assert.False(database.TryGetValue("C", out _));
        // With the fallback allowed, an unknown ID succeeds and yields the first entry.
        Assert.True(database.TryGetValue("C", out StoreData? first, allowFallback: true));
        Assert.Same(database[0], first);
        // The chance that 200 draws miss one of three equally likely entries is far below one in a
        // billion, so this doesn't fail by luck.
        Assert.Equal(3, Enumerable.Range(0, 200).Select(_ => database.GetRandom()).Distinct().Count());
        Assert.Null(new StoreDatabase([]).GetRandom());
    }

    [Fact]
    public void The_running_game_changes_only_its_copy()
    {
        var packed = new TokenIconDatabase([new() { ID = "A" }, new() { ID = "B" }]);
        TokenIconDatabase copy = DatabaseInstancer.CreateInstance(packed);
        var downloaded = new TokenIconData { ID = "B" };
        copy.Replace(downloaded);
        // Replace swaps an entry whose ID exists and doesn't add an unknown one, so the count
        // stays at 2.
        copy.Replace(new TokenIconData { ID = "C" });
        Assert.Same(downloaded, copy["B"]);
        Assert.Equal(2, copy.Count);
        Assert.NotSame(downloaded, packed["B"]);
        // Once an instance of the type exists, the database passed in is ignored.
        Assert.Same(copy, DatabaseInstancer.CreateInstance(new TokenIconDatabase([])));
        Assert.Same(copy, DatabaseInstancer.GetInstance<TokenIconDatabase>());
        Assert.Null(DatabaseInstancer.GetInstance<CurrencyDatabase>());
    }

    /// <summary>
    /// The text is matched to its kind although its case differs from the key's. An effect that
    /// isn't known finds no entry, and the lookup gives null.
    /// </summary>
    [Theory]
    [InlineData("TokenEffect_boostRooms", "Event_TokenEffect_BoostRooms")]
    [InlineData("TokenEffect_Dance", null)]
    public void An_effect_is_found_by_its_kind(string text, string? key) =>
        Assert.Equal(key, TokenEffectDatabase.Packed[TokenEffectData.ConvertToEnum(text)]?.LocalisationId);
}
