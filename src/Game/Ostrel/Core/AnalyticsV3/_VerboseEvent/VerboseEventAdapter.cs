namespace Ostrel.Core.AnalyticsV3;

public abstract class VerboseEventAdapter() : BaseEventAdapter("AnalyticsV3.VerboseEvent.Adapter")
{
    public virtual void Send(
        string eventName,
        AnalyticsStringParamList? stringParamList,
        AnalyticsLongParamList? longParamList,
        AnalyticsDoubleParamList? doubleParamList) => DoNothing();
}
