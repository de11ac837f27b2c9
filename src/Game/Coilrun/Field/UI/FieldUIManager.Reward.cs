using System.Numerics;
using Coilrun.CurrencyHUD;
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
    private const float DelayToGoLobby = 2; // seconds
    private const float BeforeVideo = 0.5f;
    private const float BeforeOwnCoins = 0.1f; // after those that the video added

    /// <param name="parent">Under which it hangs.</param>
    /// <param name="outcome">Pays, whatever happens here.</param>
    /// <param name="stopMove">Nothing moves while the coins fly.</param>
    /// <param name="gameOver">Told the seconds after which the lobby comes.</param>
    public void ShowRewardView(Transform parent, MatchOutcome outcome, Action stopMove, Action<float> gameOver)
    {
        var view = ObjectUtil.OpenView<RewardView_TimeAttack>(PATH_REWARD_VIEW, parent, () => Pay(Vector3.Zero, Vector3.Zero));
        view?.Init(new RewardViewContext
        {
            Outcome = outcome,
            Stage = UserDataManager.Stage.StageNumber,
            Skin = SkinShopManager.Instance.GetEquippedSkinItem(),
            HasPoster = HasPoster("NA_REWARDUI_ON"),
            RVArrowCurveType = (ERVArrowCurveType)RemoteConfig.MP_RV_CURVE_TYPE.RemoteConfigAsInt(),
            OnClickNothanks = Pay,
            OnClickRV = (coinPosition, gemPosition, buttonPosition, multiplier) =>
            {
                stopMove();
                App.Coroutine(SimpleLerp.Co_Invoke(BeforeVideo, () => WatchVideo(
                    ERewardedPlacement.Money_x2,
                    () => PayMultiplied(coinPosition, gemPosition, buttonPosition, multiplier),
                    () => Pay(coinPosition, gemPosition))));
            },
        });

        void Pay(Vector3 coinPosition, Vector3 gemPosition)
        {
            stopMove();
            ShowCounters();
            PayCoin(coinPosition);
            PayGem(gemPosition);
            gameOver(DelayToGoLobby);
        }

        // The coins that the video added fly first, from its button.
        void PayMultiplied(Vector3 coinPosition, Vector3 gemPosition, Vector3 buttonPosition, int multiplier)
        {
            ShowCounters();
            CoinHUD.SetSpreadPoint(buttonPosition);
            outcome.PayMultiplied(multiplier);
            App.Coroutine(SimpleLerp.Co_Invoke(BeforeOwnCoins, () => PayCoin(coinPosition)));
            PayGem(gemPosition);
            gameOver(DelayToGoLobby);
        }

        void PayCoin(Vector3 position)
        {
            CoinHUD.SetSpreadPoint(position);
            outcome.PayCoin();
            SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.HUD_Get_Coin_Absorb_Icon);
        }

        void PayGem(Vector3 position)
        {
            GemHUD.SetSpreadPoint(position);
            outcome.PayGem();
            SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.HUD_Get_Gem_Absorb_Icon);
        }
    }

    private static void ShowCounters() =>
        CurrencyHUDManager.Instance.Apply(EHUDState.Show_Shortcut_Off_Setting_Off, nameof(FieldUIManager));
}
