using System.Collections;
using Coilrun.SessionEvent.Restaurant;
using Coilrun.Skin;
using Coilrun.UserData;
using Ostrel.LaunchOps.Ads;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>Second chances: a life after the death, and more time for who is still weaker than the boss.</summary>
public sealed partial class FieldManager
{
    private const float LeastTimeAfterRevive = 5; // seconds

    private readonly ReviveCount _revives = new();

    private void OfferRevive(EReviveType type)
    {
        PauseInternal(EPauseCause.Revive, true);
        Player.OriginLevel = Player.BaseStat.Level;
        // Who closes the window now has declined, and gets what he earned.
        Host.Quitting += DeclineRevive;
        if (_uiManager is null) NoRevive(type);
        else _uiManager.ShowReviveView(Transform, DescribeRevive(type), paid => OnRevive(paid), () => OfferRaceRevive(type));
    }

    // Whoever declined has more to lose in a race, and another way to pay.
    private void OfferRaceRevive(EReviveType type)
    {
        var race = RestaurantEventManager.Instance;
        if (race.IsRacing)
            race.ShowReviveView(Revive, () => NoRevive(type), isVIPRevive: type == EReviveType.VIP, _revives.Total);
        else
            NoRevive(type);

        void Revive(EReviveType paid)
        {
            _uiManager?.SetVisible(true);
            OnRevive(paid, paid == EReviveType.GEM ? RestaurantEventManager.GetRevivePrice(_revives.Total) : 0, ReviveEnd.InRace);
        }
    }

    private ReviveOffer DescribeRevive(EReviveType type)
    {
        var skins = SkinManager.Instance;
        var killer = Array.Find(_snakes.Enemies, enemy => enemy.BaseInfo.Name == LastKillerName);
        return new ReviveOffer(
            type, LastKillerName, killer is null ? null : skins.GetSkinItem(killer.SkinID), skins.GetSkinItem(Player.EquipSkinID));
    }

    private void OnRevive(EReviveType type, int cost = 0, int placement = ReviveEnd.InMatch)
    {
        EndOffer();
        Player.Revive();
        EquipOriginSkin();
        // Gems buy what a video would have.
        _revives.Add(type == EReviveType.GEM ? EReviveType.RV : type);
        RestaurantEventManager.Instance.OnRevive(type);
        UserDataManager.Analytics.OnRevive();
        UserDataManager.Achievement.OnDataChanged(EAchievementEvent.Revive);
        if (_clock.LeftTime <= LeastTimeAfterRevive) _clock.Extend(LeastTimeAfterRevive);
        Report(new ReviveEnd { IsRevived = true, Type = type, Count = _revives.Total, Cost = cost, Placement = placement });
    }

    private void NoRevive(EReviveType type)
    {
        EndOffer();
        EndMatch();
        Report(new ReviveEnd { IsRevived = false, Type = type, Count = _revives.Total });
    }

    private void EndOffer()
    {
        Host.Quitting -= DeclineRevive;
        PauseInternal(EPauseCause.Revive, false);
    }

    private void DeclineRevive()
    {
        Decide();
        BookOpenResult();
    }

    private static void Report(ReviveEnd end) =>
        AnalyticsHelper.Revive.SendEvent_End(end, RestaurantEventManager.Instance.GetStanding());

    // All stand still as they are: with more time they go on from there.
    private IEnumerator Co_TimeOver()
    {
        PauseInternal(EPauseCause.TimeOver, true);
        // A boost that was asked for in the last second still counts.
        while (AdsHelper.RewardedVideo.IsBusy) yield return null;
        RefreshRanking();
        bool isAnswered = _uiManager is null;
        _uiManager?.TryShowTimeExtension(
            Transform, Player.BaseStat.Level, BossLevel, seconds =>
            {
                _clock.Extend(seconds);
                isAnswered = true;
            }, () => isAnswered = true);
        while (!isAnswered) yield return null;
        if (_clock.IsOver) ShowBossFight();
        else PauseInternal(EPauseCause.TimeOver, false);
    }
}
