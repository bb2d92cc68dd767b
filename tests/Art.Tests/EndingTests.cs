using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Art.Tests;

public class EndingTests
{
    public static TheoryData<int> Films => [.. Enumerable.Range(0, Endings.All.Count)];

    /// <summary>The player waits for the film, and the world behind it is exchanged while nobody can see it.</summary>
    [Theory]
    [MemberData(nameof(Films))]
    public void Moments_follow_each_other_and_the_whiteout_hides_all(int number)
    {
        Ending film = Endings.All[number];
        Joint figure = film.Figure();

        float[] moments = [0, film.Alarm, film.Impact, film.Whiteout, film.Silence, film.Duration];
        Assert.Equal(moments.Order(), moments);
        Assert.InRange(film.Duration, 6, 10);
        Assert.Equal(1, CoverAt(film.Whiteout));
        Assert.Equal(1, CoverAt(film.Duration));
        Assert.Equal(0, CoverAt(film.Alarm));

        float CoverAt(double time) => figure.Children.Where(child => child.Picture is not null).Max(veil => veil.At(time).Alpha);
    }

    /// <summary>A piece that is placed nowhere would take its whole branch of the scene with it.</summary>
    [Theory]
    [MemberData(nameof(Films))]
    public void Every_piece_has_a_place_at_any_time(int number)
    {
        Ending film = Endings.All[number];
        List<Joint> pieces = [.. Flatten(film.Figure(1))];
        for (double time = 0; time <= film.Duration; time += .37)
        {
            Assert.All(pieces, piece =>
            {
                (float x, float y, float turn, float scaleX, float scaleY, float alpha) = piece.At(time);
                Assert.True(float.IsFinite(x + y + turn + scaleX + scaleY + alpha), $"{piece.Picture?.Name} at {time}");
            });
        }
    }

    private static IEnumerable<Joint> Flatten(Joint joint) => joint.Children.SelectMany(Flatten).Prepend(joint);
}
