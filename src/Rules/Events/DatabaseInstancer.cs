namespace BrakmorTolvin.Rules;

/// <summary>
/// Keeps a copy of each kind of database for as long as the game runs. What is downloaded changes the copy and never the packed content.
/// </summary>
public static class DatabaseInstancer
{
    private static readonly Dictionary<Type, Database> s_instances = [];

    /// <summary>Gives the copy of this kind. It is made of the first database that is asked for.</summary>
    public static T CreateInstance<T>(T database) where T : Database
    {
        if (!s_instances.TryGetValue(typeof(T), out Database? instance))
        {
            s_instances[typeof(T)] = instance = database.Copy();
        }

        return (T)instance;
    }

    public static T? GetInstance<T>() where T : Database => s_instances.GetValueOrDefault(typeof(T)) as T;
}
