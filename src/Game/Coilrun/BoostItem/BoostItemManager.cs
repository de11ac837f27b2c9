using Ostrel.Core;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.BoostItem;

/// <summary>The boosts that the player owns and can take into a match.</summary>
public sealed class BoostItemManager : SingletonBase<BoostItemManager>
{
    private static readonly LogClassPrinter _printer = new("BoostItemManager", "#555555");
    private static readonly SaveFile<Dictionary<EBoostType, int>> Saved = new("boost_item_save_data", ESaveStyle.Plain);

    private readonly Dictionary<EBoostType, int> _itemCountDict = Saved.Load();

    public BoostItemManager()
    {
        foreach (var type in Enum.GetValues<EBoostType>())
            _itemCountDict[type] = Math.Max(0, GetItemCount(type));
        _itemCountDict.Remove(EBoostType.Unknown);
    }

    public int GetItemCount(EBoostType type) => _itemCountDict.GetValueOrDefault(type);

    /// <summary>Gives some, or takes them with a count below 0.</summary>
    public void AddItemCount(EBoostType type, int count)
    {
        if (!_itemCountDict.TryGetValue(type, out int owned))
        {
            _printer.Error("AddItemCount", $"{type}타입이 없습니다.");
            return;
        }

        _itemCountDict[type] = (int)Math.Clamp((long)owned + count, 0, int.MaxValue);
        _printer.Log("AddItemCount", $"{type}타입 부스트를 {count}개 추가하여 현재 {_itemCountDict[type]}개 입니다.");
        Saved.Save(_itemCountDict);
    }
}
