using System.Runtime.InteropServices;

namespace BrakmorTolvin.Core;

/// <summary>A number alone in its cache line, so that threads writing its neighbours don't slow it down.</summary>
[StructLayout(LayoutKind.Explicit, Size = 128)]
internal struct PaddedCell
{
    [FieldOffset(64)]
    public long Value;
}
