namespace BrakmorTolvin.Telemetry;

/// <summary>Adds what is worth knowing beside any event.</summary>
public interface ICommonSegmentationProvider
{
    void AttachCommonSegmentationParams(AnalyticEvent e);
}
