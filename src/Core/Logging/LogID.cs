/*
 * Static initialisers register the core library's log categories with ConsoleLog and keep the
 * returned ids, which callers such as AreaScreenshot hand to Log.Info; the NoVerbose passed with
 * each holds every level but Verbose.
 */
using System.Numerics;

namespace BrakmorTolvin.Core;

/// <summary>The log categories of the core library.</summary>
[LogCategoryHolder]
public static class LogID
{
    [LogCategory]
    public static readonly int CORE = ConsoleLog.CreateCategory("Core", new Vector4(0, 0.5f, 1, 1), LogLevel.NoVerbose);

    [LogCategory]
    public static readonly int SCENE_OBJECT_POOL = ConsoleLog.CreateCategory(
        "SceneObjectPool", new Vector4(0.7173107f, 0.3820755f, 1, 1), LogLevel.NoVerbose);

    [LogCategory]
    public static readonly int PLATFORM = ConsoleLog.CreateCategory(
        "Platform", new Vector4(0, 0.4f, 1, 1), LogLevel.NoVerbose);

    [LogCategory]
    public static readonly int KVS = ConsoleLog.CreateCategory("KVS", ColourEnum.White, LogLevel.NoVerbose);
}
