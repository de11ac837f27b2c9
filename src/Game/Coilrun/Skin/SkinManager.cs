/*
 * Holds the skin catalogue, built from the data tables by Init, which has to run before any lookup
 * can find something. Skins are kept twice, by ID for lookups and in table order for lists and the
 * fallback, while groups hold only IDs that are resolved on each request.
 */
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Skin;

/// <summary>All skins of the game, owned or not.</summary>
public sealed class SkinManager : SingletonBase<SkinManager>
{
    private static readonly LogClassPrinter Printer = new("SkinManager", "#122122");

    private readonly Dictionary<int, SkinItem> _skinItemDict = [];
    private readonly List<SkinItem> _skinItems = [];
    private readonly Dictionary<ESkinGroupType, List<int>> _skinGroupDict = [];
    private bool _initiated;

    public void Init()
    {
        if (_initiated) return;
        var skins = DataBase.GetValues<SkinData>(DataBase.TYPE_BY.ID);
        if (skins.Length == 0)
        {
            Printer.Error("Init", "스킨 데이터가 없습니다.");
            return;
        }

        foreach (var row in skins) Add(new SkinItem(row));
        var groups = DataBase.GetValues<SkinGroupData>(DataBase.TYPE_BY.ID);
        if (groups.Length == 0)
        {
            Printer.Error("Init", "스킨 그룹 데이터가 없습니다.");
            return;
        }

        foreach (var row in groups) _skinGroupDict.GetOrNew((ESkinGroupType)row.group_type).Add(row.skin_id);
        _initiated = true;
    }

    /// <summary>
    /// Asks without the error log and the substitute that GetSkinItem has for unknown IDs.
    /// </summary>
    public bool Contains(int skinID) => _skinItemDict.ContainsKey(skinID);

    /// <summary>The skin with this id. For an unknown one the first of all, so that everybody gets something to wear.</summary>
    public SkinItem? GetSkinItem(int skinID)
    {
        if (_skinItemDict.TryGetValue(skinID, out var skin)) return skin;
        Printer.Error("GetSkinItem", $"SkinID:{skinID}의 스킨이 없습니다.");
        // Null only while no skin is loaded.
        return _skinItems.FirstOrDefault();
    }

    public List<SkinItem>? GetSkinItems(ESkinGroupType groupType)
    {
        // An ID without a skin yields the first skin here as well, so a group keeps its length;
        // OfType drops the nulls of an empty catalogue.
        if (_skinGroupDict.TryGetValue(groupType, out var ids)) return [.. ids.Select(GetSkinItem).OfType<SkinItem>()];
        Printer.Error("GetSkinItems", $"GroupType:{groupType}의 스킨 그룹이 없습니다.");
        return null;
    }

    /// <summary>
    /// A grade without skins gives an empty list, whereas an unknown group gives null.
    /// </summary>
    public List<SkinItem> GetSkinItems(ESkinGrade grade) => _skinItems.FindAll(skin => skin.Grade == grade);

    /// <summary>
    /// A copy, so that callers can sort or filter it without disturbing the order that the fallback
    /// relies on.
    /// </summary>
    public List<SkinItem> GetAllSkinItems() => [.. _skinItems];

    private void Add(SkinItem skin)
    {
        // Throws on a duplicate ID before the list is touched, which keeps both collections in
        // step.
        _skinItemDict.Add(skin.ID, skin);
        _skinItems.Add(skin);
    }
}
