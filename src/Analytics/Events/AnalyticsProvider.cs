namespace BrakmorTolvin.Telemetry;

/// <summary>Takes events to one place. It overrides what that place wants to know; a failure in it reaches nobody else.</summary>
public abstract class AnalyticsProvider : DataAsset
{
    public virtual void Initialise() { }

    public virtual void ResumeSession() { }

    public virtual void PauseSession() { }

    public virtual void Send(AnalyticEvent analyticEvent) { }

    /// <summary>Something was bought.</summary>
    public virtual void MonetisationEvent(Sale sale) { }

    /// <summary>Something was bought, and will be paid later.</summary>
    public virtual void PaymentPendingEvent(Sale sale) { }

    public virtual void SetUserID(string id) { }

    public virtual void Shutdown() { }
}

/// <summary>What providers learn of a purchase. Its receipt, its token and its number stay with the store.</summary>
/// <param name="LocalisedPrice">The price as the player read it.</param>
public sealed record Sale(string ProductId, float Price, string CurrencyCode, string LocalisedPrice, int Quantity = 1);
