namespace BrakmorTolvin.Engine;

/// <summary>How quads test and mark the stencil buffer. The default does neither.</summary>
public readonly record struct Stencil(
    byte Reference, StencilCompare Compare, StencilAction Action = StencilAction.Keep, byte ReadMask = 255, byte WriteMask = 255,
        bool HidesColour = false)
{
    public bool IsOff => this == default;
}

/// <summary>What a quad that passes the test does to the stencil buffer.</summary>
public enum StencilAction : byte
{
    Keep,
    Zero,
    Replace,
}

/// <summary>When a quad passes the test: how the reference compares with what the stencil buffer holds.</summary>
public enum StencilCompare : byte
{
    Never = 1,
    Less,
    Equal,
    LessEqual,
    Greater,
    NotEqual,
    GreaterEqual,
    Always,
}
