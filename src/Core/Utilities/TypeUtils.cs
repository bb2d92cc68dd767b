namespace BrakmorTolvin.Core;

/// <summary>Walks up class hierarchies.</summary>
public static class TypeUtils
{
    /// <summary>The ancestor of <paramref name="type"/>, or itself, that derives directly from the root.</summary>
    public static Type? GetMainSubclassType(Type type, Type rootType)
    {
        Type? current = type;
        while (current is not null && current.BaseType != rootType)
        {
            current = current.BaseType;
        }

        return current;
    }

    /// <summary>Whether the type is, or derives from, any construction of the generic definition.</summary>
    public static bool IsSubclassOfRawGeneric(Type toCheck, Type generic)
    {
        for (Type? type = toCheck; type is not null && type != typeof(object); type = type.BaseType)
        {
            if ((type.IsGenericType ? type.GetGenericTypeDefinition() : type) == generic)
            {
                return true;
            }
        }

        return false;
    }
}
