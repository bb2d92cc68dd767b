namespace BrakmorTolvin.Rules;

/// <summary>A visitor who stays until somebody has tapped him often enough, pays for every tap, and may leave a card with a link.</summary>
public sealed class SpecialEnemy : FairiePresent
{
    public SpecialEnemy(VisitorData visitor)
        : base(visitor.Figure)
    {
        (Visitor, NumTaps) = (visitor, visitor.NumTaps);

        // He comes from either edge and uses the whole width.
        (MinAnchor, MaxAnchor, InitialAnchor) = (.02f, .98f, .08f);
    }

    public VisitorData Visitor { get; }

    protected override float GetAliveTime(float ordinary) => float.MaxValue;
}
