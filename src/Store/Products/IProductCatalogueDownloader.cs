namespace BrakmorTolvin.Store;

/// <summary>Fetches the newest catalogue.</summary>
public interface IProductCatalogueDownloader
{
    /// <summary>Gives what it finds, or null, to <see cref="ProductCatalogue.Load"/>; without an answer it just ends.</summary>
    Task Download(ProductCatalogue catalogue);
}
