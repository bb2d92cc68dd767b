namespace BrakmorTolvin.Game;

/// <summary>When a scroll bar is seen.</summary>
public enum ScrollbarVisibility
{
    Permanent,

    /// <summary>Only while the content is larger than the view.</summary>
    AutoHide,

    /// <summary>As before, and the view takes the bar's room while there is none.</summary>
    AutoHideAndExpandViewport,
}
