using System.Collections;
using Coilrun.CurrencyHUD;
using Coilrun.Lobby;
using Coilrun.Shop;
using Coilrun.SkinShop;
using Coilrun.UserData;
using Engine;
using Ostrel.Core;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.SeasonEvent.Christmas;

/// <summary>
/// Winter: baubles lie in the arena, and a market stall takes them for skins and other goods. What the player has of it stays his
/// until the next one.
/// </summary>
public sealed partial class ChristmasEventManager : SingletonBase<ChristmasEventManager>, ILobbyOffer
{
    private const string PATH_CHRISTMAS_EVENT_SAVE_DATA = "ch_ev_sa_da";
    private const string EVENT_VERSION = "2024-11";

    private static readonly TimeSpan BetweenWinters = TimeSpan.FromDays(180);

    private static readonly LogClassPrinter Printer = new("ChristmasEventManager", "#FF0000");
    private static readonly SaveFile<ChristmasState> Saved = new($"{PATH_CHRISTMAS_EVENT_SAVE_DATA}_{EVENT_VERSION}");

    private ChristmasState _state = new();
    private BaseIapPackage? _passPackage;
    private ActiveTimer? _activeTimer;
    private bool _isConfirmed;

    /// <summary>Told the baubles that the player has now.</summary>
    public event Action<long>? OnChangedCurrencyEvent;

    /// <summary>It is winter, and the player has come far enough for it.</summary>
    public bool IsLive => IsShowShopButton && _activeTimer is { IsLivePeriod: true };

    /// <summary>The same, and a while longer for whoever still has baubles.</summary>
    public bool IsShopLive => IsShowShopButton && _activeTimer is { IsGracePeriod: true };

    public bool IsPurchasedPass => _passPackage?.IsPurchased() == true;

    /// <summary>As the store writes it; empty while that isn't known.</summary>
    public string PassPrice => _passPackage is not null && _passPackage.TryGetLocalPrice(out string price) ? price : "";

    /// <summary>How much longer the items of a match last for owners of the pass.</summary>
    public float PassEffect_ItemRate => Config(ChristmasEventConfig.PASS_ITEM_EFFECT_RATE);

    /// <summary>How many baubles each one from a match is worth to them.</summary>
    public int PassEffect_CollectMult => (int)Config(ChristmasEventConfig.PASS_COLLECT_MULT);

    /// <summary>Baubles that the player has.</summary>
    public int Currency
    {
        get => _state.Currency;
        set
        {
            _state.Currency = value;
            _isConfirmed = false;
            Save();
            if (!_shopView.IsGone()) _shopView.RefreshPanel(_state.PurchaseCounts, _state.Currency);
            OnChangedCurrencyEvent?.Invoke(_state.Currency);
        }
    }

    bool ILobbyFeature.IsUnlocked => IsLive;

    private static bool IsShowShopButton => UserDataManager.Stage.TotalAttempt >= RemoteConfig.C_E_SHOP_ATTEMPT.RemoteConfigAsInt();

    /// <param name="eventPassPackage">What the shop sells the pass as.</param>
    public void Init(BaseIapPackage? eventPassPackage)
    {
        if (_activeTimer is not null) return;
        _passPackage = eventPassPackage;
        _activeTimer = ActiveTimer.CreateFromRemoteConfig(
            RemoteConfig.C_E_ON, RemoteConfig.C_E_START_DATE, RemoteConfig.C_E_END_DATE, RemoteConfig.C_E_SHOP_EXTRA_MINUTE,
            static () => User.LocalNow);
        _state = Saved.Load();
        if (ChristmasShopData.DataList.Count == 0) Printer.Error("Load", "크리스마스 상점 데이터가 없습니다.");
        LobbyManager.Instance.Add(ELobbyButtonType.Christmas, this);
        ApplyPassEffect();
        if (!_state.IsJoined && !_activeTimer.IsLivePeriod)
        {
            _activeTimer.SetEnd();
            Printer.Log("Init", $"라이브 종료 후 첫 접속, 이벤트 비활성화 {IsLive}");
            return;
        }

        _state.IsJoined = true;
        BeginWinter(RemoteConfig.C_E_START_DATE.RemoteConfigAsDateTime());
        Save();
        App.Coroutine(Co_RefreshHUD());
    }

    /// <summary>What baubles from a match are worth to the player.</summary>
    public int GetCollected(int baubles) => baubles * (IsPurchasedPass ? PassEffect_CollectMult : 1);

    /// <summary>Gives the baubles that come with the pass, once, to whoever owns it.</summary>
    public void ApplyPassEffect()
    {
        if (_state.HasPassEffect || !IsPurchasedPass) return;
        Printer.Log("ApplyPassEffect", "패스 효과 적용");
        _state.HasPassEffect = true;
        Currency += (int)Config(ChristmasEventConfig.PASS_CURRENCY_COUNT);
    }

    private static float Config(string key) => DataBase.Get<ChristmasEventConfig>(key)?.value ?? 0;

    // Goods can be bought anew. A skin can't: the player still has it. A winter whose beginning was moved is the same one.
    private void BeginWinter(DateTime start)
    {
        if (start == DateTime.MinValue || (start - _state.Winter).Duration() < BetweenWinters) return;
        _state.Winter = start;
        _state.PurchaseCounts.Clear();
    }

    private void Save()
    {
        if (Saved.Save(_state)) Printer.Log("Save", "저장에 성공했습니다.");
        else Printer.Error("Save", "저장에 실패했습니다.");
    }

    // The counter comes and goes with the shop.
    private IEnumerator Co_RefreshHUD()
    {
        while (true)
        {
            while (!IsShopLive) yield return CoroutineUtil.WaitForSeconds(1);
            CurrencyHUDManager.Instance.AddHUD(ECurrencyHUDType.ChristmasBauble);
            while (IsShopLive) yield return CoroutineUtil.WaitForSeconds(1);
            CurrencyHUDManager.Instance.RemoveHUD(ECurrencyHUDType.ChristmasBauble);
        }
    }

    private bool IsAnyPurchasableItem()
    {
        RefreshSkinPurchaseCount();
        return ChristmasShopData.DataList.Exists(
            row => _state.PurchaseCounts.GetValueOrDefault(row.id) < row.limitcount && Currency >= row.cost);
    }

    // He may have won or bought one elsewhere.
    private void RefreshSkinPurchaseCount()
    {
        foreach (var row in ChristmasShopData.DataList)
            if (row.RewardType == EChristmasRewardType.Skin && SkinShopManager.Instance.HasSkin(row.identifier))
                _state.PurchaseCounts[row.id] = 1;
    }
}
