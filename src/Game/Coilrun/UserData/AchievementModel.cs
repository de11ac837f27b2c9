using Ostrel.Statics;

namespace Coilrun.UserData;

/// <summary>Hears of everything that brings an achievement closer.</summary>
public sealed class AchievementModel
{
    /// <summary>There may be something to claim.</summary>
    public event Action? OnChangedAchievementRedDot;

    /// <summary>Something can be claimed. Nothing yet: achievements have no page.</summary>
    public bool HasRedDot() => false;

    public void OnDataChanged(EAchievementEvent eventType) => OnChangedAchievementRedDot?.Invoke();

    /// <summary>What was counted in the match is written, and told once.</summary>
    public void OnGameOver()
    {
        UserDataManager.InGameStatistics.OnGameOver();
        OnChangedAchievementRedDot?.Invoke();
    }
}
