namespace Ostrel.Core.AnalyticsV3;

/// <summary>Tells the attribution service alone.</summary>
public interface IAttributionEventSender
{
    /// <summary>Once for each player.</summary>
    void TrackEvent(string token);
}
