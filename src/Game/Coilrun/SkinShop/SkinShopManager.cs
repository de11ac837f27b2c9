using Coilrun.GlobalEvent;
using Coilrun.SeasonEvent.Christmas;
using Coilrun.Shop;
using Coilrun.Skin;
using Coilrun.UserData;
using Engine;
using Ostrel.Core;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.SkinShop;

/// <summary>The skins that the player owns, the one that he wears, and those that the shop offers.</summary>
public sealed partial class SkinShopManager : SingletonBase<SkinShopManager>
{
    /// <summary>Everybody has it from the start.</summary>
    public const int BASIC_SKIN_ID = 108;

    private const int BASIC_SKINSHOP_DATA_GROUP = 101;

    private static readonly LogClassPrinter Printer = new("SkinShopManager", "#245123");
    private static readonly SaveFile<List<int>> SavedSkins = new("cr_ssm_sd");
    private static readonly SaveFile<List<int>> SavedEquip = new("cr_sm_es");
    private static readonly SaveFile<List<int>> SavedNew = new("cr_cs_na");

    private readonly Dictionary<ESkinGrade, List<SkinShopData>> _datasByGrade = [];
    private readonly HashSet<int> _hasSkins = [];
    private readonly HashSet<int> _newSkins = [];
    private int _shopGroup;
    private Action<SkinItem>? _onEquipSkin;
    private Action<EProfileItemType, int>? _addNewProfileItem;

    public int EquipSkinID { get; private set; } = BASIC_SKIN_ID;

    public IReadOnlySet<int> HasSkins => _hasSkins;

    public int HasSkinCount => _hasSkins.Count;

    /// <summary>One that he got and hasn't looked at in the shop yet.</summary>
    public bool IsAnyNewSkin => _newSkins.Count > 0;

    /// <summary>Every skin of the shop in a new list, tab after tab.</summary>
    public List<SkinShopData> SkinShopDataList => [.. _datasByGrade.Values.SelectMany(static rows => rows)];

    /// <param name="onEquipSkin">Dresses the snake on the field.</param>
    public void Init(Action<SkinItem> onEquipSkin)
    {
        _onEquipSkin = onEquipSkin;
        LoadUserData(ShopManager.Instance.CheckVIP());
        LoadShopRows();
        _selectSkinID = EquipSkinID;
        PurchaseSkin(EquipSkinID, equip: true);
        UserDataManager.Wallet.OnChangedCoinEvent += RefreshPrice;
        UserDataManager.Wallet.OnChangedGemEvent += RefreshPrice;
        Load_GemRV();
        App.Coroutine(Co_RefreshGemRV());
    }

    /// <param name="addNewProfileItem">Makes the picture of a new skin one that the player can choose as his own.</param>
    public void RegisterAddNewProfileItem(Action<EProfileItemType, int> addNewProfileItem) => _addNewProfileItem = addNewProfileItem;

    public bool HasSkin(int skinID) => _hasSkins.Contains(skinID);

    /// <summary>How the shop sells a skin.</summary>
    public SkinShopData? FindRow(int skinID) => SkinShopData.GetData(_shopGroup, skinID);

    public SkinItem? GetEquippedSkinItem() => SkinManager.Instance.GetSkinItem(EquipSkinID);

    /// <summary>Any skin of the shop, owned or not, for rivals that only exist as a name.</summary>
    public int GetRandomSkinID()
    {
        var rows = SkinShopDataList;
        return rows.Count == 0 ? BASIC_SKIN_ID : rows[Host.Current.Chance.Range(0, rows.Count)].skin_id;
    }

    /// <summary>Grants a skin, whatever it cost. One that he has already stays as it is and isn't put on either.</summary>
    public void PurchaseSkin(int skinID, bool equip)
    {
        if (!IsKnown(skinID)) return;
        if (!_hasSkins.Add(skinID))
        {
            Printer.Log("PurchaseSkin", $"SkinID:{skinID} 이미 존재하는 스킨입니다.");
            return;
        }

        AddNewSkin(skinID);
        SaveUserData();
        _addNewProfileItem?.Invoke(EProfileItemType.Skin, skinID);
        if (equip) EquipSkin(skinID);
        GlobalEventManager.AddValue(EGlobalEventType.Get_Skin, 1);
        UserDataManager.Achievement.OnDataChanged(EAchievementEvent.GetSkin);
        Printer.Log("PurchaseSkin", $"SkinID:{skinID} 스킨을 구매했습니다.");
    }

    /// <summary>
    /// Gives a VIP every skin of his grade that he lacks, such as one that is newer than his membership, and points all of them out
    /// to him again.
    /// </summary>
    public void AutoFixVipSkins(bool isVip)
    {
        if (!isVip) return;
        bool isChanged = false;
        foreach (var skin in SkinManager.Instance.GetSkinItems(ESkinGrade.VIP))
        {
            if (_hasSkins.Add(skin.ID))
            {
                Printer.Error("AutoFixVipSkins", $"누락된 VIP 스킨 목록을 후보정합니다. (SkinID:{skin.ID})");
                isChanged = true;
            }

            isChanged |= _newSkins.Add(skin.ID);
        }

        if (isChanged) SaveUserData();
    }

    /// <summary>Puts on a skin that he owns.</summary>
    public void EquipSkin(int skinID)
    {
        EquipSkinID = skinID;
        if (IsShopOpen)
        {
            SelectSkin(skinID);
            _skinShopView!.ShowEquipFX();
        }

        if (GetEquippedSkinItem() is not { } skin) return;
        _onEquipSkin?.Invoke(skin);
        // Nobody has to point it or its picture out to him.
        _newSkins.Remove(skinID);
        UserDataManager.Profile.AddCheckedItem(skin);
        GlobalEventManager.AddValue(EGlobalEventType.Equip_Skin, 1);
        SaveUserData();
        Printer.Log("EquipSkin", $"장착한 스킨 ID : {skinID}");
    }

    /// <summary>Grants all that the shop knows, also what it hides.</summary>
    public void PurchaseAllSkin_Cheat() => PurchaseAll(static _ => true);

    public void PurchaseSkinByVisibleType_Cheat(ESkinVisibleType visibleType) => PurchaseAll(row => row.VisibleType == visibleType);

    private void PurchaseAll(Func<SkinShopData, bool> isWanted)
    {
        foreach (var skin in SkinManager.Instance.GetAllSkinItems())
            if (FindRow(skin.ID) is { } row && isWanted(row)) PurchaseSkin(skin.ID, equip: true);
    }

    // Whoever gets a skin while he looks at the shop has seen it.
    private void AddNewSkin(int skinID)
    {
        if (skinID != BASIC_SKIN_ID && !IsShopOpen) _newSkins.Add(skinID);
    }

    private void RemoveNewSkin(int skinID)
    {
        if (skinID != BASIC_SKIN_ID && IsShopOpen && _newSkins.Remove(skinID)) ShowRedDot();
    }

    private void SaveUserData()
    {
        SavedEquip.Save([EquipSkinID]);
        SavedSkins.Save([.. _hasSkins]);
        SavedNew.Save([.. _newSkins]);
        Printer.Log("SaveUserData", $"SkinShopManager Save, 현재 스킨:{EquipSkinID}");
    }

    private void LoadUserData(bool isVip)
    {
        var skins = SkinManager.Instance.GetAllSkinItems();
        // Who isn't a VIP any more gives the skins of VIPs back.
        var refused = skins.Where(skin => skin.Type == ESkinType.Vip && !isVip).Select(static skin => skin.ID).ToHashSet();
        _hasSkins.UnionWith(SavedSkins.Load().Except(refused));
        _newSkins.UnionWith(SavedNew.Load().Except(refused));
        if (SavedEquip.Load() is [var worn, ..] && !refused.Contains(worn) && skins.Exists(skin => skin.ID == worn)) EquipSkinID = worn;
        Printer.Log("LoadUserData", $"현재 스킨:{EquipSkinID}");
    }

    private void LoadShopRows()
    {
        _shopGroup = RemoteConfig.SS_GROUP.RemoteConfigAsInt();
        if (SkinShopData.GetDictionary(_shopGroup) is null)
        {
            Printer.Log("LoadShopRows", $"{_shopGroup} 그룹 데이터가 없어 {BASIC_SKINSHOP_DATA_GROUP} 그룹 데이터로 대체합니다.");
            _shopGroup = BASIC_SKINSHOP_DATA_GROUP;
        }

        Printer.Log("LoadShopRows", $"{_shopGroup}그룹 데이터 사용");
        FindOffers();
    }

    // False when they are the same as before.
    private bool FindOffers()
    {
        var offered = (SkinShopData.GetDictionary(_shopGroup)?.Values ?? Enumerable.Empty<SkinShopData>()).Where(IsOffered).ToHashSet();
        if (offered.SetEquals(SkinShopDataList)) return false;
        _datasByGrade.Clear();
        foreach (var row in offered) _datasByGrade.GetOrNew(row.ESkinGrade).Add(row);
        foreach (var tab in _datasByGrade.Values) tab.Sort(static (a, b) => a.order.CompareTo(b.order));
        return true;
    }

    // Skins of an event leave the shop with it, but nobody loses sight of one that he owns.
    private bool IsOffered(SkinShopData row) =>
        row.UnlockType == ESkinUnlockType.Event_Unlock && IsChristmas(row.skin_id)
            ? ChristmasEventManager.Instance.IsLive || HasSkin(row.skin_id)
            : row.VisibleType != ESkinVisibleType.Never;

    private static bool IsChristmas(int skinID) =>
        SkinManager.Instance.GetSkinItem(skinID) is { Type: ESkinType.Christmas23 or ESkinType.Christmas24 };
}
