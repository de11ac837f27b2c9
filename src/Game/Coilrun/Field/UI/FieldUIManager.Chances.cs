using Coilrun.Shop;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Ostrel.LaunchOps.Ads;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>The offers of a match. Each is answered once; what can't be shown or isn't watched counts as declined.</summary>
public sealed partial class FieldUIManager
{
    private const string PATH_REVIVE_VIEW = "Field/UI/ReviveView";
    private const string PATH_TIME_EXTENSION_VIEW = "Field/UI/TimeExtensionView";

    /// <summary>The player was offered more time, whatever he answered. That happens once a match.</summary>
    public bool TimeExtended { get; private set; }

    /// <param name="parent">Under which it hangs.</param>
    /// <param name="offer">What was lost, to whom, and what pays for a new life.</param>
    /// <param name="onRevive">Told what paid for it.</param>
    /// <param name="noRevive">He declined, or couldn't watch.</param>
    public void ShowReviveView(Transform parent, ReviveOffer offer, Action<EReviveType> onRevive, Action noRevive)
    {
        var type = offer.Type;
        var view = ObjectUtil.OpenView<ReviveView>(PATH_REVIVE_VIEW, parent, noRevive);
        if (view is null) return;
        SetVisible(false);
        view.Init(new ReviveContext
        {
            KillerName = offer.KillerName,
            Killer = offer.Killer,
            Player = offer.Player,
            Type = type,
            HasVipOffer = ReviveVipOffer.IsOpen,
            HasBanner = BannerHelper.IsBannerVisible,
            OnClickRevive = () =>
            {
                if (type == EReviveType.VIP) Revive();
                else VideoOffer.WatchToPlayOn(ERewardedPlacement.InGame_Revive, Revive, Decline);
            },
            OnClickNoThanks = Decline,
            OnClickBuyVip = () => ReviveVipOffer.Show(AnalyticsHelper.EVipShopSource.Revive, () =>
            {
                if (ShopManager.Instance.CheckVIP()) type = EReviveType.VIP;
                if (!view.IsGone()) view.Refresh(type, ReviveVipOffer.IsOpen);
                AnalyticsHelper.Shop.SendEvent_InGame_Revive_ShopClose();
            }),
        });

        void Revive()
        {
            TemporaryViewHelper.FadeAway(view);
            SetVisible(true);
            onRevive(type);
        }

        void Decline()
        {
            TemporaryViewHelper.FadeAway(view);
            noRevive();
        }
    }

    /// <summary>Offers more time to who is weaker than the boss, if his matches are old enough for it.</summary>
    /// <param name="parent">Under which the offer hangs.</param>
    /// <param name="playerLevel">What the player has reached.</param>
    /// <param name="bossLevel">What he should have.</param>
    /// <param name="onExtend">Told the seconds that he won.</param>
    /// <param name="onNoThanks">He declined, or wasn't even asked.</param>
    public void TryShowTimeExtension(
        Transform parent, int playerLevel, int bossLevel, Action<float> onExtend, Action onNoThanks)
    {
        if (playerLevel >= bossLevel || !IsTimeExtension())
        {
            onNoThanks();
            return;
        }

        var view = ObjectUtil.OpenView<TimeExtensionView>(PATH_TIME_EXTENSION_VIEW, parent, onNoThanks);
        if (view is null) return;
        TimeExtended = true;
        SetVisible(false);
        view.Init(playerLevel, bossLevel, seconds => VideoOffer.WatchToPlayOn(ERewardedPlacement.Time_Extension, () =>
        {
            Close();
            onExtend(seconds);
        }, Decline), Decline);

        void Close()
        {
            TemporaryViewHelper.FadeAway(view);
            SetVisible(true);
        }

        void Decline()
        {
            Close();
            SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.IngameReward_Clear_Failed);
            onNoThanks();
        }
    }

    private bool IsTimeExtension()
    {
        if (TimeExtended || UserDataManager.Stage.TotalAttempt <= RemoteConfig.T_E_POPUP_COUNT.RemoteConfigAsInt()) return false;
        if (RemoteConfig.T_E_POPUP_ON.RemoteConfigAsInt() != 0) return true;
        Host.Current.Log.Info("Extra time is switched off by the remote settings");
        return false;
    }
}
