using System.Numerics;
using Coilrun.Shop;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Ostrel.Core;
using Ostrel.LaunchOps.Ads;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.BoostItem;

/// <summary>
/// The boosts that the player owns, from which he chooses before a match, and those that a video gives him during one.
/// </summary>
public sealed class BoostItemManager : SingletonBase<BoostItemManager>
{
    private const string KEY_BOOST_ITEM_VIEW_SHOW_COUNT = "key_boost_item_view_show_count";
    private const string PATH_BOOST_ITEM_VIEW = "BoostItem/BoostItemView";

    private static readonly LogClassPrinter Printer = new("BoostItemManager", "#555555");

    // By name, so that a kind which this version doesn't know costs nobody the others.
    private static readonly SaveFile<Dictionary<string, int>> Saved = new("boost_item_save_data", ESaveStyle.Plain);

    private static readonly EBoostType[] _boostTypeOrder = [EBoostType.Level, EBoostType.Speed, EBoostType.Magnet];

    private readonly Dictionary<EBoostType, int> _itemCountDict = [];
    private readonly HashSet<EBoostType> _selectedItemSet = [];
    private BoostItemView? _itemView;
    private bool _isRequestedRV;

    public BoostItemManager()
    {
        var saved = Saved.Load();
        foreach (var type in _boostTypeOrder) _itemCountDict[type] = Math.Max(0, saved.GetValueOrDefault(type.ToString()));
        foreach (string stranger in saved.Keys.Except(Enum.GetNames<EBoostType>()))
            Printer.Error("Load", $"{stranger}타입은 존재하지 않습니다");
    }

    /// <summary>Whether the game has boosts to be owned at all.</summary>
    public static bool IsBoostItemEnabled => RemoteConfig.AB_BI.RemoteConfigAsInt() == 1;

    /// <summary>Whether the player has come far enough for them.</summary>
    public static bool IsLive =>
        IsBoostItemEnabled && UserDataManager.Stage.TotalAttempt >= RemoteConfig.BI_ATTEMPT.RemoteConfigAsInt();

    /// <summary>Nobody is sold what he hasn't seen yet.</summary>
    public static bool IsEnableShopItem => IsLive && ShowCount > 0;

    /// <summary>How often the player has chosen.</summary>
    public static int ShowCount
    {
        get => Host.Current.Preferences.GetInt(KEY_BOOST_ITEM_VIEW_SHOW_COUNT);
        private set
        {
            Host.Current.Preferences.Set(KEY_BOOST_ITEM_VIEW_SHOW_COUNT, value);
            Host.Current.Preferences.Flush();
        }
    }

    public int GetItemCount(EBoostType type) => _itemCountDict.GetValueOrDefault(type);

    /// <summary>Lets the player choose what he takes into the match. The first time he gets one of each.</summary>
    /// <param name="doneCallback">Told true when the match is to start, and false when he closed the choice.</param>
    /// <param name="startPoint">Where on the screen he has just pressed to start, so that the next press there goes on.</param>
    /// <param name="force">Also for a player who hasn't come far enough.</param>
    public void ShowItemView(Action<bool> doneCallback, Vector2? startPoint = null, bool force = false)
    {
        _selectedItemSet.Clear();
        if (!force && !IsLive)
        {
            doneCallback(true);
            return;
        }

        if (_itemView.IsGone())
        {
            _itemView = ObjectUtil.OpenView<BoostItemView>(PATH_BOOST_ITEM_VIEW);
            _itemView?.Init(new BoostItemViewContext(
                _boostTypeOrder,
                BoostItemBuff.Datas,
                OnClickSelectItem,
                OnClickPurchaseItem));
        }

        if (_itemView is null)
        {
            doneCallback(true);
            return;
        }

        bool isFirst = ShowCount == 0;
        _itemView.RefreshSelect(_selectedItemSet);
        _itemView.RefreshCount(_itemCountDict);
        _itemView.Show(doneCallback, startPoint);
        if (isFirst) GuideItemView(_itemView);
        ShowCount++;
    }

    /// <summary>Gives some, or takes them with a count below 0.</summary>
    public void AddItemCount(EBoostType type, int count)
    {
        if (!_itemCountDict.TryGetValue(type, out int owned))
        {
            Printer.Error("AddItemCount", $"{type}타입이 없습니다.");
            return;
        }

        _itemCountDict[type] = (int)Math.Clamp((long)owned + count, 0, int.MaxValue);
        if (!_itemView.IsGone()) _itemView.RefreshCount(_itemCountDict);
        Printer.Log("AddItemCount", $"{type}타입 부스트를 {count}개 추가하여 현재 {_itemCountDict[type]}개 입니다.");
        Save();
    }

    /// <summary>The match starts: what was chosen is used up.</summary>
    public IReadOnlyList<EBoostType> ConsumeSelectedItem()
    {
        EBoostType[] consumed = [.. _boostTypeOrder.Where(_selectedItemSet.Contains)];
        Printer.Log("ConsumeSelectedItem", $"Comsume Items : {string.Join(", ", consumed)}");
        _selectedItemSet.Clear();
        foreach (var type in consumed)
        {
            AddItemCount(type, -1);
            UserDataManager.InGameStatistics.AddCount(type switch
            {
                EBoostType.Magnet => EAchievementEvent.UseEquippedItemMagnet,
                EBoostType.Speed => EAchievementEvent.UseEquippedItemSpeed,
                _ => EAchievementEvent.UseEquippedItemLevel,
            });
        }

        return consumed;
    }

    /// <summary>Shows a video for a boost during a match.</summary>
    /// <param name="type">The boost, which the caller gives.</param>
    /// <param name="doneCallback">Told whether he has earned it; at once when no video can come.</param>
    public void TryBoost_RV(EBoostType type, Action<bool> doneCallback)
    {
        if (type == EBoostType.Unknown || _isRequestedRV)
        {
            Printer.Log("TryBoost_RV", _isRequestedRV ? "광고 시청이 요청된 상태입니다." : "Unknown 타입입니다.");
            doneCallback(false);
            return;
        }

        Printer.Log("TryBoost_RV", $"{type}타입 광고형 부스트 시청을 요청");
        _isRequestedRV = true;
        AdsHelper.RewardedVideo.Show(GetRewardPlacement(type), isEarned =>
        {
            _isRequestedRV = false;
            if (!isEarned) TemporaryViewHelper.ShowToast(LocaleKey.FAIL_SHOW_AD);
            doneCallback(isEarned);
        });
    }

    public static ERewardedPlacement GetRewardPlacement(EBoostType type) => type switch
    {
        EBoostType.Magnet => ERewardedPlacement.Boost_Magnet,
        EBoostType.Speed => ERewardedPlacement.Boost_Speed,
        EBoostType.Level => ERewardedPlacement.Boost_Level,
        _ => throw new ArgumentException($"{type}을 변환할 수 없습니다."),
    };

    /// <summary>Lets a developer choose without the gift and its guide.</summary>
    public static void SkipOnboardingForCheat()
    {
        ShowCount = 1;
        Printer.Log("SkipOnboardingForCheat", "가이드 건너뛰기");
    }

    // The view shows each of them arriving.
    private void GuideItemView(BoostItemView view)
    {
        foreach (var type in _boostTypeOrder) _itemCountDict[type] = Math.Max(1, _itemCountDict[type]);
        Save();
        view.Guide(EBoostType.Speed, _itemCountDict);
    }

    private void OnClickSelectItem(EBoostType type)
    {
        if (!_selectedItemSet.Remove(type) && GetItemCount(type) > 0) _selectedItemSet.Add(type);
        _itemView?.RefreshSelect(_selectedItemSet);
    }

    private static void OnClickPurchaseItem(EBoostType type)
    {
        AnalyticsHelper.Shop.SetShopSource(AnalyticsHelper.EShopSource.Popup);
        AnalyticsHelper.Shop.SetVipShopSource(AnalyticsHelper.EVipShopSource.BoostItem);
        ShopManager.Instance.ShowStandaloneShop(type switch
        {
            EBoostType.Magnet => EShopScrollType.BoostItem_Magnet,
            EBoostType.Speed => EShopScrollType.BoostItem_Speed,
            _ => EShopScrollType.BoostItem_Level,
        }, null);
    }

    private void Save() => Saved.Save(_itemCountDict.ToDictionary(static pair => pair.Key.ToString(), static pair => pair.Value));
}
