using Coilrun.CustomShop;
using Coilrun.Feed;
using Coilrun.GlobalEvent;
using Coilrun.GlobalReward;
using Coilrun.Profile;
using Coilrun.UserData;
using Coilrun.Util;
using Engine.UI;
using Ostrel.Core;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.FeedShop;

/// <summary>The looks of feed that the player owns, and the one that he sees in his matches.</summary>
public sealed class FeedShopManager : SingletonBase<FeedShopManager>
{
    /// <summary>Everybody has it from the start.</summary>
    public const int BASIC_FEED_ID = 101;

    private const string FILE_NAME = "feed_shop_save";

    private static readonly LogClassPrinter _printer = new("FeedShopManager", "#984313");

    private readonly Dictionary<int, FeedShopData> _feedShopDataDict = [];
    private HashSet<int> _hasFeeds = [];
    private HashSet<int> _newFeeds = [];
    private Action<EProfileItemType, int>? _addNewProfileItem;
    private bool _initiated;

    public int EquipFeedID { get; private set; } = BASIC_FEED_ID;

    public IReadOnlySet<int> HasFeeds => _hasFeeds;

    public int HasFeedCount => _hasFeeds.Count;

    /// <summary>How often the feed shop was opened.</summary>
    public int ShowCount { get; private set; }

    /// <summary>One that he got and hasn't looked at yet.</summary>
    public bool IsAnyNewFeed => _newFeeds.Count > 0;

    /// <summary>Every look of the shop in a new list.</summary>
    public List<FeedShopData> FeedShopDataList => [.. _feedShopDataDict.Values];

    public void Init()
    {
        if (_initiated) return;
        _initiated = true;
        foreach (var row in DataBase.GetValues<FeedShopData>(DataBase.TYPE_BY.ID)) _feedShopDataDict.TryAdd(row.feed_id, row);
        if (FileSaveUtil.Load(FILE_NAME, true, true, text => SaveText.Read(text, Exchange))) _printer.Log("Load", "불러오기에 성공");
        // Without a look that exists a match would have no feed.
        if (FeedManager.Instance.GetFeedItem(EquipFeedID) is null) EquipFeedID = BASIC_FEED_ID;
        PurchaseFeed(BASIC_FEED_ID, equip: true);
    }

    /// <param name="addNewProfileItem">Makes the picture of a new look one that the player can choose as his own.</param>
    public void RegisterAddNewProfileItem(Action<EProfileItemType, int> addNewProfileItem) => _addNewProfileItem = addNewProfileItem;

    public bool HasFeedSkin(int feedID) => _hasFeeds.Contains(feedID);

    /// <summary>Grants a look, whatever it cost. One that he has already stays as it is and isn't chosen either.</summary>
    public void PurchaseFeed(int feedID, bool equip)
    {
        if (!_hasFeeds.Add(feedID))
        {
            _printer.Log("PurchaseFeed", $"feedID:{feedID} 이미 존재하는 먹이입니다.");
            return;
        }

        if (feedID != BASIC_FEED_ID) _newFeeds.Add(feedID);
        if (equip) EquipFeed(feedID);
        Save();
        _addNewProfileItem?.Invoke(EProfileItemType.Feed, feedID);
        GlobalEventManager.AddValue(EGlobalEventType.Get_Feed, 1);
        UserDataManager.Achievement.OnDataChanged(EAchievementEvent.GetFeedSkin);
        _printer.Log("PurchaseFeed", $"FeedItem ID {feedID} 구매 완료");
    }

    /// <summary>Grants a look, chooses it and reveals it, also one that he had already.</summary>
    public void ShowFeedRewardView(int feedID, SourceInfo sourceInfo, Action? doneCallback)
    {
        PurchaseFeed(feedID, equip: true);
        AnalyticsHelper.Currency.SendEvent_Get_Skin(sourceInfo, EGainSkinType.FeedSkin, feedID);
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.CustomShop_Food_Skin_Reward_Open);
        GlobalRewardManager.Instance.ShowRewardView(
            [GlobalRewardInst.CreatFeedReward(1, feedID)], sourceInfo, doneCallback, ignoreReward: true, hideValue: true);
    }

    /// <summary>Shows the feed shop. It isn't drawn yet.</summary>
    /// <param name="viewParent">Where it belongs.</param>
    /// <param name="customMenu">The menu that it takes in.</param>
    public void Show(RectTransform viewParent, CustomMenuGroup customMenu)
    {
    }

    public void Hide()
    {
    }

    /// <summary>The shop opens before the player has been there: he gets what awaits him at his first visit.</summary>
    public void ForceUnlock()
    {
    }

    /// <summary>Chooses a look that he owns. It is written with the next save.</summary>
    public void EquipFeed(int feedID)
    {
        EquipFeedID = feedID;
        _newFeeds.Remove(feedID);
    }

    private void Save()
    {
        if (FileSaveUtil.Save(FILE_NAME, SaveText.Write(Exchange), true, true)) _printer.Log("Save", "저장에 성공");
    }

    private void Exchange(SaveText text)
    {
        EquipFeedID = text.Value("fe_ke_eq_fe_id", EquipFeedID);
        ShowCount = text.Value("fe_ke_show_count", ShowCount);
        _hasFeeds = text.Value("fe_ke_pu_fe_id", _hasFeeds);
        _newFeeds = text.Value("fe_ke_new_fe_id", _newFeeds);
    }
}
