using System.Runtime.InteropServices;

namespace BrakmorTolvin.Core;

/// <summary>A number that shares its cache line with no other, so that threads writing neighbours don't slow it down.</summary>
[StructLayout(LayoutKind.Explicit, Size = 128)]
internal struct PaddedCell
{
    [FieldOffset(64)]
    public long Value;
}
