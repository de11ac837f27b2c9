using Coilrun.SeasonEvent.Christmas;
using Coilrun.SessionEvent.Piggybank;
using Coilrun.SessionEvent.Restaurant;
using Coilrun.SkinShop;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Ostrel.Core;
using Ostrel.LaunchOps.Ads;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>The last screen of a match, and how its coins and gems get to the player.</summary>
public sealed partial class FieldUIManager
{
    private const string PATH_REWARD_VIEW = "Field/UI/RewardView_TimeAttack";
    private const float DelayToGoLobby = 1.25f; // seconds, in which the last coin lands
    private const float BeforeVideo = 0.5f;

    /// <param name="parent">Under which it hangs.</param>
    /// <param name="outcome">Pays, whatever happens here.</param>
    /// <param name="stopMove">Nothing moves while the coins fly.</param>
    /// <param name="gameOver">Told the seconds after which the lobby comes.</param>
    public void ShowRewardView(Transform parent, MatchOutcome outcome, Action stopMove, Action<float> gameOver)
    {
        var winter = ChristmasEventManager.Instance;
        var matchPay = new MatchPay(outcome);
        RewardView_TimeAttack? view = null;
        view = ObjectUtil.OpenView<RewardView_TimeAttack>(PATH_REWARD_VIEW, parent, missing: () => Pay(default));
        view?.Init(new RewardViewContext
        {
            Outcome = outcome,
            Stage = UserDataManager.Stage.StageNumber,
            Skin = SkinShopManager.Instance.GetEquippedSkinItem(),
            Shadow = outcome.BookShadow(),
            PBData = PiggybankEventManager.Instance.GetModel() is { } bank && bank.CanActivePiggybankUI() ? bank : null,
            EventPassMult = winter.PassEffect_CollectMult,
            EventPassPrice = winter.PassPrice,
            ShowPassView = winter.IsPurchasedPass ? null : winter.ShowPassView,
            HasPoster = HasPoster(RemoteConfig.NA_REWARDUI_ON),
            ShowMultiplierPanel = RestaurantEventManager.Instance is { IsRacing: true } race ? race.ShowMultiplierPanelToRewardView : null,
            RVArrowCurveType = (ERVArrowCurveType)RemoteConfig.MP_RV_CURVE_TYPE.RemoteConfigAsInt(),
            OnClickNothanks = Pay,
            OnClickRV = (places, button, multiplier) =>
            {
                stopMove();
                App.Coroutine(SimpleLerp.Co_Invoke(BeforeVideo, () => VideoOffer.WatchNext(ERewardedPlacement.Money_x2, isEarned =>
                {
                    if (isEarned) matchPay.FlyMultiplied(places, button, multiplier, End);
                    else Pay(places);
                })));
            },
        });

        void Pay(PayPlaces places)
        {
            stopMove();
            matchPay.Fly(places);
            End();
        }

        // A piggy bank gets its share with the coins, and the player sees it fly there.
        void End()
        {
            if (outcome.PiggybankCoin == 0 || view.IsGone()) gameOver(DelayToGoLobby);
            else view.ShowCoinEffect(outcome.PiggybankCoin, () => gameOver(0));
        }
    }
}
