namespace BrakmorTolvin.Store;

/// <summary>Fetches the newest catalogue.</summary>
public interface IProductCatalogueDownloader
{
    /// <summary>Gives what it has found, or null, to <see cref="ProductCatalogue.Load"/>; without an answer it ends without a call.</summary>
    Task Download(ProductCatalogue catalogue);
}
