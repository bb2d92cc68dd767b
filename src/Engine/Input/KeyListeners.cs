namespace BrakmorTolvin.Engine;

/// <summary>Gets the keys while its object is selected.</summary>
public interface IKeyListener
{
    /// <summary>When false, keys do what they do elsewhere.</summary>
    bool TakesKeys => true;

    void OnKey(in KeyEvent key);
}

/// <summary>Hears of the return key while its object is selected and within reach of the pointer.</summary>
public interface ISubmitListener
{
    void OnSubmit();
}
