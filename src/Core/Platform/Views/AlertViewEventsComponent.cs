using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

/// <summary>Brings the answer of a drawn dialog to its <see cref="Core.AlertView"/>.</summary>
public sealed class AlertViewEventsComponent : Component
{
    public AlertView? AlertView { get; set; }

    public void OnAlertResponse(string response)
    {
        Log.Info(Core.AlertView.AlertViewCategory, "OnAlertResponse");
        int responseCode = int.Parse(response);
        AlertView?.OnResponseCode(responseCode);
    }
}
