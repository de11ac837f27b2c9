/*
 * Draws the skin shop and passes presses on through the callbacks of a SkinShopViewContext, so
 * Init has to come before whatever reads that context. RefreshMenu opens a grade's tab, and
 * OpenList makes its list on first use and keeps it in a dictionary. SelectSkin fills the upper
 * part for one skin and remembers it in _shown, which later price updates and newly made lists
 * read. A press changes no ownership here; what the player has, wears or can pay is asked of the
 * context.
 */
using System.Globalization;
using System.Numerics;
using Coilrun.CustomShop;
using Coilrun.Preview;
using Coilrun.Util;
using Engine;
using Engine.Content;
using Engine.Motion;
using Engine.UI;
using Ostrel.Statics;
using Ostrel.UI;
using Ostrel.Util;

namespace Coilrun.SkinShop;

/// <summary>The skins of the game by grade, above them the chosen one as it swims, and the button that makes it the player's.</summary>
public sealed class SkinShopView : SkinShopView_Base, ICustomMenuHolder
{
    private const string PATH_SKIN_ITEM_LIST = "SkinShop/SkinItemList";
    private const string PATH_SKIN_PREVIEW = "Preview/SkinPreview_SkinShop";

    private const float ClubHeight = 132;

    /// <summary>
    /// Holds only the lists of tabs opened so far. A list that couldn't be made isn't stored, so
    /// the next visit to its tab tries again.
    /// </summary>
    private readonly Dictionary<ESkinGrade, SkinItemList> _scrollContentsDict = [];
    private SkinShopViewContext _context = null!; // by Init
    private SkinPreview_SkinShop? _skinPreview;
    /// <summary>
    /// Null until the first SelectSkin. Till then RefreshCurrencyUI does nothing and a new list
    /// isn't told of a chosen skin.
    /// </summary>
    private SkinShopItem? _shown;

    /// <summary>One for each grade. Set by the template like what follows.</summary>
    public Segments Tabs { get; init; } = null!;

    /// <summary>Wears the colours of the open tab's grade.</summary>
    public Box TabBody { get; init; } = null!;

    public Curve ScrollCurve { get; init; } = null!;

    /// <summary>Behind the name of the skin's grade.</summary>
    public Box GradeLabel { get; init; } = null!;

    public PriceButton Price { get; init; } = null!;

    public void Init(SkinShopViewContext context) => _context = context;

    public void Show(RectTransform menuRTF, int? identifier)
    {
        ((RectTransform)Transform).SetFullStretch();
        SceneObject.SetActive(true);
        menuRTF.SetParent(RTF_Menu, keepWorldPlace: false);
        menuRTF.SetFullStretch();
        PTC_Select.Restart();
        PTC_Equip.Stop();
        // Without a skin the tabs stay as they were, and no list is made here. With one, its tab
        // is opened and scrolled to it, but the skin isn't selected; that takes a call of
        // SelectSkin.
        if (identifier is not { } skinID) return;
        // If no tab has the skin, FirstOrDefault gives an empty pair whose key is the enum's zero
        // value. Tabs count from grade 1, so a zero would choose tab -1; Unknown therefore becomes
        // Common.
        var grade = _context.DataDict.FirstOrDefault(tab => tab.Value.Exists(row => row.skin_id == skinID)).Key;
        if (grade == ESkinGrade.Unknown) grade = ESkinGrade.Common;
        RefreshMenu(grade);
        OpenList(grade)?.Scroll(skinID, ScrollCurve);
    }

    public void Hide() => SceneObject.SetActive(false);

    /// <summary>Call it when other skins are on offer than before.</summary>
    public void ClearLists()
    {
        // A list gets its rows only once, when OpenList makes it, so new offers need new lists.
        // The dictionary must be emptied too, or OpenList would return destroyed ones. Nothing is
        // listed again until RefreshMenu runs.
        foreach (var list in _scrollContentsDict.Values) ObjectUtil.SafeDestroy(list);
        _scrollContentsDict.Clear();
    }

    /// <summary>Shows the skins of a grade.</summary>
    public void RefreshMenu(ESkinGrade targetGrade)
    {
        var theme = Host.Content.Theme;
        string paint = targetGrade.ToString().ToLowerInvariant();
        TabBody.Surface = theme.Find<SurfaceStyle>($"segment-{paint}");
        Tabs.ChosenText = theme.Find<TextStyle>($"text-{paint}")!;
        // Grades start at 1 and tabs at 0, so grade 3 is tab 2. OnButtonEvent and RefreshRedDots
        // add the 1 back, which ties the order of buttons and dots to the values of ESkinGrade.
        Tabs.Choose((int)targetGrade - 1);
        bool isVip = targetGrade == ESkinGrade.VIP;
        GO_VIP.SetActive(isVip);
        BTN_BuyVIPPack.IsInteractable = !_context.IsVip();
        if (_context.IsVip()) LBL_BuyVIPPack.Value = "VIP";
        else LBL_BuyVIPPack.Locale = LocaleKey.VIP_SKIN_SHOP_BUY;
        // Outside the VIP tab exactly one of the two video buttons shows, depending on whether the
        // day has a limit. The VIP tab shows neither.
        BTN_RVJam.SceneObject.SetActive(!isVip && _context.HasLimitedGemVideos());
        BTN_RVJamInfinite.SceneObject.SetActive(!isVip && !_context.HasLimitedGemVideos());
        // Has to come before the loop, which switches on only lists that are already in the
        // dictionary.
        OpenList(targetGrade);
        foreach (var (grade, list) in _scrollContentsDict)
        {
            if (grade != targetGrade) TemporaryViewHelper.FadeImageOf(list);
            list.SceneObject.SetActive(grade == targetGrade);
        }
    }

    /// <summary>Lets a skin swim above the others, with the way to get it.</summary>
    public void SelectSkin(SkinShopData row)
    {
        // Set before the button is refreshed, because RefreshCurrencyUI reads the field and would
        // otherwise show the price of the skin chosen before.
        _shown = _context.GetItem(row);
        ShowPreview(_shown);
        // Hidden lists are told as well, since RefreshMenu only switches them on again without
        // refreshing them.
        foreach (var list in _scrollContentsDict.Values) list.Refresh(row.skin_id);
        RefreshEquipPurchaseButton(_shown);
        RefreshSkinInfo(_shown);
    }

    /// <summary>The player has more or fewer coins or gems. Only a price follows that.</summary>
    public void RefreshCurrencyUI()
    {
        if (_shown is not { IsOnSale: true } item) return;
        // A skin paid for with videos shows progress instead of a sum: 2 watched of 5 reads 2/5,
        // with the 2 tinted.
        string price = item.Row.CurrencyType == ECurrencyType.RV
            ? $"<color=#FFB8AF>{item.VideosWatched}</color>/{item.Row.price_value}"
            : item.Price;
        Price.Show(item.Row.CurrencyType, price, item.IsTooDear(_context.GetBalance));
    }

    /// <summary>Marks what the player got and hasn't looked at.</summary>
    public void RefreshRedDots()
    {
        foreach (var (i, dot) in LIST_GO_RedDot.Index())
        {
            // The first dot has index 0 and stands for grade 1. A grade without offers gives null,
            // which the comparison with true turns into no dot.
            bool hasNews = _context.DataDict.GetValueOrDefault((ESkinGrade)(i + 1))?.Exists(row => _context.GetItem(row).IsNew) == true;
            dot.SetActive(hasNews);
        }
    }

    /// <param name="gemCount">For each video.</param>
    /// <param name="rvWatchCount">Videos of today.</param>
    /// <param name="rvMaxcount">As many as a day allows.</param>
    public void RefreshRVButton(int gemCount, int rvWatchCount, int rvMaxcount)
    {
        // Stops at zero if more were watched than the day allows: 12 of 10 gives 0, not -2. At
        // zero only the look changes here; a press still reaches GetGem.
        int left = Math.Max(0, rvMaxcount - rvWatchCount);
        BTN_RVJam.Style = Host.Content.Theme.Find<ButtonStyle>(left > 0 ? "video-tiny-raised" : "off-tiny-raised");
        GO_RVHighligter.SetActive(left > 0);
        LBL_RVWatchValue.Value = LBL_InfiniteRVWatchValue.Value = $"+{gemCount}";
        LBL_RVWatchCount.Value = $"({left}/{rvMaxcount})";
    }

    public void ShowSelectFX() => PTC_Select.Restart();

    public void ShowEquipFX()
    {
        PTC_Equip.Restart();
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.CustomShop_Equip_Skin);
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (button == BTN_RVJam) _context.GetGem(BTN_RVJam.Transform.Position);
        else if (button == BTN_RVJamInfinite) _context.GetGemInfinite(BTN_RVJam.Transform.Position);
        else if (button == BTN_Equip) _context.OnClickEquip();
        else if (button == BTN_BuyVIPPack) _context.OnClickVIP();
        else if (button == BTN_Purchase || button == BTN_Locked) _context.OnClickPurchase();
        else if (LIST_BTN_Grade.IndexOf(button) is >= 0 and var tab) RefreshMenu((ESkinGrade)(tab + 1));
    }

    // Made when its tab is first opened.
    private SkinItemList? OpenList(ESkinGrade grade)
    {
        if (_scrollContentsDict.TryGetValue(grade, out var list)) return list;
        if (ObjectUtil.OpenView<SkinItemList>(PATH_SKIN_ITEM_LIST, RTF_Content) is not { } made) return null;
        var place = (RectTransform)made.Transform;
        place.SetFullStretch();
        // The way into the club stands above its skins.
        if (grade == ESkinGrade.VIP) place.OffsetMax = new Vector2(0, -ClubHeight);
        // A grade without offers gets an empty list. A press on a skin is only reported to the
        // context; the upper part changes when SelectSkin is called.
        made.Init(_context.DataDict.GetValueOrDefault(grade) ?? [], _context.GetItem, skinID =>
        {
            _context.OnClickSelect(skinID);
            ShowSelectFX();
        });
        // A list made after the selection missed the round in SelectSkin, so it catches up here.
        if (_shown is not null) made.Refresh(_shown.Row.skin_id);
        return _scrollContentsDict[grade] = made;
    }

    private void ShowPreview(SkinShopItem item)
    {
        // The preview is opened at the first selection and again if it has gone. Its texture is
        // new each time, so both pictures have to be bound again with it.
        if (_skinPreview.IsGone())
        {
            _skinPreview = ObjectUtil.OpenView<SkinPreview_SkinShop>(PATH_SKIN_PREVIEW, Transform);
            // Its own picture, dark and a little aside, is its shadow.
            RIMG_SkinPreview.Texture = RIMG_Shadow.Texture = _skinPreview?.RT;
        }

        _skinPreview?.RefreshSkin(item.Skin);
    }

    private void RefreshEquipPurchaseButton(SkinShopItem item)
    {
        BTN_Purchase.SceneObject.SetActive(item.IsOnSale);
        BTN_Locked.SceneObject.SetActive(!item.IsOwned && !item.IsOnSale);
        BTN_Equip.SceneObject.SetActive(item.IsOwned && !item.IsWorn);
        GO_AlreadyEquip.SetActive(item.IsWorn);
        RefreshCurrencyUI();
        // Reads the state set just above: the way is filled in only for a skin that is neither
        // owned nor on sale.
        if (BTN_Locked.SceneObject.ActiveSelf) ShowWay(item);
        foreach (Component shown in new Component[] { BTN_Purchase, BTN_Locked, BTN_Equip, GO_AlreadyEquip.Transform })
            if (shown.SceneObject.ActiveSelf) CustomShopUtil.Pop(shown);
    }

    private void ShowWay(SkinShopItem item)
    {
        // These two ways get the lock and the quiet style, the others the inviting one. The button
        // can be pressed either way and calls OnClickPurchase like the purchase button.
        bool isShut = item.Way is ESkinUnlockType.Shadow_unlock or ESkinUnlockType.MonthlyVIPSubscribe_Unlock;
        IMG_Lock.SceneObject.SetActive(isShut);
        BTN_Locked.Style = Host.Content.Theme.Find<ButtonStyle>(isShut ? "quiet-raised" : "go-raised");
        // With 3 plays left the label is 3 and the word for play. An unknown number of plays, or a
        // way not listed, leaves it empty.
        LBL_Locked.Value = item.Way switch
        {
            ESkinUnlockType.Shadow_unlock => item.PlaysLeft is { } plays ? $"{plays} {LocaleKey.PLAY.Locale()}" : "",
            ESkinUnlockType.Event_Unlock => LocaleKey.SKINSHOP_GET_TYPE_EVENT.Locale(),
            ESkinUnlockType.MonthlyVIPSubscribe_Unlock => "VIP",
            ESkinUnlockType.Purchase_Unlock => LocaleKey.SKINSHOP_GET_TYPE_PKG_BT.Locale(),
            _ => "",
        };
    }

    private void RefreshSkinInfo(SkinShopItem item)
    {
        // The skin's own grade goes first, and the row's stands in when there is no skin item.
        // Tabs follow the row.
        var grade = item.Skin?.Grade ?? item.Row.ESkinGrade;
        string paint = grade.ToString().ToLowerInvariant();
        GradeLabel.Surface = Host.Content.Theme.Find<SurfaceStyle>($"chip-{paint}");
        LBL_Grade.Style = Host.Content.Theme.Find<TextStyle>($"small-{paint}");
        CustomShopUtil.ShowGrade(LBL_Grade, grade);
        LBL_SelectSkinName.Locale = item.Skin?.Name;
        var ability = SkinAbilityData.GetData(item.Row.skin_id);
        CLS_AbilityElement.GO_Self.SetActive(ability is not null);
        if (ability is null) return;
        CLS_AbilityElement.IMG_AbilityIcon.Picture = CustomShopUtil.GetAbilityIcon(ability.Type);
        CLS_AbilityElement.LBL_AbilityName.Locale = CustomShopUtil.GetAbilityName(ability.Type);
        // The invariant culture keeps a decimal point in every language, so 1.5 reads + 1.5 and
        // never + 1,5.
        CLS_AbilityElement.LBL_AbilityAmount.Value = string.Create(CultureInfo.InvariantCulture, $"+ {ability.Value}");
    }
}
