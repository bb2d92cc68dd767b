namespace BrakmorTolvin.Core;

/// <summary>The one library save store of the process, in the file "CoreSave" of the data folder.</summary>
public static class DefaultSave
{
    public const string SAVE_NAME = "CoreSave";

    private static KeyValueSave? s_instance;

    public static KeyValueSave Instance => s_instance ??= new KeyValueSave(new KeyValueSaveFileStream(SAVE_NAME));

    public static void SetCustomDefaultSave(IKeyValueSaveFileStream stream) => s_instance = new KeyValueSave(stream);

    /// <summary>Forgets the store with all that was not saved; the next use reads the file anew.</summary>
    public static void Abandon() => s_instance = null;
}
