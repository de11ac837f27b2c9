/*
 * Holds the player's public profile and saves after each change made through its methods. Name and
 * nation changes also raise an event, while picture and frame changes are reported to analytics
 * instead. Pictures are remembered as seen by a text made of type and id, which CreateUniqueId
 * must build the same way for storing and for looking up. Loading first puts the default items in
 * place, then reads over them, so a sparse save still yields a usable picture and frame.
 */
using Coilrun.Profile;
using Engine;
using Ostrel.Core;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;

namespace Coilrun.UserData;

/// <summary>Who the player is to others: name, nation, picture and frame.</summary>
public sealed class ProfileModel() : BaseModel("model_profile")
{
    public const int DEFAULT_PROFILE_SKIN_ID = 108;
    public const int DEFAULT_PROFILE_FEED_ID = 101;
    public const int DEFAULT_PROFILE_FRAME_ID = 101;

    private const string DEFAULT_NAME = "Player";

    /// <summary>
    /// Gives "Skin_108", and the feed below "Feed_101".
    /// </summary>
    public static readonly string DEFAULT_SKIN_UNIQUE_ID = CreateUniqueId(EProfileItemType.Skin, DEFAULT_PROFILE_SKIN_ID);
    public static readonly string DEFAULT_FEED_UNIQUE_ID = CreateUniqueId(EProfileItemType.Feed, DEFAULT_PROFILE_FEED_ID);

    private List<string> _checkedItems = [];
    private List<ProfileFrameInfo> _ownedFrames = [];

    public event Action<string>? OnChangedNickNameEvent;

    public event Action<int>? OnChangedNationCode;

    public string PlayerName { get; private set; } = DEFAULT_NAME;

    public bool IsPlayerNameChanged { get; private set; }

    public int NationCode { get; private set; }

    /// <summary>
    /// The item carries its own type, so the type has to be read along with the id.
    /// </summary>
    public ProfileItemInfo SkinItem { get; private set; } = DefaultItem;

    public ProfileFrameInfo FrameItem { get; private set; } = DefaultFrame;

    /// <summary>The pictures that the player has looked at.</summary>
    public IReadOnlyList<string> CheckedItems => _checkedItems;

    public IReadOnlyList<ProfileFrameInfo> OwnedFrames => _ownedFrames;

    public bool IsEndOnboarding { get; private set; }

    public bool IsFrameUnlocked { get; private set; }

    /// <summary>
    /// Builds a new item at each read, so no default instance is shared between uses.
    /// </summary>
    private static ProfileItemInfo DefaultItem => new(EProfileItemType.Skin, DEFAULT_PROFILE_SKIN_ID);

    private static ProfileFrameInfo DefaultFrame => new(DEFAULT_PROFILE_FRAME_ID, false);

    /// <summary>
    /// These texts are stored in checked_items: another format, or a renamed enum member, would
    /// make seen pictures look new again.
    /// </summary>
    public static string CreateUniqueId(EProfileItemType type, int id) => $"{type}_{id}";

    /// <summary>Where somebody with this language most likely lives.</summary>
    public static ENationCode GetNationCode(ELanguage language) => language switch
    {
        // The list of nations has none that speaks Dutch: the neighbour stands in.
        ELanguage.Dutch => ENationCode.DE,
        ELanguage.French => ENationCode.FR,
        ELanguage.German => ENationCode.DE,
        ELanguage.Indonesian => ENationCode.ID,
        ELanguage.Japanese => ENationCode.JP,
        ELanguage.Korean => ENationCode.KR,
        ELanguage.Russian => ENationCode.RU,
        ELanguage.Turkish => ENationCode.TR,
        ELanguage.Vietnamese => ENationCode.VN,
        ELanguage.ChineseSimplified => ENationCode.CH,
        ELanguage.ChineseTraditional => ENationCode.TW,
        _ => ENationCode.US,
    };

    public void SetPlayerName(string name)
    {
        PlayerName = name;
        // Set even if the given name equals the default, so choosing "Player" by hand still counts
        // as naming oneself.
        IsPlayerNameChanged = true;
        TrySaveData();
        // Comes last, so listeners already find the new name in the model.
        OnChangedNickNameEvent?.Invoke(name);
    }

    public void SetNationCode(int nationCode)
    {
        NationCode = nationCode;
        TrySaveData();
        OnChangedNationCode?.Invoke(nationCode);
    }

    public void SetEquipItem(ProfileItemInfo equipItem)
    {
        SkinItem = equipItem;
        AnalyticsHelper.Profile.SendEvent_ProfileChange(equipItem.Type, equipItem.ID);
        TrySaveData();
    }

    public void SetFrame(ProfileFrameInfo frameItem)
    {
        FrameItem = frameItem;
        AnalyticsHelper.Profile.SendEvent_FrameChange(frameItem.FrameId);
        TrySaveData();
    }

    public void AddCheckedItem(IProfileItem profileItem)
    {
        string id = CreateUniqueId(profileItem.GetItemType(), profileItem.GetID());
        // A picture seen before causes no second entry and no write.
        if (_checkedItems.Contains(id)) return;
        _checkedItems.Add(id);
        TrySaveData();
    }

    public bool IsNewItem(EProfileItemType type, int id) => !_checkedItems.Contains(CreateUniqueId(type, id));

    public void AddOwnedFrame(int frameId)
    {
        var frame = new ProfileFrameInfo(frameId, true);
        if (!_ownedFrames.Contains(frame)) _ownedFrames.Add(frame);
        // Highest id first: 101, 105 becomes 105, 101. This makes a new list, so an OwnedFrames
        // reference taken earlier doesn't show the addition.
        _ownedFrames = [.. _ownedFrames.OrderByDescending(static owned => owned.FrameId)];
        TrySaveData();
    }

    public void FrameUnlocked()
    {
        IsFrameUnlocked = true;
        TrySaveData();
    }

    public void EndOnboarding()
    {
        IsEndOnboarding = true;
        TrySaveData();
    }

    /// <summary>The player has looked around but not given himself a name.</summary>
    public bool HasNickNameRedDot() => !IsPlayerNameChanged && _checkedItems.Count > 2;

    public void SkipOnboardingForCheat()
    {
        IsEndOnboarding = IsFrameUnlocked = true;
        SaveData();
    }

    protected override void Exchange(SaveText text)
    {
        PlayerName = text.Value("player_name", PlayerName);
        // A save without this key is judged by its name: "Kim" counts as changed, "Player" does
        // not. When saving, the flag itself is written.
        IsPlayerNameChanged = text.IsSaving || text.Has("isPlayerNameChanged")
            ? text.Value("isPlayerNameChanged", IsPlayerNameChanged)
            : PlayerName != DEFAULT_NAME;
        NationCode = text.Value("nation_code", NationCode);
        // Only when loading, and before the four reads below, whose fallbacks are the current
        // values. During a save it would wipe the player's items just before they are written.
        if (!text.IsSaving) CreateDefaultItems();
        SkinItem = text.Value("equip_item", SkinItem);
        FrameItem = text.Value("frame_item", FrameItem);
        _checkedItems = text.Value("checked_items", _checkedItems);
        _ownedFrames = text.Value("owned_frames", _ownedFrames);
        // An id of 0 is taken as no item; without this the profile would point at nothing.
        if (SkinItem.ID == 0) SkinItem = DefaultItem;
        if (FrameItem.FrameId == 0) FrameItem = DefaultFrame;
        IsEndOnboarding = text.Value("OnboardingEnd", IsEndOnboarding);
        IsFrameUnlocked = text.Value("FrameUnlocked", IsFrameUnlocked);
    }

    protected override void CreateDefaultData()
    {
        PlayerName = DEFAULT_NAME;
        // A first guess from the device language, with US for languages that GetNationCode doesn't
        // list.
        NationCode = (int)GetNationCode(Host.Current.Device.Language);
        IsPlayerNameChanged = IsEndOnboarding = IsFrameUnlocked = false;
        CreateDefaultItems();
    }

    protected override void MigrateData(PlayerData playerData)
    {
        PlayerName = playerData.Text("NickName", DEFAULT_NAME);
        // The old record has no such flag read here, so it is derived from the name, as in
        // Exchange.
        IsPlayerNameChanged = PlayerName != DEFAULT_NAME;
        // 0 stands for missing or unreadable and leaves NationCode as it was.
        if (playerData.Whole("NationCode") is not 0 and var code) NationCode = code;
    }

    private void CreateDefaultItems()
    {
        (SkinItem, FrameItem) = (DefaultItem, DefaultFrame);
        // Both defaults count as seen, so IsNewItem is false for them. HasNickNameRedDot asks for
        // more than 2 entries and thus needs at least one further picture.
        _checkedItems = [DEFAULT_SKIN_UNIQUE_ID, DEFAULT_FEED_UNIQUE_ID];
        _ownedFrames = [DefaultFrame];
    }
}
