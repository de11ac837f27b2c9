using Coilrun.SessionEvent.Restaurant;
using Coilrun.Shop;
using Coilrun.Skin;
using Coilrun.UserData;
using Engine;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>Offers the player who died another life, and gives it to him. Until he has answered the match waits.</summary>
/// <param name="parent">Under which the offer hangs.</param>
/// <param name="restorePlayer">Gives him back the level and the looks with which he died.</param>
/// <param name="endMatch">Called when he declined.</param>
public sealed class Revival(
    Transform parent,
    FieldSnakes snakes,
    MatchClock clock,
    MatchPause pause,
    FieldUIManager uiManager,
    ReviveCount revives,
    Action restorePlayer,
    Action endMatch)
{
    private const float LeastTimeAfterRevive = 5; // seconds

    /// <returns>False when he has had all of them.</returns>
    public bool TryOffer(string killerName)
    {
        bool isVip = ShopManager.Instance.CheckVIP();
        if (revives.FindNext(isVip, RestaurantEventManager.Instance.ReviveLimit) is not { } type) return false;
        pause.Set(EPauseCause.Revive, true);
        snakes.Player.OriginLevel = snakes.Player.BaseStat.Level;
        uiManager.ShowReviveView(parent, Describe(type, killerName), paid => OnRevive(paid), () => OfferInRace(type));
        return true;
    }

    private ReviveOffer Describe(EReviveType type, string killerName)
    {
        var skins = SkinManager.Instance;
        var killer = Array.Find(snakes.Enemies, enemy => enemy.BaseInfo.Name == killerName);
        var killerSkin = killer is null ? null : skins.GetSkinItem(killer.SkinID);
        return new ReviveOffer(type, killerName, killerSkin, skins.GetSkinItem(snakes.Player.EquipSkinID));
    }

    // Whoever declined has more to lose in a race, and another way to pay.
    private void OfferInRace(EReviveType type)
    {
        var race = RestaurantEventManager.Instance;
        if (race.IsRacing)
            race.ShowReviveView(Revive, () => NoRevive(type), isVIPRevive: type == EReviveType.VIP, revives.Total);
        else
            NoRevive(type);

        void Revive(EReviveType paid)
        {
            uiManager.SetVisible(true);
            OnRevive(paid, paid == EReviveType.GEM ? RestaurantEventManager.GetRevivePrice(revives.Total) : 0, ReviveEnd.InRace);
        }
    }

    private void OnRevive(EReviveType type, int cost = 0, int placement = ReviveEnd.InMatch)
    {
        MatchOutcome.Forgive();
        pause.Set(EPauseCause.Revive, false);
        snakes.Player.Revive();
        restorePlayer();
        // Gems buy what a video would have.
        revives.Add(type == EReviveType.GEM ? EReviveType.RV : type);
        RestaurantEventManager.Instance.OnRevive(type);
        UserDataManager.Analytics.OnRevive();
        UserDataManager.Achievement.OnDataChanged(EAchievementEvent.Revive);
        if (clock.LeftTime <= LeastTimeAfterRevive) clock.Extend(LeastTimeAfterRevive);
        Report(new ReviveEnd { IsRevived = true, Type = type, Count = revives.Total, Cost = cost, Placement = placement });
    }

    private void NoRevive(EReviveType type)
    {
        pause.Set(EPauseCause.Revive, false);
        endMatch();
        Report(new ReviveEnd { IsRevived = false, Type = type, Count = revives.Total });
    }

    private static void Report(ReviveEnd end) =>
        AnalyticsHelper.Revive.SendEvent_End(end, RestaurantEventManager.Instance.GetStanding());
}
