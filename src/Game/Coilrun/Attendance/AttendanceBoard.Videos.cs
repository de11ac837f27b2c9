using System.Numerics;
using Coilrun.Attendance.UI;
using Coilrun.GlobalReward;
using Coilrun.Lobby;
using Coilrun.Util;
using Engine;
using Ostrel.LaunchOps.Ads;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Attendance;

/// <summary>What a video brings: twice the day or coins beside it, once more after it, or a week that missed days don't end.</summary>
internal sealed partial class AttendanceBoard
{
    private const string PATH_DEFENSE_VIEW = "Attendance/DefenseView";

    private DefenseView? _defenseView;

    public void OnClickGetDouble() => VideoOffer.Watch(ERewardedPlacement.AttendanceGetDouble, isEarned =>
    {
        if (isEarned) StartAttendance(true, ERewardedPlacement.AttendanceGetDouble, HideAllButtons);
    });

    public void OnClickGetDoubleBonus(Vector3 currencyPos) => VideoOffer.Watch(ERewardedPlacement.AttendanceGetDoubleBonus, isEarned =>
    {
        if (!isEarned) return;
        // The coins come after the day's reward, which may be a skin to look at.
        var bonus = GetBonus(ERewardedPlacement.AttendanceGetDoubleBonus, currencyPos);
        var coins = GlobalRewardInst.CreateCommonReward(EGlobalRewardType.Coin_Fixed, bonus.Value);
        var owed = GlobalRewardManager.Instance.Promise(coins, bonus.Source);
        StartAttendance(false, ERewardedPlacement.AttendanceGetDoubleBonus, () =>
        {
            HideAllButtons();
            receiveReward(bonus, null);
            GlobalRewardManager.Instance.OnGranted(owed);
        });
    });

    public void OnClickOneMore(Vector3 currencyPos) => VideoOffer.Watch(ERewardedPlacement.AttendanceOneMore, isEarned =>
    {
        view.SetButtonAfterAnyOneMoreRV();
        if (!isEarned) return;
        foreach (var row in model.WeeklyPanelModel.GetRewards(model.WeeklyReceiveDay - 1) ?? [])
        {
            var source = SourceOf(ERewardedPlacement.AttendanceOneMore) with { Param2 = row.id };
            receiveReward(new AttendanceReward(source, row.RewardType, row.reward_value, currencyPos), view.ShowTapToContinue);
        }
    });

    public void OnClickOneMoreBonus(Vector3 currencyPos) => VideoOffer.Watch(ERewardedPlacement.AttendanceOneMoreBonus, isEarned =>
    {
        view.SetButtonAfterAnyOneMoreRV();
        if (isEarned) receiveReward(GetBonus(ERewardedPlacement.AttendanceOneMoreBonus, currencyPos), view.ShowTapToContinue);
    });

    /// <summary>Asks whoever missed days whether a video shall save his week. Where none can, it begins anew.</summary>
    public void TryShowDefenceView()
    {
        if (!model.IsAbsent()) return;
        if (!model.CanDefenceNextWeeklyReward())
        {
            Undefended();
            return;
        }

        // Whoever can't be asked keeps his week.
        _defenseView = ObjectUtil.OpenView<DefenseView>(PATH_DEFENSE_VIEW, missing: Defended);
        _defenseView?.SetView(model, OnClickDefence, Undefended);
        // With the board this makes two: whatever else waits in the lobby comes another time.
        _ = LobbyManager.Instance.TryOpenNextWindow();
    }

    private static SourceInfo SourceOf(ERewardedPlacement placement) => new(ECurrencySource.RVReward, placement.ToString());

    // The board may have gone meanwhile.
    private void HideAllButtons()
    {
        if (!view.IsGone()) view.HideAllButtons();
    }

    private AttendanceReward GetBonus(ERewardedPlacement placement, Vector3 currencyPos) =>
        new(SourceOf(placement), EPublicRewardType.Coin_Fixed, model.RVBonusCoin, currencyPos);

    private void OnClickDefence() => VideoOffer.Watch(ERewardedPlacement.AttendanceDefence, isEarned =>
    {
        if (isEarned) Defended();
    });

    private void Defended()
    {
        model.Defend();
        GoOn();
    }

    private void Undefended()
    {
        model.Restart();
        GoOn();
    }

    private void GoOn()
    {
        TemporaryViewHelper.FadeAway(_defenseView);
        _defenseView = null;
        view.WeeklyPanel.ApplyDataToView();
        view.SetButtonBeforeClaim(model);
    }
}
