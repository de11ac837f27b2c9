namespace Ostrel.Core.AnalyticsV3;

/// <summary>Tells one outside service of one kind of event.</summary>
public interface IBaseEventAdapter
{
    void Init();

    void Release();
}
