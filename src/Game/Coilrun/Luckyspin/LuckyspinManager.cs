using Coilrun.CurrencyHUD;
using Coilrun.GlobalReward;
using Coilrun.InterstitialAds;
using Coilrun.Lobby;
using Coilrun.Luckyspin.UI;
using Coilrun.SkinShop;
using Coilrun.Upgrade;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Engine.Overlay;
using Ostrel.LaunchOps.Ads;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Luckyspin;

/// <summary>Two prize wheels: the usual one is free, and when its spins of the day are used up, the special one turns for videos.</summary>
public sealed class LuckyspinManager : SingletonBase<LuckyspinManager>, ILobbyOffer
{
    private const string VIEW_PATH = "Luckyspin/LuckyspinView";
    private const string PATH_BUTTON = "Luckyspin/LuckyspinButton";

    private static readonly LogClassPrinter Printer = new("LuckyspinManager", "#333333");

    private LuckyspinView? _view;
    private LuckyspinButton? _button;

    public bool IsUnlocked => LuckyspinModel.IsExistAniSaveData;

    private static LuckyspinModel Model => LuckyspinModel.Instance;

    public void Init()
    {
        // An older version may have left prizes there. What the player has tells of them only until he earns more.
        _ = Model;
        LobbyManager.Instance.Add(ELobbyButtonType.Luckyspin, this);
    }

    public IOpenButton? TryGetButton(Transform parent, Func<bool> isEnterDone)
    {
        if (!_button.IsGone()) return _button.Body;
        _button = ObjectUtil.OpenView<LuckyspinButton>(PATH_BUTTON, parent);
        _button?.Init(IsActiveRedDot, () => ShowView(isImmediate: false));
        return _button?.Body;
    }

    public void ShowView(bool isImmediate)
    {
        if (!_view.IsGone()) return;
        _view = ObjectUtil.OpenView<LuckyspinView>(VIEW_PATH);
        if (_view is null) return;
        _view.Init(Model.GetInstDict(), GetCurrentGrade, ClickSpinButton);
        _view.Show(isImmediate, HideView);
        UserDataManager.Analytics.OnVisitSource(ESourceType.Luckyspin);
        AnalyticsHelper.Do_SendCustomEvent_LuckySpinEnter();
    }

    public void HideView()
    {
        TemporaryViewHelper.FadeAway(_view);
        _view = null;
    }

    /// <summary>The wheel that is shown.</summary>
    public ELuckyspinGrade GetCurrentGrade() => Model.GetSpinableGradeType();

    /// <summary>Turns a wheel: the special one after a video. Without the view, its prize comes at once.</summary>
    public void ClickSpinButton(ELuckyspinGrade grade)
    {
        var result = Model.CheckSpinable(grade);
        if (result == ELuckyspinResult.NotEnoughCount) TemporaryViewHelper.ShowToast(LocaleKey.LUCKY_SPIN_NO_COUNT);
        else if (result == ELuckyspinResult.Cooling) TemporaryViewHelper.ShowToast(LocaleKey.LUCKY_SPIN_COOLING);
        else if (result != ELuckyspinResult.Success) Printer.Error("ClickSpinButton", $"checkResult({result})에 대응되는 구현이 없습니다.");
        else if (grade == ELuckyspinGrade.Normal) Spin(grade, isRV: false);
        else
        {
            VideoOffer.Watch(ERewardedPlacement.Luckyspin, isEarned =>
            {
                if (isEarned) Spin(grade, isRV: true);
            });
        }
    }

    private bool IsActiveRedDot() =>
        GetCurrentGrade() == ELuckyspinGrade.Normal && Model.CheckSpinable(ELuckyspinGrade.Normal) == ELuckyspinResult.Success;

    private static void Grant(ILuckyspinItemInst won, OwedReward owed, Action? seen = null)
    {
        void Done() => seen?.Invoke();
        // A game that is just ending shows nothing more: it comes with the next visit home.
        if (Host.Current.HasQuit) Done();
        else if (won.RewardType == ELuckyspinReward.Skin_Random) GlobalRewardManager.Instance.GrantOwed(owed, Done);
        else
        {
            ObtainItem(won, owed.Source, () =>
            {
                GlobalRewardManager.Instance.OnGranted(owed);
                Done();
            });
        }
    }

    /// <param name="spinedItem">The prize.</param>
    /// <param name="source">What paid for the spin.</param>
    /// <param name="done">Called once: now, or when the view that reveals a skin has gone.</param>
    private static void ObtainItem(ILuckyspinItemInst spinedItem, SourceInfo source, Action done)
    {
        int value = spinedItem.RewardValue;
        switch (spinedItem.RewardType)
        {
            case ELuckyspinReward.Skin:
                SkinShopManager.Instance.ShowSkinRewardView(value, source, done);
                return;
            case ELuckyspinReward.Coin_Fixed:
                Payout.GiveCoins(value, source, Payout.Centre);
                break;
            case ELuckyspinReward.Coin_UpgradeBased or ELuckyspinReward.Coin_StageBased:
                CoinHUD.SetSpreadPoint(Payout.Centre);
                UserDataManager.Wallet.UpdateCoin(ViewUtil.GetCoins(spinedItem), source);
                SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.HUD_Get_Coin);
                break;
            case ELuckyspinReward.Gem:
                Payout.GiveGems(value, source, Payout.Centre);
                break;
            case ELuckyspinReward.NoAds:
                TemporaryNoAdsManager.Instance.Apply(Host.Current.Clock.LocalNow.AddDays(value));
                break;
            case ELuckyspinReward.Upgrade_Level:
                Upgrade(EUpgradeType.Level, value);
                break;
            case ELuckyspinReward.Upgrade_Speed:
                Upgrade(EUpgradeType.Speed, value);
                break;
            case ELuckyspinReward.Upgrade_Item:
                Upgrade(EUpgradeType.Item, value);
                break;
        }

        ShowNotice(spinedItem);
        done();
    }

    private static void Upgrade(EUpgradeType type, int levels)
    {
        for (int i = 0; i < levels; i++) UpgradeManager.Instance.Upgrade(type);
    }

    // What doesn't fly into a counter.
    private static void ShowNotice(ILuckyspinItemInst item)
    {
        var icon = Host.Current.Content.Get<Picture>($"Icon/Reward/ICN_{item.RewardType}");
        if (icon is null || ViewUtil.GetMessage(item) is not { } message) return;
        TemporaryViewHelper.ShowSimpleNotifyView(icon, message, null);
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Toast_Message_Show);
    }

    private void Spin(ELuckyspinGrade grade, bool isRV)
    {
        if (Model.Spin(grade) is not { } won) return;
        // It is the player's from now on: he gets it when the wheel stands, or when he next comes home.
        var owed = GlobalRewardManager.Instance.Promise(Prizes.ToReward(won), Prizes.GetSource(won, isRV));
        Printer.Log("Spin", $"스핀 시작 | Grade({grade}), 결과 아이템 ID({won.ID})");
        // Whoever has watched a video gets his prize, also without a wheel.
        if (_view.IsGone()) Grant(won, owed);
        else _view.Spin(grade, won, seen => Grant(won, owed, seen));
        AnalyticsHelper.SendCustomEvent_LuckySpinStatus(CountOf(ELuckyspinGrade.Normal), CountOf(ELuckyspinGrade.Special));

        static int CountOf(ELuckyspinGrade grade) => Model.GetRouletteInst(grade)?.DailySpinCount ?? 0;
    }
}
