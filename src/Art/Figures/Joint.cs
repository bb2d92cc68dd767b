namespace BrakmorTolvin.Art;

/// <summary>
/// A piece of a figure: a picture (or none, for a group), how it is placed at any time, and the pieces drawn over it. A scene makes one
/// object of each.
/// </summary>
public sealed class Joint
{
    private readonly Func<double, Stance>? m_motion;
    private readonly Stance m_rest;

    public Joint(Picture? picture, Stance rest, params IReadOnlyList<Joint> children) : this(picture, null, rest, children)
    {
    }

    public Joint(Picture? picture, Func<double, Stance> motion, params IReadOnlyList<Joint> children)
        : this(picture, motion, default, children)
    {
    }

    private Joint(Picture? picture, Func<double, Stance>? motion, Stance rest, IReadOnlyList<Joint> children)
    {
        Picture = picture;
        m_motion = motion;
        m_rest = rest;
        Children = children;
    }

    public static Joint Group(params IReadOnlyList<Joint> children) => new(null, Stance.Origin, children);

    public Picture? Picture { get; }
    public IReadOnlyList<Joint> Children { get; }

    /// <summary>0xRRGGBB that the picture is multiplied with.</summary>
    public uint Tint { get; init; } = White;

    /// <summary>Who it is, for a figure that may be drawn in another look.</summary>
    public Worker? Worker { get; init; }

    /// <summary>False for a piece that is placed once and never again.</summary>
    public bool Moves => m_motion is not null;

    public Stance At(double time) => m_motion?.Invoke(time) ?? m_rest;

    /// <summary>The same figure, whose movement begins at a later time.</summary>
    public Joint StartingAt(double start) => Following(time => time - start);

    /// <summary>The same figure, whose movement follows a clock of its own.</summary>
    public Joint Following(Func<double, double> clock)
    {
        Func<double, Stance>? motion = m_motion is { } own ? time => own(clock(time)) : null;
        return new(Picture, motion, m_rest, [.. Children.Select(child => child.Following(clock))]) { Tint = Tint };
    }

    /// <summary>
    /// The same figure, there from one moment to another. Pieces fade by themselves, so a whole figure is made small instead.
    /// </summary>
    public Joint Between(double from, double to) =>
        new(null, time => time >= from && time < to ? Stance.Origin : Stance.Sized(0, 0, 0), this);

    /// <summary>The pictures of the whole figure, to be painted before it is shown.</summary>
    public IEnumerable<Picture> AllPictures() =>
        Children.SelectMany(static child => child.AllPictures()).Concat(Picture is null ? [] : [Picture]);

    /// <summary>The same figure baked for the size at which it is shown, on a page of its own that can be freed with its screen.
    /// What lies on that page already stays as it is.</summary>
    public Joint BakedFor(string page, float size) =>
        new(Rebaked(page, size), m_motion, m_rest, [.. Children.Select(child => child.BakedFor(page, size))]) { Tint = Tint };

    private Picture? Rebaked(string page, float size) => Picture is null || Picture.Page == page
        ? Picture
        : new Picture($"{Picture.Name}@{page}{size}", Picture.Bounds, Picture.Paint)
        {
            IsLight = Picture.IsLight,
            Sharpness = Picture.Sharpness * size,
            Page = page,
        };
}
