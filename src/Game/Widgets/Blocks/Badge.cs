/*
 * Shows a count in a small pill that Create places and the Count setter keeps up to date. The
 * setter alone changes text, width, visibility and the jump, so owners only assign a number.
 */
using System.Globalization;
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>A red mark with the number of new things. It is gone while there are none, and jumps when there are more.</summary>
public sealed class Badge : Component
{
    private const float Height = 27;
    /// <summary>
    /// One digit gives a width of 27, two give 37 and three give 47.
    /// </summary>
    private const float PerDigit = 10;

    private Label m_label = null!;

    public int Count
    {
        get;
        set
        {
            if (field == value)
            {
                return;
            }

            // This has to be compared before the field takes the new value.
            bool isMore = value > field;
            field = value;
            m_label.Text = value.ToString(CultureInfo.InvariantCulture);
            Object.Rect!.SetWidth(Height + PerDigit * (m_label.Text.Length - 1));
            Object.Active = value > 0;
            if (isMore)
            {
                Object.Scale = new(1.5f);
                Object.ScaleTo(1, .4f, Ease.OutBack);
            }
        }
    }

    internal static Badge Create(SceneObject parent, float x, float y)
    {
        // The position given is the middle of a badge with one digit.
        SceneObject item = parent.AddRect("Badge", x - Height / 2, y - Height / 2, Height, Height).Fill(Pills.Badge);
        // A first count of 0 equals the field and returns early, so the badge has to start hidden.
        item.Active = false;
        Label label = item.AddRect("Count").WriteText("", TextStyle.On(Theme.Red, Theme.Type.Body));
        return item.Add<Badge>(badge => badge.m_label = label);
    }
}
