namespace BrakmorTolvin.Engine;

/// <summary>Moves an object's content between its fields when they are stored or restored one by one, as for a clone.</summary>
public interface IStoredCallbacks
{
    /// <summary>Comes before the stored fields are read.</summary>
    void OnBeforeStored();

    /// <summary>Comes after the stored fields were written.</summary>
    void OnAfterRestored();
}
