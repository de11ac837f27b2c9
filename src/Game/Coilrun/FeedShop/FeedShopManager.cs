using Coilrun.Feed;
using Coilrun.GlobalEvent;
using Coilrun.UserData;
using Engine;
using Ostrel.Core;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.FeedShop;

/// <summary>The looks of feed that the player owns, the one that lies in his matches, and the shop that sells them.</summary>
public sealed partial class FeedShopManager : SingletonBase<FeedShopManager>
{
    /// <summary>Everybody has it from the start.</summary>
    public const int BASIC_FEED_ID = 101;

    private const string FILE_NAME = "feed_shop_save";
    private const string KEY_RV_COUNT = "fe_ke_rv_da";

    private static readonly LogClassPrinter Printer = new("FeedShopManager", "#984313");

    private readonly Dictionary<int, FeedShopData> _feedShopDataDict = [];

    // How many videos the player has watched for each look that costs some.
    private readonly Dictionary<int, int> _rvDataDict = [];
    private HashSet<int> _hasFeeds = [];
    private HashSet<int> _newFeeds = [];
    private Action<EProfileItemType, int>? _addNewProfileItem;
    private Action? _onEquip;
    private bool _initiated;

    public int EquipFeedID { get; private set; } = BASIC_FEED_ID;

    public IReadOnlySet<int> HasFeeds => _hasFeeds;

    public int HasFeedCount => _hasFeeds.Count;

    /// <summary>One that he got and hasn't looked at yet.</summary>
    public bool IsAnyNewFeed => _newFeeds.Count > 0;

    /// <summary>How often the feed shop was opened.</summary>
    public int ShowCount { get; private set; }

    /// <summary>Every look of the shop in a new list.</summary>
    public List<FeedShopData> FeedShopDataList => [.. _feedShopDataDict.Values];

    /// <param name="onEquip">Another look was chosen.</param>
    public void Init(Action? onEquip = null)
    {
        if (_initiated) return;
        _initiated = true;
        _onEquip = onEquip;
        foreach (var row in DataBase.GetValues<FeedShopData>(DataBase.TYPE_BY.ID))
            if (_feedShopDataDict.TryAdd(row.feed_id, row) && row.CurrencyType == ECurrencyType.RV) _rvDataDict.Add(row.feed_id, 0);
        if (FileSaveUtil.Load(FILE_NAME, true, true, text => SaveText.Read(text, Exchange))) Printer.Log("Load", "불러오기에 성공");
        // Without a look that exists a match would have no feed.
        if (!HasFeedSkin(EquipFeedID) || FeedManager.Instance.GetFeedItem(EquipFeedID) is null) EquipFeedID = BASIC_FEED_ID;
        PurchaseFeed(BASIC_FEED_ID, equip: false);
    }

    /// <param name="addNewProfileItem">Makes the picture of a new look one that the player can choose as his own.</param>
    public void RegisterAddNewProfileItem(Action<EProfileItemType, int> addNewProfileItem) => _addNewProfileItem = addNewProfileItem;

    public bool HasFeedSkin(int feedID) => _hasFeeds.Contains(feedID);

    /// <summary>The text that names the look in his matches.</summary>
    public string? GetEquippedFeedName() => FindRow(EquipFeedID)?.name;

    /// <summary>A look of the shop by chance, owned or not.</summary>
    public int GetRandomFeedID() =>
        _feedShopDataDict.Values.ElementAtOrDefault(Host.Current.Chance.Range(0, _feedShopDataDict.Count))?.feed_id ?? 0;

    /// <summary>Grants a look, whatever it cost. One that he has already stays as it is and isn't chosen either.</summary>
    public void PurchaseFeed(int feedID, bool equip)
    {
        if (FindRow(feedID) is null) return;
        if (!_hasFeeds.Add(feedID))
        {
            Printer.Log("PurchaseFeed", $"feedID:{feedID} 이미 존재하는 먹이입니다.");
            return;
        }

        AddNewFeed(feedID);
        _addNewProfileItem?.Invoke(EProfileItemType.Feed, feedID);
        if (equip) EquipFeed(feedID);
        Save();
        GlobalEventManager.AddValue(EGlobalEventType.Get_Feed, 1);
        UserDataManager.Achievement.OnDataChanged(EAchievementEvent.GetFeedSkin);
        Printer.Log("PurchaseFeed", $"FeedItem ID {feedID} 구매 완료");
    }

    /// <summary>Chooses a look that he owns. It is written with the next save.</summary>
    public void EquipFeed(int feedID)
    {
        OpenShop?.OnEquip();
        EquipFeedID = feedID;
        SelectFeed(feedID);
        _onEquip?.Invoke();
        // Nobody has to point out its picture to him.
        if (FeedManager.Instance.GetFeedItem(feedID) is { } feed) UserDataManager.Profile.AddCheckedItem(feed);
    }

    public void PurchaseAllFeed_Cheat()
    {
        foreach (int feedID in _feedShopDataDict.Keys) PurchaseFeed(feedID, equip: true);
    }

    public void SkipOnboardingForCheat()
    {
        ForceUnlock();
        Save();
    }

    // What nobody sells can't be owned either: it would have neither a name nor a look.
    private FeedShopData? FindRow(int feedID)
    {
        if (_feedShopDataDict.TryGetValue(feedID, out var row)) return row;
        Printer.Error("FindRow", $"{feedID}에 해당하는 FeedShopData가 없습니다.");
        return null;
    }

    private void Save()
    {
        if (FileSaveUtil.Save(FILE_NAME, SaveText.Write(Exchange), true, true)) Printer.Log("Save", "저장에 성공");
    }

    private void Exchange(SaveText text)
    {
        EquipFeedID = text.Value("fe_ke_eq_fe_id", EquipFeedID);
        ShowCount = text.Value("fe_ke_show_count", ShowCount);
        _hasFeeds = text.Value("fe_ke_pu_fe_id", _hasFeeds);
        _newFeeds = text.Value("fe_ke_new_fe_id", _newFeeds);
        foreach (int feedID in _rvDataDict.Keys) _rvDataDict[feedID] = text.Value($"{KEY_RV_COUNT}_{feedID}", _rvDataDict[feedID]);
    }
}
