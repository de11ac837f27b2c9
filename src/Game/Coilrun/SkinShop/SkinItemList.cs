using Engine;
using Engine.Motion;
using Ostrel.Statics;
using Ostrel.UI;
using Ostrel.Util;

namespace Coilrun.SkinShop;

/// <summary>The skins of one grade. Each tile is made when it first comes into view.</summary>
public sealed class SkinItemList : Component
{
    private const string PATH_ROW = "SkinShop/SkinItemRow";
    private const float RowHeight = 166;
    private const float DelayToScroll = 0.2f; // seconds
    private const float ScrollTime = 0.35f;

    private readonly Dictionary<int, (SkinItemView View, SkinShopData Row)> _skinItemViewDict = [];
    private IReadOnlyList<SkinShopData> _rows = [];
    private Func<SkinShopData, SkinShopItem> _getItem = null!; // by Init
    private int _selectSkinID;
    private Tween? _scroll;

    /// <summary>Set by the template.</summary>
    public LongList List { get; init; } = null!;

    /// <param name="rows">In their order.</param>
    /// <param name="getItem">How a skin stands with the player at the moment.</param>
    /// <param name="onClickSelect">One was pressed.</param>
    public void Init(IReadOnlyList<SkinShopData> rows, Func<SkinShopData, SkinShopItem> getItem, Action<int> onClickSelect)
    {
        (_rows, _getItem) = (rows, getItem);
        List.ShowCells<SkinItemView>(rows.Count, PATH_ROW, RowHeight, (view, i) =>
        {
            var row = rows[i];
            var item = getItem(row);
            view.Init(item, () => onClickSelect(row.skin_id));
            view.Refresh(item, row.skin_id == _selectSkinID);
            _skinItemViewDict.TryAdd(row.skin_id, (view, row));
        });
    }

    /// <summary>Shows how all skins stand by now.</summary>
    /// <param name="selectSkinID">The one that the player looks at.</param>
    public void Refresh(int selectSkinID)
    {
        _selectSkinID = selectSkinID;
        foreach (var (view, row) in _skinItemViewDict.Values) view.Refresh(_getItem(row), row.skin_id == selectSkinID);
    }

    /// <summary>Brings a skin to the middle, as far as the list goes; one of another grade does nothing.</summary>
    public void Scroll(int skinID, Curve curve)
    {
        int index = _rows.ToList().FindIndex(row => row.skin_id == skinID);
        if (index < 0) return;
        _scroll?.Stop();
        _scroll = Tween.After(DelayToScroll, () => _scroll = List.ScrollTo(index, ScrollTime)?.Ease(curve)).TiedTo(this);
    }
}
