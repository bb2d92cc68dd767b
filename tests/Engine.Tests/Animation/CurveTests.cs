/*
 * Checks how a curve finds its value from its keys, and that the listed ease functions start at 0
 * and end at 1.
 */
namespace BrakmorTolvin.Engine.Tests;

public sealed class CurveTests
{
    [Theory]
    [InlineData(-1, 5)]
    [InlineData(0.5, 7.5)]
    [InlineData(1.5, 10)]
    [InlineData(2, 0)]
    [InlineData(9, 0)]
    public void A_curve_stands_still_outside_its_keys_and_follows_each_key_s_ease(float time, float expected)
    {
        // A key's ease shapes the way towards that key: time 0.5 gives 7.5, half way from 5 to 10,
        // while Hold keeps 10 until time 2. Length is the last key's time, not the number of keys.
        Curve curve = [(0, 5), (1, 10, Ease.Linear), (2, 0, Ease.Hold)];
        Assert.Equal(expected, curve.At(time));
        Assert.Equal(2, curve.Length);
    }

    [Fact]
    public void Two_keys_at_one_time_make_a_step()
    {
        // The later of the two keys counts from time 1 itself.
        Curve curve = [(1, 0), (1, 1)];
        Assert.Equal([0, 1, 1], new[] { curve.At(0.99f), curve.At(1), curve.At(2) });
    }

    [Fact]
    public void Every_ease_leads_from_0_to_1()
    {
        Func<float, float>[] eases =
        [
            Ease.Linear, Ease.Hold, Ease.Smooth, Ease.In, Ease.Out, Ease.InBack, Ease.OutBack, Ease.OutElastic,
        ];
        Assert.All(eases, static ease =>
        {
            Assert.Equal(0, ease(0), 0.0001f);
            Assert.Equal(1, ease(1), 0.0001f);
        });
    }
}
