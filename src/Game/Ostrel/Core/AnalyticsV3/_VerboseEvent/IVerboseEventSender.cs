namespace Ostrel.Core.AnalyticsV3;

/// <summary>Reports every single event of the game.</summary>
public interface IVerboseEventSender
{
    void Send(
        string eventName,
        AnalyticsStringParamList? stringParamList,
        AnalyticsLongParamList? longParamList,
        AnalyticsDoubleParamList? doubleParamList);
}
