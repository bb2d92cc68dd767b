namespace BrakmorTolvin.Engine;

/// <summary>A run of quads that the graphics card draws in one go.</summary>
public struct DrawCommand
{
    public int FirstQuad;
    public int QuadCount;
    public Texture Texture;
    public DrawState State;
}
