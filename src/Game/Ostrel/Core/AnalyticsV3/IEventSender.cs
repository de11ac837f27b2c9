namespace Ostrel.Core.AnalyticsV3;

/// <summary>Begins and ends a sender.</summary>
public interface IEventSender
{
    void Init();

    void Release();
}
