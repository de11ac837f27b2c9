/*
 * Opens the skin shop over the real skin rows, with made-up ownership and balance, and puts the
 * custom menu beside it. The view gets its context first, then is shown with the menu's transform
 * and the chosen skin.
 */
using Coilrun.CustomShop;
using Coilrun.Feed;
using Coilrun.Skin;
using Coilrun.SkinShop;
using Ostrel.Statics;
using Ostrel.Util;

namespace Samples.Coilrun.SkinShop;

internal sealed class SkinShopViewSample() : Sample<SkinShopView>("SkinShop/SkinShopView")
{
    /// <summary>
    /// Derives the state from the row's order: 1 is owned and worn, 2 is owned and new, 3 and above
    /// are not owned.
    /// </summary>
    public static SkinShopItem Describe(SkinShopData row) => new(SkinManager.Instance.GetSkinItem(row.skin_id), row)
    {
        IsOwned = row.order < 3,
        IsWorn = row.order == 1,
        IsNew = row.order == 2,
        PlaysLeft = 12,
        VideosWatched = 1,
    };

    protected override void Fill(SkinShopView view)
    {
        SkinManager.Instance.Init();
        FeedManager.Instance.Init();
        var rows = DataBase.GetValues<SkinShopData>(DataBase.TYPE_BY.ID);
        // Rows become one tab per grade, each sorted by order.
        view.Init(new SkinShopViewContext
        {
            DataDict = rows.GroupBy(static row => row.ESkinGrade).ToDictionary(static tab => tab.Key, static tab => tab.OrderBy(static row => row.order).ToList()),
            GetItem = Describe,
            GetBalance = static _ => 5000,
            IsVip = static () => false,
            HasLimitedGemVideos = static () => true,
            OnClickSelect = static _ => { },
            OnClickPurchase = static () => { },
            OnClickEquip = static () => { },
            OnClickVIP = static () => { },
            GetGem = static _ => { },
            GetGemInfinite = static _ => { },
        });
        var menu = ObjectUtil.OpenView<CustomMenuGroup>("CustomShop/CustomMenuGroup")!;
        menu.Init(new HashSet<ECustomType> { ECustomType.Skin }, static _ => { }, static _ => false, static _ => 0);
        // An order above 4 picks a skin that Describe leaves unowned. First throws if no Rare row
        // goes that far.
        var shown = rows.First(static row => row is { ESkinGrade: ESkinGrade.Rare, order: > 4 });
        view.Show(menu.RTF, shown.skin_id);
        menu.FocusButton(ECustomType.Skin);
        view.SelectSkin(shown);
        view.RefreshRVButton(5, 0, 5);
    }
}
