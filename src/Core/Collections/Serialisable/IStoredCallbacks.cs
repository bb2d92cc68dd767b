namespace BrakmorTolvin.Core;

/// <summary>Told when an object is stored or restored field by field, to move its content between fields.</summary>
public interface IStoredCallbacks
{
    /// <summary>Comes before the stored fields are read.</summary>
    void OnBeforeStored();

    /// <summary>Comes after the stored fields were written.</summary>
    void OnAfterRestored();
}
