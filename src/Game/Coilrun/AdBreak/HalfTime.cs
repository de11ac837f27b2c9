/*
 * Supplies what the half-time break needs from its base class: which prize is drawn, how the
 * screen is filled and what the player gets. PickReward draws through the model, OpenView then
 * promises a currency prize and hands the view its context. When the strip stops, the view calls
 * back into ReceiveRewardCurrency, which pays coins or gems. ApplyReward gives items and the
 * levels of a watched video, and puts the currency counters back. OpenView has to follow a draw,
 * as it returns null without one.
 */
using System.Numerics;
using Coilrun.CoinReward;
using Coilrun.CurrencyHUD;
using Coilrun.GlobalReward;
using Coilrun.Util;
using Engine;
using Ostrel.LaunchOps.Ads;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.AdBreak;

/// <summary>The break with a strip of prizes. Coins and gems are paid when it stops, items when the match goes on.</summary>
public sealed class HalfTime : AdBreakBase<HalfTimeView>
{
    private const string HALFTIME_ROULETTE_VEIW_PATH = "AdBreak/HalfTime/HalfTimeView";
    private const string Caller = "AdBreakHalfTime";

    private HalfTimeModel _model = null!; // there from Init on
    /// <summary>
    /// True from the moment the counters are asked for until ApplyReward gives them back.
    /// </summary>
    private bool _showsCounters;

    protected override EAdBreakType Type => EAdBreakType.HalfTime;

    protected override EInterstitialPlacement ContinuePlacement => EInterstitialPlacement.HalfTime;

    protected override ERewardedPlacement VideoPlacement => ERewardedPlacement.HalfTimeLevelUp;

    protected override LogClassPrinter Printer { get; } = new("AdBreakHalfTime", "#fff8dc");

    public override void Init()
    {
        // A second Init keeps the model and its last draw. It is made before base.Init, so the
        // overrides that read it find it there.
        _model ??= new HalfTimeModel();
        base.Init();
    }

    /// <summary>
    /// Null when the table has no rows, and OpenView then opens nothing.
    /// </summary>
    protected override int? PickReward(int round)
    {
        _model.PickReward(round);
        return _model.RewardData?.id;
    }

    protected override int GetAddedLevels(int level) => _model.GetRvAddedLevel(level);

    protected override HalfTimeView? OpenView(Transform parent)
    {
        if (_model.RewardData is not { } reward) return null;
        // It is his as soon as the break is counted, however long the strip runs.
        long amount = reward.GetRewardValue(CoinRewardManager.Instance.GetValue);
        // Null for items, which ApplyReward hands out. For coins and gems the amount is fixed
        // here, and the same promise is paid when the strip stops.
        var owed = CurrencyOf(reward) is { } currency
            ? GlobalRewardManager.Instance.Promise(
                GlobalRewardInst.CreateRawReward(currency, amount, 0), new SourceInfo(ECurrencySource.HalfTime))
            : null;
        var view = ObjectUtil.OpenView<HalfTimeView>(HALFTIME_ROULETTE_VEIW_PATH, parent);
        // Skipped if the view couldn't be opened. The caller then gets null, and the promise
        // already stands.
        view?.Show(new HalfTimeContext
        {
            Cards = [.. _model.RewardDatas.Select(CreateCard)],
            WonID = reward.id,
            AddedLevels = AddedLevels,
            HasNoAdsOffer = HasNoAdsOffer,
            HasBanner = BannerHelper.IsBannerVisible,
            OnClickNoADS = OnClickNoADS,
            OnClickVideo = OnClickVideo,
            OnClickContinue = OnClickContinue,
            OnStopRoulette = spreadPoint => ReceiveRewardCurrency(spreadPoint, owed),
        });
        return view;
    }

    /// <summary>
    /// Coins and gems match no arm and give null here, since they are paid when the strip stops.
    /// </summary>
    protected override void ApplyReward(bool isWatched)
    {
        EFieldItemType? item = _model.RewardData?.RewardType switch
        {
            EHalfTimeRewardType.MagnetItem => EFieldItemType.Magnet,
            EHalfTimeRewardType.SpeedItem => EFieldItemType.Speed,
            EHalfTimeRewardType.ShieldItem => EFieldItemType.Shield,
            _ => null,
        };
        if (item is { } type) Match?.Player.OnGetBoostItem(type);
        if (isWatched) AddLevels();
        // Reverted under the same Caller as in ReceiveRewardCurrency, and only if it was applied
        // there. Clearing the flag keeps a second call from reverting again.
        if (_showsCounters) CurrencyHUDManager.Instance.Revert(Caller);
        _showsCounters = false;
    }

    /// <summary>
    /// The arrow depends on the numeric order of the enum: Unknown has it, and so do the types
    /// above FakeRandomSkin. A new type's place among them decides its arrow.
    /// </summary>
    private static HalfTimeCard CreateCard(HalfTimeRewardData row) => new(
        row.id,
        row.GetRewardIcon(),
        row.GetRewardValueText(CoinRewardManager.Instance.GetValue, static amount => CurrencyHUDManager.GetCurrencyUnit(amount)),
        row.RewardType is EHalfTimeRewardType.Unknown or > EHalfTimeRewardType.FakeRandomSkin);

    /// <summary>
    /// The three kinds of coin become one, because GetRewardValue has already worked out the amount
    /// and how it came about no longer matters.
    /// </summary>
    private static EGlobalRewardType? CurrencyOf(HalfTimeRewardData row) => row.RewardType switch
    {
        EHalfTimeRewardType.Gem => EGlobalRewardType.Gem,
        EHalfTimeRewardType.Coin_Fixed or EHalfTimeRewardType.Coin_UpgradeBased or EHalfTimeRewardType.Coin_StageBased =>
            EGlobalRewardType.Coin_Fixed,
        _ => null,
    };

    /// <summary>
    /// Called by the view once the strip stands. The counters are shown for items too, before
    /// anything is paid.
    /// </summary>
    private void ReceiveRewardCurrency(Vector3 spreadPoint, OwedReward? owed)
    {
        CurrencyHUDManager.Instance.Apply(EHUDState.Show_Shortcut_Off_Setting_Off, Caller);
        _showsCounters = true;
        // Matches a promise with exactly one reward, which is how OpenView makes it. Items come
        // with null and end here.
        if (owed is not { Rewards: [var reward] }) return;
        if (reward.RewardType == EGlobalRewardType.Gem) Payout.GiveGems(reward.Value, owed.Source, spreadPoint);
        else Payout.GiveCoins(reward.Value, owed.Source, spreadPoint);
        // Reported after the payout, so the promise stays open until the coins or gems are given.
        GlobalRewardManager.Instance.OnGranted(owed);
    }
}
