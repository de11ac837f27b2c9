using System.Collections;
using System.Globalization;
using Coilrun.CustomShop;
using Coilrun.Preview;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.Statics;
using Ostrel.UI;
using Ostrel.Util;

namespace Coilrun.FeedShop;

/// <summary>All looks of feed: the selected one large on its plate, the others below.</summary>
public sealed class FeedShopView : FeedShopView_Base, ICustomMenuHolder, IAutoPlayable
{
    private const string PATH_ITEM_VIEW = "FeedShop/FeedItemView";
    private const string PATH_PREVIEW = "Preview/FeedPreview";
    private const float ScrollDelay = 0.2f; // seconds
    private const float ScrollTime = 0.35f;
    private const float GuideDim = 0.75f;

    private readonly Dictionary<int, FeedItemView> _itemViewDict = [];
    private FeedShopViewContext? _context;
    private FeedPreview? _feedPreview;

    // The look whose price stands on the main button.
    private FeedShopData? _priced;
    private bool _isGuide;

    /// <summary>Set by the template like the settings below.</summary>
    public PriceButton PurchaseButton { get; init; } = null!;

    public Curve ScrollCurve { get; init; } = null!;

    Button IAutoPlayable.NextButton => BTN_Equip;

    /// <summary>Once, when it is made.</summary>
    public void Init(FeedShopViewContext context)
    {
        _context = context;
        TMP_GemRV.Value = $"+{context.GemReward}";
        foreach (var row in context.DataDict.Values.Order())
        {
            if (context.GetFeedItem(row.feed_id) is not { } look)
            {
                Host.Log.Error($"{row.feed_id}에 대한 FeedItem이 없습니다.");
                continue;
            }

            if (ObjectUtil.OpenView<FeedItemView>(PATH_ITEM_VIEW, GLG_Items.Transform) is not { } tile) return;
            tile.Init(row, look, () =>
            {
                context.OnClickSelect(row.feed_id);
                PTC_Select.Restart();
            });
            _itemViewDict.Add(row.feed_id, tile);
        }
    }

    /// <param name="menuRTF">The menu that leads to the other shop: it moves in here.</param>
    /// <param name="identifier">The id of the look to which the list scrolls.</param>
    public void Show(RectTransform menuRTF, int? identifier)
    {
        ((RectTransform)Transform).SetFullStretch();
        SceneObject.SetActive(true);
        menuRTF.SetParent(RTF_Menu, keepWorldPlace: false);
        menuRTF.SetFullStretch();
        PTC_Select.Restart();
        PTC_Equip.Stop();
        if (identifier is { } feedID) Scroll(feedID, null);
    }

    public void Hide()
    {
        if (_isGuide) EndGuide();
        SceneObject.SetActive(false);
    }

    /// <summary>Shows a look large, and of all looks how the player stands to them.</summary>
    public void SelectFeed(IReadOnlySet<int> purchasedIDSet, int selectFeedID, int equipedFeedID)
    {
        if (_context is not { } context) return;
        if (!context.DataDict.TryGetValue(selectFeedID, out var row))
        {
            Host.Log.Error($"{selectFeedID}에 대한 FeedShopData가 없습니다.");
            return;
        }

        RefreshPreview(selectFeedID);
        foreach (var (id, tile) in _itemViewDict)
            tile.Refresh(id == selectFeedID, id == equipedFeedID, purchasedIDSet.Contains(id), context.GetRVCount(id));
        RefreshButtons(row, purchasedIDSet.Contains(selectFeedID), selectFeedID == equipedFeedID);
        TMP_Name.Locale = row.name;
        ShowAbility(context.GetAbilityData(selectFeedID));
    }

    /// <summary>The player has more or fewer coins or gems than before.</summary>
    public void RefreshCurrencyUI()
    {
        if (_context is not { } context || _priced is not { } row) return;
        if (row.UnlockType == ESkinUnlockType.Purchase_Unlock)
        {
            PurchaseButton.Show(ECurrencyType.Unknown, LocaleKey.SKINSHOP_GET_TYPE_PKG_BT.Locale());
            return;
        }

        bool isTooDear = row.CurrencyType is ECurrencyType.Coin or ECurrencyType.Gem
            && !context.IsAffordable(row.CurrencyType, row.price_value);
        PurchaseButton.Show(row.CurrencyType, FeedItemView.GetPriceText(row, context.GetRVCount(row.feed_id)), isTooDear);
    }

    /// <summary>The selected look was chosen for the next matches.</summary>
    public void OnEquip()
    {
        PTC_Equip.Restart();
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.CustomShop_Equip_Food_Skin);
        if (_isGuide) EndGuide();
    }

    public void SetActiveRedDot(int feedID, bool active)
    {
        if (_itemViewDict.TryGetValue(feedID, out var tile)) tile.SetActive_RedDot(active);
    }

    /// <summary>Leads a new visitor to a look that is his, and then to the button that chooses it.</summary>
    public void GuideItemView(int feedID)
    {
        if (!_itemViewDict.TryGetValue(feedID, out var tile))
        {
            Host.Log.Error($"ID: {feedID} 먹이 아이템 뷰가 없습니다.");
            return;
        }

        Scroll(feedID, () =>
        {
            _isGuide = true;
            PointAt(tile.Transform);
            tile.ShowGuide(GuideDim, GuideEquip);
        });
    }

    /// <param name="doneCallback">Called when the list has arrived; not at all once the shop is left.</param>
    public void Scroll(int feedID, Action? doneCallback)
    {
        if (_itemViewDict.TryGetValue(feedID, out var tile)) StartRoutine(Co_Scroll(tile.RTF, doneCallback));
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (button == BTN_Equip) _context?.OnClickEquip();
        else if (button == BTN_Purchase) _context?.OnClickPurchase();
        else if (button == BTN_GemRV) _context?.OnClickGemRV(BTN_GemRV.Transform.Position);
    }

    // Only what a guide asks for.
    bool IAutoPlayable.IsActive() => IsActiveAndEnabled && FocusOverlayHelper.IsTarget(BTN_Equip.SceneObject);

    private void RefreshPreview(int feedID)
    {
        if (_feedPreview.IsGone())
        {
            _feedPreview = ObjectUtil.OpenView<FeedPreview>(PATH_PREVIEW, Transform);
            RIMG_FeedPreview.Texture = _feedPreview?.RT;
        }

        _feedPreview?.RefreshFeed(feedID);
    }

    private void RefreshButtons(FeedShopData row, bool hasFeed, bool isEquipped)
    {
        _priced = hasFeed ? null : row;
        RefreshCurrencyUI();
        BTN_Purchase.SceneObject.SetActive(!hasFeed);
        BTN_Equip.SceneObject.SetActive(hasFeed && !isEquipped);
        GO_AlreadyEquip.SetActive(hasFeed && isEquipped);
        Component shown = !hasFeed ? BTN_Purchase : isEquipped ? GO_AlreadyEquip.Transform : BTN_Equip;
        CustomShopUtil.Pop(shown);
    }

    private void ShowAbility(IAbilityData? ability)
    {
        CLS_AbilityElement.GO_Self.SetActive(ability is not null);
        if (ability is null) return;
        CLS_AbilityElement.IMG_AbilityIcon.Picture = CustomShopUtil.GetAbilityIcon(ability.Type);
        CLS_AbilityElement.TMP_AbilityName.Locale = CustomShopUtil.GetAbilityName(ability.Type);
        CLS_AbilityElement.TMP_AbilityAmount.Value = string.Create(CultureInfo.InvariantCulture, $"+ {ability.Value}");
    }

    private IEnumerator Co_Scroll(RectTransform tile, Action? doneCallback)
    {
        yield return CoroutineUtil.WaitForSeconds(ScrollDelay);
        yield return SR_Content.ScrollTo(SR_Content.PositionOf(tile), ScrollTime).Ease(ScrollCurve);
        doneCallback?.Invoke();
    }

    private void GuideEquip()
    {
        FocusOverlayHelper.Clear();
        // He may have chosen it before he ever came here: nothing is left to be pressed.
        if (!BTN_Equip.IsActiveAndEnabled)
        {
            EndGuide();
            return;
        }

        FocusOverlayHelper.Apply(BTN_Equip.SceneObject, GuideDim);
        PointAt(BTN_Equip.Transform);
    }

    private void PointAt(Transform target)
    {
        RTF_Guide.SetParent(target, keepWorldPlace: false);
        RTF_Guide.SceneObject.SetActive(true);
    }

    private void EndGuide()
    {
        _isGuide = false;
        FocusOverlayHelper.Clear();
        RTF_Guide.SceneObject.SetActive(false);
    }
}
