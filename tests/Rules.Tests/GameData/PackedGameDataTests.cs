/*
 * Checks the game's real data tables instead of the plain ones used by other tests. The tables are
 * read once and shared by the tests, which look at them through Column or row by row. They cover
 * that the game loads them without a complaint, that every name and description has an English
 * text, and that the oddballs fill all rooms.
 */
namespace BrakmorTolvin.Rules.Tests;

public sealed class PackedGameDataTests
{
    private static readonly Dictionary<string, List<ValueMap>> s_tables = PackedGameData.ReadFiles();

    [Fact]
    public void The_game_takes_all_its_tables()
    {
        // The loader has to be set in this callback, before the game starts and reads its data.
        using var game = new PlayedGame(static _ => PackedGameData.Load = PackedGameData.ReadFiles);
        Assert.Empty(LogLines.Take());
        Assert.Equal((88, 40), (game.Upgrades.Upgrades.Count, game.Investors.Upgrades.Count));
        Assert.True(ShopManager.Instance.IsCoinClonerForSale);
        Assert.True(game.Room(0).Purchase());
        // The largest possible count has to reach the top level, so no count falls off the end of
        // the table.
        Assert.Equal(Rarity.Platinum, game.Rooms.GetLevelForCount(int.MaxValue).Rarity);
    }

    [Fact]
    public void Everything_has_its_texts()
    {
        string[] keys =
        [
            .. Column("Casinos", "ObjectId").SelectMany(static id => (string[])[id + "_Name", id + "_Description"]),
            .. Column("Games", "ObjectId").Select(static id => id + "_Games"),
            .. Column("Upgrades", "ObjectId").Concat(Column("Investors", "ObjectId")).Concat(Column("NewestShop", "ObjectId"))
                .SelectMany(static id => (string[])[id + "_Name", id + "_Description"]),
            .. Column("RavozorData", "Name"),
            .. Column("RavozorData", "Description"),
        ];
        string file = File.ReadAllText(Path.Combine(Resources.Folder, "strings", "english.txt"));
        // The key is what stands before the first tab of a line. Except then leaves the keys that
        // have no text, and the failure message names them.
        HashSet<string> texts = [.. file.Split('\n').Select(static line => line.Split('\t')[0])];
        Assert.Empty(keys.Except(texts));
    }

    [Fact]
    public void Every_room_has_one_oddball()
    {
        IEnumerable<(int, TopicType)> homes = s_tables["RavozorData"].Select(static row =>
            (row.GetInt("Environment"), row.GetEnum<TopicType>("Room")));
        // The order of the rows counts as well: row 37 has to be environment 3, room 7. Together
        // they give 6 environments of 10 rooms without gaps or repeats.
        Assert.Equal(Enumerable.Range(0, 60).Select(static room => (room / 10, (TopicType)(room % 10))), homes);
        Assert.Equal(60, Column("RavozorData", "Resource").Distinct().Count());
    }

    private static IEnumerable<string> Column(string table, string column) => s_tables[table].Select(row => row.GetText(column));
}
