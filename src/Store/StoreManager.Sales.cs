namespace BrakmorTolvin.Store;

/// <content>Sales: which of them applies to a product, and when they end.</content>
public sealed partial class StoreManager
{
    private const double SecondsBetweenSaleChecks = 60;

    private readonly Dictionary<string, SaleInformation> m_activeSales = [];
    private CancellationTokenSource? m_saleChecker;

    /// <summary>Begins a sale, in place of another of the same name. A product keeps a sale that is at least as important.</summary>
    public void EnableSale(SaleInformation sale)
    {
        if (m_activeSales.TryGetValue(sale.Name, out SaleInformation? old) && old != sale)
        {
            Withdraw(old);
        }

        Log.Info(LogID.STORE, "StoreManager: Enabling Sale - {0}", sale.Name);
        m_activeSales[sale.Name] = sale;
        Apply(sale);
        StopSaleChecker();
        m_saleChecker = new CancellationTokenSource();
        CheckSales(m_saleChecker.Token).Forget();
    }

    /// <summary>Ends a sale; its products take the next best.</summary>
    public void DisableSale(SaleInformation sale)
    {
        Withdraw(sale);
        if (m_activeSales.GetValueOrDefault(sale.Name) == sale)
        {
            m_activeSales.Remove(sale.Name);
        }

        if (m_activeSales.Count == 0)
        {
            StopSaleChecker();
        }

        foreach (SaleInformation other in m_activeSales.Values)
        {
            Apply(other);
        }
    }

    private void Apply(SaleInformation sale)
    {
        foreach (string identifier in sale.ProductsIdentifiers)
        {
            if (Catalogue.TryGetProduct(identifier, out StoreProduct? product) && !(product.Sale?.Priority >= sale.Priority))
            {
                product.Sale = sale;
            }
        }
    }

    private void Withdraw(SaleInformation sale)
    {
        foreach (StoreProduct product in Catalogue.Products)
        {
            if (product.Sale == sale)
            {
                product.Sale = null;
            }
        }
    }

    private void StopSaleChecker()
    {
        m_saleChecker?.Cancel();
        m_saleChecker?.Dispose();
        m_saleChecker = null;
    }

    private async Task CheckSales(CancellationToken cancellation)
    {
        while (!cancellation.IsCancellationRequested)
        {
            DateTime now = Time.UtcDate;
            foreach (SaleInformation sale in m_activeSales.Values.Where(sale => sale.Expires < now).ToArray())
            {
                DisableSale(sale);
            }

            if (!cancellation.IsCancellationRequested)
            {
                // The store counts the seconds down, and nothing should be left when they have run out.
                double next = m_activeSales.Values.Min(sale => (sale.Expires - now).TotalSeconds);
                await Wait.RealSeconds(Math.Clamp(next, 1, SecondsBetweenSaleChecks), cancellation);
            }
        }
    }
}
