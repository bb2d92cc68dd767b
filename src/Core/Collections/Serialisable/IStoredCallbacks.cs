namespace BrakmorTolvin.Core;

/// <summary>Told by whatever stores an object field by field, so that it can keep its content in other fields.</summary>
public interface IStoredCallbacks
{
    /// <summary>Comes before the stored fields are read.</summary>
    void OnBeforeStored();

    /// <summary>Comes after the stored fields were written.</summary>
    void OnAfterRestored();
}
