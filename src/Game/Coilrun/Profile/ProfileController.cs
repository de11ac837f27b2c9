using Coilrun.Feed;
using Coilrun.FeedShop;
using Coilrun.Frame;
using Coilrun.Skin;
using Coilrun.SkinShop;
using Coilrun.UserData;
using Engine;
using Ostrel.Statics;

namespace Coilrun.Profile;

/// <summary>The pictures and frames that the player can choose, and his choice. Rivals get their looks here too.</summary>
public sealed class ProfileController
{
    private readonly ProfileModel _model;
    private readonly Action _changed;
    private readonly List<IProfileItem> _profileItemList;
    private readonly List<ProfileItemInfo> _rivalItems;

    /// <param name="model">Keeps what he chose.</param>
    /// <param name="changed">Called when his look or what is new has changed.</param>
    public ProfileController(ProfileModel model, Action changed)
    {
        (_model, _changed) = (model, changed);
        // Whatever the shops have: rivals show the player what there is to get.
        _rivalItems =
        [
            .. SkinShopManager.Instance.SkinShopDataList.Select(static row => new ProfileItemInfo(EProfileItemType.Skin, row.skin_id)),
            .. FeedShopManager.Instance.FeedShopDataList.Select(static row => new ProfileItemInfo(EProfileItemType.Feed, row.feed_id)),
        ];
        _profileItemList =
        [
            .. SkinManager.Instance.GetAllSkinItems().Where(static skin => SkinShopManager.Instance.HasSkin(skin.ID)),
            .. FeedManager.Instance.GetFeedItemList()?.Where(static feed => FeedShopManager.Instance.HasFeedSkin(feed.ID)) ?? [],
        ];
        _profileItemList.Sort(Compare);
        ProfileInst = new ProfileInst(FindEquipItem(), FindFrame(model.FrameItem.FrameId) ?? FindFrame(ProfileModel.DEFAULT_PROFILE_FRAME_ID));
    }

    /// <summary>The player's own look. Whoever holds it sees every new choice.</summary>
    public ProfileInst ProfileInst { get; }

    public int ProfileItemCount => _profileItemList.Count;

    /// <summary>A picture that the player has just got.</summary>
    public void AddSkinItem(EProfileItemType type, int id)
    {
        if (FindItem(type, id) is { } item) _profileItemList.Add(item);
        _profileItemList.Sort(Compare);
        _changed();
    }

    /// <summary>Skins before feed, the rarest first.</summary>
    public IReadOnlyList<ProfileChoice> GetProfileItems() =>
    [
        .. _profileItemList.Select(item => new ProfileChoice(
            item.GetSkinSprite(), item.GetGrade(), IsNewItem(item), item == ProfileInst.ProfileItem, () => OnSelectSkin(item))),
    ];

    /// <summary>The latest first.</summary>
    public IReadOnlyList<ProfileChoice> GetFrames() =>
    [
        .. from owned in _model.OwnedFrames
        let frame = FindFrame(owned.FrameId)
        where frame is not null
        select new ProfileChoice(
            frame.FrameSprite, (ESkinGrade)frame.Grade, owned.IsNew, frame == ProfileInst.FrameItem, () => OnSelectFrame(frame)),
    ];

    /// <summary>There is something that he hasn't chosen yet. Frames don't count before he can see them.</summary>
    public bool HasNewItems() =>
        _profileItemList.Exists(IsNewItem) || (_model.IsFrameUnlocked && _model.OwnedFrames.Any(static frame => frame.IsNew));

    public void OnSelectSkin(IProfileItem item)
    {
        ProfileInst.SetProfileItem(item);
        _model.SetEquipItem(new ProfileItemInfo(item.GetItemType(), item.GetID()));
        _model.AddCheckedItem(item);
        _changed();
    }

    public void OnSelectFrame(FrameItem frame)
    {
        ProfileInst.SetFrameItem(frame);
        if (_model.OwnedFrames.FirstOrDefault(owned => owned.FrameId == frame.ID) is { } entry) entry.IsNew = false;
        _model.SetFrame(new ProfileFrameInfo(frame.ID, false));
        _changed();
    }

    /// <summary>A look for a rival, another one each time.</summary>
    public ProfileInst CreateRandomProfileInst()
    {
        if (_rivalItems.Count == 0)
        {
            Host.Current.Log.Warning("[ProfileSettingController.CreateRandomProfileInst] 사용 가능한 스킨이나 먹이가 없습니다.");
            return CreateProfileInst(ProfileModel.DEFAULT_PROFILE_SKIN_ID, FrameData.GetRandomFrameID(), EProfileItemType.Skin);
        }

        var item = _rivalItems[Host.Current.Chance.Range(0, _rivalItems.Count)];
        return CreateProfileInst(item.ID, FrameData.GetRandomFrameID(), item.Type);
    }

    public ProfileInst CreateProfileInst(int skinID, int frameID, EProfileItemType type) =>
        new(FindItem(type, skinID), FrameData.GetFrameItem(frameID));

    private static IProfileItem? FindItem(EProfileItemType type, int id) =>
        type == EProfileItemType.Skin ? SkinManager.Instance.GetSkinItem(id) : FeedManager.Instance.GetFeedItem(id);

    private static int Compare(IProfileItem a, IProfileItem b)
    {
        if (a.GetItemType() != b.GetItemType()) return a.GetItemType().CompareTo(b.GetItemType());
        int byGrade = a.GetItemType() == EProfileItemType.Skin ? b.GetGrade().CompareTo(a.GetGrade()) : 0;
        return byGrade != 0 ? byGrade : b.GetID().CompareTo(a.GetID());
    }

    private static FrameItem? FindFrame(int id) => FrameData.GetFrameList().Find(frame => frame.ID == id);

    private bool IsNewItem(IProfileItem item) => _model.IsNewItem(item.GetItemType(), item.GetID());

    // One that he doesn't own any more, as skins of VIPs go with their time, gives way to his best skin.
    private IProfileItem? FindEquipItem()
    {
        var (type, id) = _model.SkinItem;
        if (_profileItemList.Find(item => item.GetItemType() == type && item.GetID() == id) is { } equipped) return equipped;
        if (_profileItemList.FirstOrDefault() is SkinItem best) _model.SetEquipItem(new ProfileItemInfo(EProfileItemType.Skin, best.ID));
        return _profileItemList.FirstOrDefault();
    }
}
