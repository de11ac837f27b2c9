using System.Collections;
using Coilrun.BoostItem;
using Coilrun.Snake.Behavior;
using Coilrun.UserData;
using Engine;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>The boosts that the player brings into the match, and those that he is offered during it.</summary>
public sealed partial class FieldManager
{
    private const float BreathTime = 0.8f; // seconds

    private readonly Dictionary<EBoostType, int> _rvBoostCountDict = [];
    private readonly HashSet<EBoostType> _boostedItemSet = [];
    private BoostRVTimeController? _boostRVTimeController;

    private void StartBoosts()
    {
        foreach (var type in BoostItemManager.Instance.ConsumeSelectedItem())
        {
            _player.Boost(EBoostSource.BoostItem, type);
            _boostedItemSet.Add(type);
        }

        // In his first match a new player has enough to look at.
        if (_uiManager is null || UserDataManager.Stage.TotalAttempt == 0) return;
        if (RemoteConfig.IS_INGAME_BOOST_ON.RemoteConfigAsInt() != 1) return;
        _boostRVTimeController = new BoostRVTimeController(
            this, BoostRVTime.Datas, _uiManager.ShowBoostButton, () => _clock.ElapsedTime, () => IsPaused);
        _boostRVTimeController.StartShowRoutine();
    }

    private BoostPanelContext CreateBoostContext() => new(OnClickBoostRV, GetBoostRVLevel, _player.GetBoostShareLeft);

    private int GetBoostRVLevel()
    {
        _player.RefreshBoostRVLevel();
        return _player.GetBoostRVLevel();
    }

    private void OnClickBoostRV(EBoostType type, Action<bool> doneCallback) =>
        BoostItemManager.Instance.TryBoost_RV(type, isEarned =>
        {
            // The match may have ended while the video loaded.
            if (isEarned && !this.IsGone()) StartRoutine(Co_Boost(type));
            doneCallback(isEarned);
        });

    private IEnumerator Co_Boost(EBoostType type)
    {
        _rvBoostCountDict[type] = _rvBoostCountDict.GetValueOrDefault(type) + 1;
        if (UseOf(type) is { } use) UserDataManager.InGameStatistics.AddCount(use);
        // A break gives back the level at which it began, and a second life begins without boosts.
        while (_pauseCauses.HasFlag(EPauseCause.AdBreak) || _player.IsDead) yield return null;
        _player.Boost(EBoostSource.RV, type);
        if (IsPaused) yield break;
        // He has just looked at something else, and must find his snake again.
        PauseInternal(EPauseCause.Boost, true);
        yield return CoroutineUtil.WaitForSeconds(BreathTime);
        PauseInternal(EPauseCause.Boost, false);
    }

    private static EAchievementEvent? UseOf(EBoostType type) => type switch
    {
        EBoostType.Magnet => EAchievementEvent.UseRVItemMagnet,
        EBoostType.Speed => EAchievementEvent.UseRVItemSpeed,
        EBoostType.Level => EAchievementEvent.UseRVItemLevel,
        _ => null,
    };
}
