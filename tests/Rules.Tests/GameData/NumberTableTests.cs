/*
 * Checks how NumberTable hands the rows of a table to the setters registered by name. Values are
 * converted and kept within their bounds, and a bad amount stops the whole read before any setter
 * has run.
 */
namespace BrakmorTolvin.Rules.Tests;

public sealed class NumberTableTests
{
    [Fact]
    public void Sets_what_is_known_within_its_bounds_and_nothing_when_an_amount_is_bad()
    {
        (int Health, int Most, float Wait, double Bonus) read = (7, 7, 7, 7);
        var table = new NumberTable("Key");
        table.Whole("Health", value => read.Health = value, least: 1);
        table.Whole("Most", value => read.Most = value);
        table.Number("Wait", value => read.Wait = value);
        table.Amount("Bonus", value => read.Bonus = value);

        // The row for Most comes first and is valid, yet its 7 must remain. So the amounts have to
        // be checked before anything is set.
        Assert.Throws<FormatException>(() => table.Read([Row("Most", 3L), Row("Bonus", "much")]));
        Assert.Equal((7, 7, 7, 7), read);

        // -5 is raised to the least value of 1, and -1 to 0, where no bound was given. Numbers may
        // come as text. The unknown key and the last row, which has no value, are passed over, so
        // Wait stays 2.5.
        table.Read([Row("Health", -5L), Row("Most", "-1"), Row("Wait", "2.5"), Row("Unknown", 1L), Row("Bonus", 2L),
            new() { ["Key"] = "Wait" }]);
        Assert.Equal((1, 0, 2.5f, 2), read);
    }

    private static ValueMap Row(string key, object value) => new() { ["Key"] = key, ["Value"] = value };
}
