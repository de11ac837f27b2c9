using Coilrun.GlobalEvent;
using Coilrun.Profile;
using Coilrun.Shop;
using Coilrun.Skin;
using Coilrun.UserData;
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

    private static readonly LogClassPrinter _printer = new("SkinShopManager", "#245123");
    private static readonly SaveFile<List<int>> SavedSkins = new("cr_ssm_sd");
    private static readonly SaveFile<List<int>> SavedEquip = new("cr_sm_es");
    private static readonly SaveFile<List<int>> SavedNew = new("cr_cs_na");

    private readonly Dictionary<ESkinGrade, List<SkinShopData>> _datasByGrade = [];
    private readonly HashSet<int> _hasSkins = [];
    private readonly HashSet<int> _newSkins = [];
    private Action<SkinItem>? _onEquipSkin;
    private Action<EProfileItemType, int>? _addNewProfileItem;

    public int EquipSkinID { get; private set; } = BASIC_SKIN_ID;

    public IReadOnlySet<int> HasSkins => _hasSkins;

    public int HasSkinCount => _hasSkins.Count;

    /// <summary>Every skin of the shop in a new list, tab after tab.</summary>
    public List<SkinShopData> SkinShopDataList => [.. _datasByGrade.Values.SelectMany(static rows => rows)];

    /// <param name="onEquipSkin">Dresses the snake on the field.</param>
    public void Init(Action<SkinItem> onEquipSkin)
    {
        _onEquipSkin = onEquipSkin;
        LoadUserData(ShopManager.Instance.CheckVIP());
        LoadShopRows();
        PurchaseSkin(EquipSkinID, equip: true);
    }

    /// <param name="addNewProfileItem">Makes the picture of a new skin one that the player can choose as his own.</param>
    public void RegisterAddNewProfileItem(Action<EProfileItemType, int> addNewProfileItem) => _addNewProfileItem = addNewProfileItem;

    public bool HasSkin(int skinID) => _hasSkins.Contains(skinID);

    public SkinItem? GetEquippedSkinItem() => SkinManager.Instance.GetSkinItem(EquipSkinID);

    /// <summary>Grants a skin, whatever it cost. One that he has already stays as it is and isn't put on either.</summary>
    public void PurchaseSkin(int skinID, bool equip)
    {
        if (!_hasSkins.Add(skinID))
        {
            _printer.Log("PurchaseSkin", $"SkinID:{skinID} 이미 존재하는 스킨입니다.");
            return;
        }

        if (skinID != BASIC_SKIN_ID) _newSkins.Add(skinID);
        SaveUserData();
        _addNewProfileItem?.Invoke(EProfileItemType.Skin, skinID);
        if (equip) EquipSkin(skinID);
        GlobalEventManager.AddValue(EGlobalEventType.Get_Skin, 1);
        UserDataManager.Achievement.OnDataChanged(EAchievementEvent.GetSkin);
        _printer.Log("PurchaseSkin", $"SkinID:{skinID} 스킨을 구매했습니다.");
    }

    /// <summary>Gives a VIP every skin of his grade that he lacks, such as one that is newer than his membership.</summary>
    public void AutoFixVipSkins(bool isVip)
    {
        if (!isVip) return;
        var missing = SkinManager.Instance.GetAllSkinItems().FindAll(skin => skin.Grade == ESkinGrade.VIP && !HasSkin(skin.ID));
        if (missing.Count == 0) return;
        foreach (var skin in missing)
        {
            _printer.Error("AutoFixVipSkins", $"누락된 VIP 스킨 목록을 후보정합니다. (SkinID:{skin.ID})");
            _hasSkins.Add(skin.ID);
            _newSkins.Add(skin.ID);
        }

        SaveUserData();
    }

    /// <summary>Puts on a skin that he owns.</summary>
    public void EquipSkin(int skinID)
    {
        EquipSkinID = skinID;
        if (GetEquippedSkinItem() is not { } skin) return;
        _onEquipSkin?.Invoke(skin);
        GlobalEventManager.AddValue(EGlobalEventType.Equip_Skin, 1);
        SaveUserData();
        _printer.Log("EquipSkin", $"장착한 스킨 ID : {skinID}");
    }

    private void SaveUserData()
    {
        SavedEquip.Save([EquipSkinID]);
        SavedSkins.Save([.. _hasSkins]);
        SavedNew.Save([.. _newSkins]);
        _printer.Log("SaveUserData", $"SkinShopManager Save, 현재 스킨:{EquipSkinID}");
    }

    private void LoadUserData(bool isVip)
    {
        var skins = SkinManager.Instance.GetAllSkinItems();
        // Who isn't a VIP any more gives the skins of VIPs back.
        var refused = skins.Where(skin => skin.Type == ESkinType.Vip && !isVip).Select(static skin => skin.ID).ToHashSet();
        _hasSkins.UnionWith(SavedSkins.Load().Except(refused));
        _newSkins.UnionWith(SavedNew.Load().Except(refused));
        if (SavedEquip.Load() is [var worn, ..] && !refused.Contains(worn) && skins.Exists(skin => skin.ID == worn)) EquipSkinID = worn;
        _printer.Log("LoadUserData", $"현재 스킨:{EquipSkinID}");
    }

    private void LoadShopRows()
    {
        int group = "SS_GROUP".RemoteConfigAsInt();
        if (SkinShopData.GetDictionary(group) is null)
        {
            _printer.Log("LoadShopRows", $"{group} 그룹 데이터가 없어 {BASIC_SKINSHOP_DATA_GROUP} 그룹 데이터로 대체합니다.");
            group = BASIC_SKINSHOP_DATA_GROUP;
        }

        _printer.Log("LoadShopRows", $"{group}그룹 데이터 사용");
        foreach (var row in SkinShopData.GetDictionary(group)?.Values ?? Enumerable.Empty<SkinShopData>())
            if (IsOffered(row)) _datasByGrade.GetOrNew(row.ESkinGrade).Add(row);
        foreach (var tab in _datasByGrade.Values) tab.Sort(static (a, b) => a.order.CompareTo(b.order));
    }

    // Skins of an event leave the shop with it, but nobody loses sight of one that he owns.
    private bool IsOffered(SkinShopData row) =>
        row.UnlockType == ESkinUnlockType.Event_Unlock
        && SkinManager.Instance.GetSkinItem(row.skin_id) is { Type: ESkinType.Christmas23 or ESkinType.Christmas24 }
            ? HasSkin(row.skin_id)
            : row.VisibleType != ESkinVisibleType.Never;
}
