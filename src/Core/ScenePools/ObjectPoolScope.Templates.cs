/*
 * Makes the templates and copies behind the pools, and keeps the way from a copy back to its
 * source. FindOrMakePool makes one template per source id and names it with that id in
 * hexadecimal. MakeInstance gives the name to each copy, and DespawnGeneric reads it back through
 * HexToIntParseFast.
 */
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

public sealed partial class ObjectPoolScope
{
    /// <summary>The source's id in upper-case hexadecimal.</summary>
    public static string GetSourceName(EngineObject source) => StringUtils.Format("{0:X}", source.Id);

    /// <summary>Reads the id back from a name, up to the first character that is no digit; 0 when there is none.</summary>
    public static int HexToIntParseFast(string name)
    {
        int id = 0;
        foreach (char digit in name)
        {
            switch (digit)
            {
                case >= '0' and <= '9':
                    id = unchecked((id << 4) + digit - '0');
                    break;
                case >= 'A' and <= 'F':
                    // For "2F" the id is 2, then 32 + 15 = 47. Ids below zero have eight digits
                    // and rely on the wrap: "FFFFFFFF" gives -1.
                    id = unchecked((id << 4) + digit - 'A' + 10);
                    break;
                default:
                    return id;
            }
        }

        return id;
    }

    private static void SetupPoolableInstance(EngineObject instance, int sourceInstanceID)
    {
        if (instance is Poolable poolable)
        {
            poolable.m_sourceInstanceID = sourceInstanceID;
        }
    }

    private static EngineObject MakeInstance(PooledSet pool, int sourceInstanceID, SceneObject? parent)
    {
        EngineObject instance = PooledThing.Copy(pool.Template, parent);
        // The name must be the template's to the letter, since it is the key by which
        // DespawnGeneric finds the pool.
        instance.Whole().Name = pool.Template.Whole().Name;
        SetupPoolableInstance(instance, sourceInstanceID);
        return instance;
    }

    private PooledSet FindOrMakePool(EngineObject source)
    {
        if (!m_poolSets.TryGetValue(source.Id, out PooledSet? pool))
        {
            m_poolSets.Add(source.Id, pool = new PooledSet(MakeTemplate(source)));
        }

        return pool;
    }

    private EngineObject MakeTemplate(EngineObject source)
    {
        // The copy of an inactive object doesn't wake.
        SceneObject whole = source.Whole();
        // The source itself is switched off for the copying, so its state is kept here and given
        // back afterwards; a source that was inactive stays so.
        bool wasActive = whole.Active;
        whole.Active = false;
        EngineObject template = PooledThing.Copy(source, m_manager.Object);
        template.Whole().Name = GetSourceName(source);
        whole.Active = wasActive;
        SetupPoolableInstance(template, source.Id);
        return template;
    }
}
