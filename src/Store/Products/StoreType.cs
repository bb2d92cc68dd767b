namespace BrakmorTolvin.Store;

/// <summary>The stores that a product has an id for. Catalogues write these names.</summary>
public enum StoreType
{
    Unknown = 0,
    iTunesConnect = 1,
    GooglePlay = 2,
    Amazon = 3,
}
