namespace BrakmorTolvin.Core;

/// <summary>
/// The front door of all logging: a message names a category and a level, and goes to every logger of that
/// category which accepts the level. Formatting happens only in a logger that does. Safe from any thread.
/// </summary>
public static class Log
{
    private static readonly Lock s_lock = new();
    private static readonly Dictionary<string, int> s_registeredCategoryIDs = [];
    private static readonly Dictionary<int, List<ILogger>> s_loggers = [];
    private static readonly List<ILogger> s_defaultLoggers = [new EmptyLogger()];
    private static int s_currentId;

    /// <summary>Raised for every message that some logger has taken, on the thread that wrote it.</summary>
    public static event Action<LogLevel, string>? Written;

    public static void Verbose(int category, string message, params ReadOnlySpan<object?> args) =>
        Write(LogLevel.Verbose, category, message, args);

    public static void Info(int category, string message, params ReadOnlySpan<object?> args) =>
        Write(LogLevel.Info, category, message, args);

    public static void Warning(int category, string message, params ReadOnlySpan<object?> args) =>
        Write(LogLevel.Warning, category, message, args);

    public static void Error(int category, string message, params ReadOnlySpan<object?> args) =>
        Write(LogLevel.Error, category, message, args);

    public static void Exception(int category, string message) => Write(LogLevel.Exception, category, message, []);

    /// <summary>Whether any logger of the category takes the level; saves building an expensive message.</summary>
    public static bool CanLog(LogLevel level, int category)
    {
        lock (s_lock)
        {
            foreach (ILogger logger in GetLoggers(category))
            {
                if (logger.CanLog(level))
                {
                    return true;
                }
            }

            return false;
        }
    }

    /// <summary>
    /// The id of the configuration's category, with a <typeparamref name="T"/> attached to it. A configuration
    /// from the assets always wins over a placeholder; of two placeholders the first stays.
    /// </summary>
    public static int CreateOrGetCategoryWithLogger<T>(ILogConfig config)
        where T : ILogger, new()
    {
        lock (s_lock)
        {
            int id = CreateCategoryId(config.CategoryName);
            if (id < 0)
            {
                id = GetCategoryId(config.CategoryName);
            }

            ILogger? existing = FindLogger(id, typeof(T));
            if (existing is null)
            {
                AddLogger(new T(), config, id);
            }
            else if (!config.PlaceHolder)
            {
                existing.Initialize(config);
            }

            return id;
        }
    }

    public static void AddLogger<T>(T logger, ILogConfig config, int id)
        where T : ILogger
    {
        lock (s_lock)
        {
            logger.Initialize(config);
            if (!s_loggers.TryGetValue(id, out List<ILogger>? loggers))
            {
                s_loggers.Add(id, loggers = []);
            }

            loggers.Add(logger);
        }
    }

    /// <summary>The new id of the name, counted from 1, or -1 when the name is taken. Ids are never stored.</summary>
    public static int CreateCategoryId(string name)
    {
        lock (s_lock)
        {
            return s_registeredCategoryIDs.TryAdd(name, s_currentId + 1) ? ++s_currentId : -1;
        }
    }

    public static int GetCategoryId(string name)
    {
        lock (s_lock)
        {
            return s_registeredCategoryIDs.GetValueOrDefault(name, -1);
        }
    }

    public static bool LoggerOfTypeExistsAtCategory(int category, Type type)
    {
        lock (s_lock)
        {
            return FindLogger(category, type) is not null;
        }
    }

    public static ILogger[] LoggersOf(int category)
    {
        lock (s_lock)
        {
            return [.. GetLoggers(category)];
        }
    }

    private static List<ILogger> GetLoggers(int category) => s_loggers.GetValueOrDefault(category, s_defaultLoggers);

    private static ILogger? FindLogger(int category, Type type) =>
        s_loggers.GetValueOrDefault(category)?.Find(logger => logger.GetType() == type);

    private static void Write(LogLevel level, int category, string message, ReadOnlySpan<object?> args)
    {
        bool isTaken = false;
        lock (s_lock)
        {
            foreach (ILogger logger in GetLoggers(category))
            {
                if (logger.CanLog(level))
                {
                    isTaken = true;
                    logger.Log(level, null, message, args);
                }
            }
        }

        if (isTaken && Written is { } written)
        {
            written(level, args.IsEmpty ? message : StringUtils.Format(message, args));
        }
    }
}
