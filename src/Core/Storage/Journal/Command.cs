/*
 * Describes one change as an operation name, a key and arguments, with the names grouped by what
 * they change. The first letter keeps like operations apart: REM, LREM and DREM all remove.
 * Journal records hold these strings, so changing one parts the code from journals already
 * written.
 */
namespace BrakmorTolvin.Core;

/// <summary>One change of the journal store, as a record of the journal file holds it.</summary>
internal sealed record Command(string Name, string Key, Value[] Arguments)
{
    public static class Generic
    {
        public const string Remove = "REM";
        public const string Clear = "CLR";
    }

    public static class Single
    {
        public const string Set = "SSET";
    }

    public static class List
    {
        public const string BulkSet = "LBLK";
        public const string Insert = "LINS";
        public const string Remove = "LREM";
        public const string RemoveAt = "LRAT";
        public const string Add = "LADD";
        public const string Clear = "LCLR";
    }

    public static class Dictionary
    {
        public const string BulkSet = "DBLK";
        public const string Add = "DADD";
        public const string Remove = "DREM";
        public const string Clear = "DCLR";
    }
}
