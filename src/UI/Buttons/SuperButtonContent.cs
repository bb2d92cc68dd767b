using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>Something that a button shows. It has one of each kind at most.</summary>
public interface ISuperButtonContent;

public readonly record struct SuperButtonText(string Text) : ISuperButtonContent;

public readonly record struct SuperButtonImage(Picture Image) : ISuperButtonContent;

/// <summary>What a button is for; layers choose by it whether they show.</summary>
public static class SuperButtonType
{
    public const int Default = 0;
    public const int CTA = 1;
    public const int CTS = 2;
    public const int Loading = 3;
    public const int Social = 4;
    public const int Subscription = 5;

    /// <summary>The type's bit in a layer's mask.</summary>
    public static int ToFlag(int type) => 1 << type % 32;
}
