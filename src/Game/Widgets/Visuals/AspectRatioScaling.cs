using System.Numerics;

namespace BrakmorTolvin.Game;

/// <summary>Shows its object smaller in windows that are wide for their height.</summary>
public sealed class AspectRatioScaling : AspectRatioDependentProperty<Vector2>
{
    /// <summary>Hold where an object has no rule of its own.</summary>
    private static readonly AspectRule<Vector2>[] s_globalRules =
    [
        new(3, 4, new(.75f)),
        new(3, 4.33f, new(.75f)),
        new(18, 22.5f, new(.7f)),
    ];

    public AspectRatioScaling() => DefaultValue = Vector2.One;

    public override void SetProperty()
    {
        foreach (AspectRule<Vector2> rule in Rules.Concat(s_globalRules))
        {
            if (Matches(rule))
            {
                Object.Scale = rule.Value;
                return;
            }
        }

        Object.Scale = DefaultValue;
    }
}
