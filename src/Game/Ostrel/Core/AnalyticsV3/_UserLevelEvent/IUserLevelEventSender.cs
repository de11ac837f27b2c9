namespace Ostrel.Core.AnalyticsV3;

/// <summary>Reports how players rise.</summary>
public interface IUserLevelEventSender
{
    void Start(int level);

    void End(int level, bool isSuccess, int score);
}
