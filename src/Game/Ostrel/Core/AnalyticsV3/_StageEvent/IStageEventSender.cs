namespace Ostrel.Core.AnalyticsV3;

/// <summary>Reports how stages go.</summary>
public interface IStageEventSender
{
    void Start(int stage);

    void End(int stage, bool isSuccess, int score);
}
