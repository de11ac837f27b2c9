using Coilrun.CurrencyHUD;
using Coilrun.Shop;
using Coilrun.Skin;
using Coilrun.SkinShop;
using Coilrun.UserData;
using Coilrun.Util;
using Ostrel.LaunchOps.Ads;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.FreeSkinTrial;

/// <summary>After the match: the player keeps the skin that he has tried, or gives it back. Then comes the result.</summary>
public sealed partial class FreeSkinTrialManager
{
    private const string PATH_OFFER_VIEW = "FreeSkinTrial/FreeSkinTrialOfferView";
    private const string PATH_DEFENSE_VIEW = "FreeSkinTrial/FreeSkinTrialDefenseView";

    private Action? _doneCallback;
    private TrialOffer? _offer;
    private FreeSkinTrialOfferView? _offerView;
    private FreeSkinTrialDefenseView? _defenseView;
    private int _rvWatchCount;
    private bool _isShowHUD;

    /// <param name="doneCallback">What follows the offer of this match.</param>
    public void RegistDonCallback(Action doneCallback)
    {
        // Whoever was led out of a match doesn't find its offer in the next one.
        Release();
        _doneCallback = doneCallback;
    }

    /// <summary>What it takes to keep the skin that was tried last; none for one that can't be kept or is his already.</summary>
    public TrialOffer? FindOffer()
    {
        if (_pickFreeSkinData is not { } row || SkinManager.Instance.GetSkinItem(row.skin_id) is not { } skin) return null;
        // Nobody pays for what is his.
        if (SkinShopManager.Instance.HasSkin(skin.ID)) return null;
        var offer = TrialOffer.Of(skin, row, SkinShopManager.Instance.FindRow(skin.ID));
        if (offer is null)
            Printer.Error("FindOffer", $"freeSkinData id : {row.id} | 올바르지 않은 스킨 세팅 값입니다. {nameof(FreeSkinTrialGoupData)} 데이터를 확인해주세요");
        return offer;
    }

    /// <summary>Offers the skin that was tried last. Without anything to offer, what follows comes at once.</summary>
    public void ShowOfferView()
    {
        _offer = FindOffer();
        if (_offer is null)
        {
            End();
            return;
        }

        _offerView = ObjectUtil.OpenView<FreeSkinTrialOfferView>(PATH_OFFER_VIEW, missing: End);
        if (_offerView is null) return;
        if (_offer.Currency == ECurrencyType.Gem)
        {
            CurrencyHUDManager.Instance.Apply(EHUDState.Show_Shortcut_Off_Setting_Off, nameof(FreeSkinTrialManager));
            _isShowHUD = true;
        }

        _offerView.Init(_offer, () => OnClaim(_offer), () => TryShowDefenseView(_offer));
        Saved.OffersShown++;
        AnalyticsHelper.SendCustomEvent_PreviewSkinPopup_Count(_offer.Skin.ID, _offer.Currency, _offer.Price);
    }

    private void OnClaim(TrialOffer offer)
    {
        if (offer.Currency == ECurrencyType.RV) WatchVideo(offer);
        else if (UserDataManager.Wallet.CheckEnoughPrice(ECurrencyType.Gem, offer.Price, out long needed)) PayGems(offer);
        else ShopManager.Instance.ShowCurrencyOfferView(ECurrencyType.Gem, needed, null);
    }

    private void PayGems(TrialOffer offer)
    {
        var source = new SourceInfo(ECurrencySource.FreeSkinTrial);
        GetSkin(offer, source);
        if (offer.Price > 0) UserDataManager.Wallet.UpdateGem(-offer.Price, source);
    }

    private void WatchVideo(TrialOffer offer) => VideoOffer.Watch(ERewardedPlacement.FreeSkinTrial, isEarned =>
    {
        // The match may have been left behind the video.
        if (!isEarned || _offer != offer) return;
        _rvWatchCount++;
        Printer.Log("WatchVideo", $"RV Watch Count : {_rvWatchCount}/{offer.Price}");
        _offerView?.SetRVCountText(_rvWatchCount, offer.Price);
        if (_rvWatchCount >= offer.Price)
            GetSkin(offer, new SourceInfo(ECurrencySource.RVReward, nameof(ERewardedPlacement.FreeSkinTrial)));
    });

    private void GetSkin(TrialOffer offer, SourceInfo source)
    {
        _offerView?.ActiveSkinPreview(false);
        _offerView?.ActiveClaimButton(false);
        AnalyticsHelper.SendCustomEvent_PreviewSkinPopup_Get(
            offer.Skin.ID, offer.Currency, offer.Price, Saved.DailyTrials, Saved.OffersShown);
        SkinShopManager.Instance.ShowSkinRewardView_Immediate(offer.Skin.ID, source, End);
    }

    // Whoever has watched some of the videos is asked whether he means it.
    private void TryShowDefenseView(TrialOffer offer)
    {
        if (_rvWatchCount == 0)
        {
            End();
            return;
        }

        _defenseView = ObjectUtil.OpenView<FreeSkinTrialDefenseView>(PATH_DEFENSE_VIEW, missing: GiveUp);
        if (_defenseView is null) return;
        _offerView?.ActiveSkinPreview(false);
        _defenseView.Init(offer.Skin, () => _offerView?.ActiveSkinPreview(true), GiveUp, _rvWatchCount, offer.Price);

        void GiveUp()
        {
            AnalyticsHelper.SendCustomEvent_PreviewSkinPopup_Close_RV(
                offer.Skin.ID, offer.Price, _rvWatchCount, offer.Price - _rvWatchCount);
            End();
        }
    }

    private void End()
    {
        if (_offer is { } offer) AnalyticsHelper.SendCustomEvent_PreviewSkinPopup_Close(offer.Skin.ID, offer.Currency, offer.Price);
        var done = _doneCallback;
        _doneCallback = null;
        done?.Invoke();
        Release();
    }

    private void Release()
    {
        var (offerView, defenseView) = (_offerView, _defenseView);
        if (_isShowHUD) CurrencyHUDManager.Instance.Revert(nameof(FreeSkinTrialManager));
        (_offer, _offerView, _defenseView, _rvWatchCount, _isShowHUD) = (null, null, null, 0, false);
        TemporaryViewHelper.FadeAway(offerView);
        ObjectUtil.SafeDestroy(defenseView);
    }
}
