using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>Puts one kind of content into a layer of a button. Without that content the layer stays away.</summary>
public interface ISuperButtonContentHandler
{
    bool HaveExpectedContent(IReadOnlyList<ISuperButtonContent> contents);

    void ApplyContent(IReadOnlyList<ISuperButtonContent> contents);
}

public abstract class SuperButtonContentHandler<T> : Component, ISuperButtonContentHandler where T : struct, ISuperButtonContent
{
    public bool HaveExpectedContent(IReadOnlyList<ISuperButtonContent> contents) => contents.Any(static content => content is T);

    public void ApplyContent(IReadOnlyList<ISuperButtonContent> contents)
    {
        foreach (ISuperButtonContent content in contents)
        {
            if (content is T own)
            {
                ApplyContent(own);
                return;
            }
        }
    }

    protected abstract void ApplyContent(T content);
}

/// <summary>Writes the button's text on whatever text its object has.</summary>
public sealed class SuperButtonTextHandler : SuperButtonContentHandler<SuperButtonText>
{
    protected override void ApplyContent(SuperButtonText content)
    {
        Get<Label>()?.Text = content.Text;
        Get<SmartText>()?.text = content.Text;
    }
}

/// <summary>Shows the button's picture in the sprite of its object.</summary>
public sealed class SuperButtonImageHandler : SuperButtonContentHandler<SuperButtonImage>
{
    protected override void ApplyContent(SuperButtonImage content) => Get<Sprite>()?.Picture = content.Image;
}
