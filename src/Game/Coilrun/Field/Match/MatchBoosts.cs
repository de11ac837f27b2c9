using System.Collections;
using Coilrun.BoostItem;
using Coilrun.Snake;
using Coilrun.Snake.Behavior;
using Coilrun.UserData;
using Engine;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>The boosts that the player brings into a match, and those that he gets for videos during it.</summary>
/// <param name="owner">Runs their routines.</param>
public sealed class MatchBoosts(Component owner, PlayerSnake player, MatchClock clock, MatchPause pause)
{
    private const float BreathTime = 0.8f; // seconds

    private readonly Dictionary<EBoostType, int> _rvBoostCountDict = [];
    private readonly HashSet<EBoostType> _boostedItemSet = [];
    private BoostRVTimeController? _boostRVTimeController;

    /// <summary>Whether the player brought one of this kind.</summary>
    public bool IsBrought(EBoostType type) => _boostedItemSet.Contains(type);

    /// <summary>How many of this kind he got for videos.</summary>
    public int CountWatched(EBoostType type) => _rvBoostCountDict.GetValueOrDefault(type);

    public void UseBrought()
    {
        foreach (var type in BoostItemManager.Instance.ConsumeSelectedItem())
        {
            player.Boost(EBoostSource.BoostItem, type);
            _boostedItemSet.Add(type);
        }
    }

    /// <param name="showButton">Told the boost, and for how many seconds it can be had.</param>
    public void StartOffers(Action<EBoostType, float> showButton)
    {
        // In his first match a new player has enough to look at.
        if (UserDataManager.Stage.TotalAttempt == 0 || RemoteConfig.IS_INGAME_BOOST_ON.RemoteConfigAsInt() != 1) return;
        _boostRVTimeController = new BoostRVTimeController(
            owner, BoostRVTime.Datas, showButton, () => clock.ElapsedTime, () => pause.IsPaused);
        _boostRVTimeController.StartShowRoutine();
    }

    public void StopOffers() => _boostRVTimeController?.StopShowRoutine();

    public BoostPanelContext CreateContext() => new(OnClickBoostRV, GetBoostRVLevel, player.GetBoostShareLeft);

    private int GetBoostRVLevel()
    {
        player.RefreshBoostRVLevel();
        return player.GetBoostRVLevel();
    }

    private void OnClickBoostRV(EBoostType type, Action<bool> doneCallback) =>
        BoostItemManager.Instance.TryBoost_RV(type, isEarned =>
        {
            // The match may have ended while the video loaded.
            if (isEarned && !owner.IsGone()) owner.StartRoutine(Co_Boost(type));
            doneCallback(isEarned);
        });

    private IEnumerator Co_Boost(EBoostType type)
    {
        _rvBoostCountDict[type] = CountWatched(type) + 1;
        if (UseOf(type) is { } use) UserDataManager.InGameStatistics.AddCount(use);
        // A break gives back the level at which it began, and a second life begins without boosts.
        while (pause.IsHeldBy(EPauseCause.AdBreak) || player.IsDead) yield return null;
        player.Boost(EBoostSource.RV, type);
        if (pause.IsPaused) yield break;
        // He has just looked at something else, and must find his snake again.
        pause.Set(EPauseCause.Boost, true);
        yield return CoroutineUtil.WaitForSeconds(BreathTime);
        pause.Set(EPauseCause.Boost, false);
    }

    private static EAchievementEvent? UseOf(EBoostType type) => type switch
    {
        EBoostType.Magnet => EAchievementEvent.UseRVItemMagnet,
        EBoostType.Speed => EAchievementEvent.UseRVItemSpeed,
        EBoostType.Level => EAchievementEvent.UseRVItemLevel,
        _ => null,
    };
}
