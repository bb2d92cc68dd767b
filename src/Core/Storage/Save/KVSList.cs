namespace BrakmorTolvin.Core;

/// <summary>A list inside the library save store; it is stored, fetched and passed on whole.</summary>
public sealed class KVSList : IKVSValue, IKVSTrackModifications
{
    private bool m_hasModifications;

    public bool IsModified
    {
        get => m_hasModifications || Values.Exists(v => v is IKVSTrackModifications { IsModified: true });
        set
        {
            m_hasModifications = value;
            foreach (IKVSTrackModifications nested in Values.OfType<IKVSTrackModifications>())
            {
                nested.IsModified = value;
            }
        }
    }

    internal List<IKVSValue?> Values { get; } = [];
}
