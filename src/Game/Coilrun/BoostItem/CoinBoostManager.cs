/*
 * Trades a rewarded video for coins in the lobby. Init registers the offer under its button type
 * and listens to the wallet, TryGetButton opens or reuses the button, and a click leads through
 * OnClick to Pay if the reward was earned. GetRewardCoin works out the amount afresh for the label
 * and again for the payment, so Refresh has to run whenever the wallet changes.
 */
using Coilrun.CoinReward;
using Coilrun.CurrencyHUD;
using Coilrun.InterstitialAds;
using Coilrun.Lobby;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Ostrel.LaunchOps.Ads;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.BoostItem;

/// <summary>Pays coins for a video in the lobby, once each time that the player comes home.</summary>
public sealed class CoinBoostManager : SingletonBase<CoinBoostManager>, ILobbyOffer
{
    private const string PATH_BUTTON = "BoostItem/BoostButton_Coin";

    private BoostButton_Coin? _button;

    public bool IsUnlocked => UserDataManager.Stage.TotalAttempt > 0;

    public void Init()
    {
        LobbyManager.Instance.Add(ELobbyButtonType.CoinBoost, this);
        UserDataManager.Wallet.OnChangedCoinEvent += _ => Refresh();
    }

    public static long GetRewardCoin()
    {
        // The cast drops the fraction: a value of 333 with a multiplier of 1.5 gives 499.
        var offer = CurrencyTestHelper.LobbyCoinRvData;
        return (long)(offer.Multiplier * CoinRewardManager.Instance.GetValue(offer.RewardType));
    }

    public IOpenButton? TryGetButton(Transform parent, Func<bool> isEnterDone)
    {
        // A button that still exists is kept, and parent then plays no part. If the view can't be
        // opened, the result is null.
        if (_button.IsGone())
        {
            _button = ObjectUtil.OpenView<BoostButton_Coin>(PATH_BUTTON, parent);
            _button?.Init(OnClick);
        }

        Refresh();
        return _button?.Side;
    }

    // Coins buy upgrades, and with those the offer grows.
    private void Refresh()
    {
        if (!_button.IsGone()) _button.RefreshRVCoin("+" + CurrencyHUDManager.GetCurrencyUnit_SecondDigit(GetRewardCoin()));
    }

    private void OnClick()
    {
        // Raised before the video starts and lowered in the callback whether or not the reward was
        // earned.
        LobbyInterstitalManager.Instance.RewardWatching = true;
        VideoOffer.Watch(ERewardedPlacement.Boost_Coins, isEarned =>
        {
            LobbyInterstitalManager.Instance.RewardWatching = false;
            if (isEarned) Pay();
            // With its place: the lobby shows both again.
            _button?.Transform.Parent?.SceneObject.SetActive(false);
        });
    }

    private void Pay()
    {
        // Set before the wallet changes, so that the coins already have their starting point at
        // the button.
        if (_button is not null) CoinHUD.SetSpreadPoint(_button.Transform.Position);
        UserDataManager.Wallet.UpdateCoin(
            GetRewardCoin(), new SourceInfo(ECurrencySource.RVReward, nameof(ERewardedPlacement.Boost_Coins)));
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.HUD_Get_Coin_Absorb_Icon);
    }
}
