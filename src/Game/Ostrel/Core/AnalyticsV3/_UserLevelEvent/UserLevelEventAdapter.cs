/*
 * Gives user level adapters empty defaults, so that each overrides only what its service takes.
 */
namespace Ostrel.Core.AnalyticsV3;

public abstract class UserLevelEventAdapter() : BaseEventAdapter("AnalyticsV3.UserLevelEvent.Adapter")
{
    public virtual void Start(int level) => DoNothing();

    public virtual void End(int level, bool isSuccess, int score) => DoNothing();
}
