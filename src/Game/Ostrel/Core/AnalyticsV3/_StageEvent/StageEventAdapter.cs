/*
 * Gives stage adapters empty defaults, so that each overrides only what its service takes.
 */
namespace Ostrel.Core.AnalyticsV3;

public abstract class StageEventAdapter() : BaseEventAdapter("AnalyticsV3.StageEvent.Adapter")
{
    public virtual void Start(int stage) => DoNothing();

    public virtual void End(int stage, bool isSuccess, int score) => DoNothing();
}
