using System.Numerics;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>
/// What all texts on the screen share: they are laid out when something about them has changed, drawn from a finished mesh
/// until then, and tell layouts how much room they want.
/// </summary>
public abstract class TextGraphic : Component, IVisual, IFadable, ILayoutElement, IRectListener
{
    private LetterLook m_look = new();

    [NotStored]
    private SmartTextGenerator? m_textCache;

    [NotStored]
    private SmartTextGenerator? m_textCacheForLayout;

    [NotStored]
    private SubmeshVertexHelper? m_mesh;

    [NotStored]
    private bool m_isLaidOut;

    [NotStored]
    private Font? m_laidOutFont;
    [NotStored]
    private int m_drawnVersion;

    [NotStored]
    private Box m_bounds;

    [NotStored]
    private (Matrix3x2 World, Vector4 Tint, int Glyphs, Range Letters) m_drawn;

    public LetterLook Look
    {
        get => m_look;
        set
        {
            if (m_look != value)
            {
                m_look = value;
                SetVerticesDirty();
            }
        }
    }

    public float Alpha { get; set; } = 1;

    /// <summary>Draws with another shader than everything around.</summary>
    public Material? Material { get; set; }

    /// <summary>Keeps drawing outside the visible part of the window, for effects that bring letters back in.</summary>
    public bool disableCulling { get; set; }

    /// <summary>The generator that draws.</summary>
    public SmartTextGenerator cachedSmartTextGenerator => m_textCache ??= new SmartTextGenerator();

    /// <summary>The generator that measures, so that the drawn lines stay as they are meanwhile.</summary>
    public SmartTextGenerator cachedSmartTextGeneratorForLayout => m_textCacheForLayout ??= new SmartTextGenerator();

    public float MinWidth => 0;

    public float PreferredWidth =>
        MathF.Ceiling(cachedSmartTextGeneratorForLayout.GetPreferredWidth(Characters, GetGenerationSettings(Vector2.Zero), Images));

    public float MinHeight => 0;

    public float PreferredHeight =>
        cachedSmartTextGeneratorForLayout.GetPreferredHeight(Characters, GetGenerationSettings(new Vector2(Object.Rect?.Width ?? 0, 0)),
            Images);

    /// <summary>Rises with every new layout.</summary>
    [field: NotStored]
    internal int LayoutVersion { get; private set; }

    protected abstract ReadOnlySpan<char> Characters { get; }

    protected virtual AInlineImageSet? Images => null;

    protected virtual Font? Font => Fonts.Main;

    /// <summary>The settings for a box of the given size.</summary>
    public abstract SmartTextGenerationSettings GetGenerationSettings(Vector2 extents);

    /// <summary>Asks for a new drawing, as effects do while they run.</summary>
    public void SetVerticesDirty() => m_isLaidOut = false;

    public void SetLayoutDirty() => Layout.Mark(Object?.Rect);

    public void SetAllDirty()
    {
        SetVerticesDirty();
        SetLayoutDirty();
    }

    public void OnRectChanged() => SetVerticesDirty();

    public void Draw(DrawList list)
    {
        if (Alpha <= 0 || Font is not { } font)
        {
            return;
        }

        EnsureLaidOut();
        bool isChanged = m_drawnVersion != LayoutVersion;
        Matrix3x2 world = Object.World;
        if (!disableCulling && !list.State.Clip.Overlaps(m_bounds.Transformed(world)))
        {
            m_drawn = default;
            return;
        }

        DrawState around = list.State;
        list.Fade(Alpha);
        Range letters = disableCulling ? Range.All : m_textCache!.FindLetters(list.State.Clip, world);
        if (isChanged || m_drawn.World != world || m_drawn.Tint != list.State.Tint || m_drawn.Glyphs != GlyphCache.Version
            || !m_drawn.Letters.Equals(letters))
        {
            m_drawn = (world, list.State.Tint, GlyphCache.Version, letters);
            m_drawnVersion = LayoutVersion;
            Paint();
        }

        list.State.Material = Material ?? list.State.Material;
        m_mesh!.Draw(list);
        list.State = around;
    }

    /// <summary>Brings the generator up to date, as drawing does, for those who need its tables before.</summary>
    internal void EnsureLaidOut()
    {
        if (Font is { } font && (!m_isLaidOut || !ReferenceEquals(font, m_laidOutFont)))
        {
            LayOut(font);
        }
    }

    /// <summary>Changes a value that the layout depends on.</summary>
    protected void Set<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            SetAllDirty();
        }
    }

    private void LayOut(Font font)
    {
        cachedSmartTextGenerator.Populate(Characters, GetGenerationSettings(Object.Rect?.Size ?? Vector2.Zero), Images);
        m_bounds = m_textCache!.Bounds;
        m_laidOutFont = font;
        LayoutVersion++;
        m_isLaidOut = true;
    }

    private void Paint()
    {
        m_mesh ??= new SubmeshVertexHelper();
        if (!TextPainter.Paint(m_mesh, m_textCache!, m_look, m_drawn.World, m_drawn.Tint, m_drawn.Letters))
        {
            m_drawn = default;
        }

        IReadOnlyList<Component> components = Object.Components;
        for (int index = 0; index < components.Count; index++)
        {
            if (components[index] is ISubMeshModifier modifier && components[index].IsActiveAndEnabled)
            {
                modifier.ModifySubMesh(m_mesh);
            }
        }
    }
}
