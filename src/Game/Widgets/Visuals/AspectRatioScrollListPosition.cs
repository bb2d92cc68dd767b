namespace BrakmorTolvin.Game;

/// <summary>Puts its object at another height in windows of certain proportions. Of several rules the last one counts.</summary>
public sealed class AspectRatioScrollListPosition : AspectRatioDependentProperty<float>
{
    public override void SetProperty()
    {
        float y = DefaultValue;
        foreach (AspectRule<float> rule in Rules)
        {
            y = Matches(rule) ? rule.Value : y;
        }

        Object.Position = Object.Position with { Y = y };
    }
}
