namespace Ostrel.Core.AnalyticsV3;

/// <summary>Reports the few events that tell how the game does.</summary>
public interface IMeaningfulEventSender
{
    void Send(
        string eventName,
        AnalyticsStringParamList? stringParamList,
        AnalyticsLongParamList? longParamList,
        AnalyticsDoubleParamList? doubleParamList);
}
