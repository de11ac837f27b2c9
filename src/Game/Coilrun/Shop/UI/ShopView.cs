/*
 * Runs the long shop page, from building its sections to scrolling between them and closing it.
 * Init only keeps the context; the first Show opens the sections and notes in _scrollInfos where
 * each scroll target lies, and later shows just refresh them. Scroll turns a target into a
 * position through ShopScrollRules, while the page's own Scrolled event runs the other way and
 * tells the bar which section is nearest. Hide undoes what Show set up and calls back whoever
 * opened the shop.
 */
using System.Numerics;
using Coilrun.CurrencyHUD;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Shop.UI;

/// <summary>The big shop: one long page of packs, with a bar that leads to its sections.</summary>
public sealed class ShopView : ShopView_Base
{
    private const float FadeTime = 0.2f; // seconds
    private const float ScrollTime = 0.35f;

    // Over all that may lead here, and below the counters.
    private const int PopupOrder = 80;

    private const string PATH_ITEM_PACK_GROUP_VIEW = "Shop/GroupView/ItemPackGroupView";

    /// <summary>
    /// Opened in this order. The categories fill a group with packs, and the targets are the scroll
    /// types that lead to it, so VIP and Package both end at the skin group.
    /// </summary>
    private static readonly GroupPlan[] Groups =
    [
        new(EPackageGroup.Event, "Shop/GroupView/EventPackGroupView", [EShopCategory.Event], [EShopScrollType.Event]),
        new(
            EPackageGroup.Skin, "Shop/GroupView/SkinPackGroupView", [EShopCategory.VIP, EShopCategory.Skin],
            [EShopScrollType.VIP, EShopScrollType.Package]),
        new(EPackageGroup.NoAds, "Shop/GroupView/NoAdsPackGroupView", [EShopCategory.NoAds], [EShopScrollType.NoAds]),
        new(EPackageGroup.Coin, "Shop/GroupView/CoinPackGroupView", [EShopCategory.Coin], [EShopScrollType.Coin]),
        new(EPackageGroup.Gem, "Shop/GroupView/GemPackGroupView", [EShopCategory.Gem], [EShopScrollType.Gem]),
    ];

    /// <summary>
    /// Holds only groups whose view was opened, so the event group is missing when it had no packs
    /// at the first show.
    /// </summary>
    private readonly Dictionary<EPackageGroup, IShopPackGroup> _packageGroupViews = [];

    // In the order in which they were made: of two that are equally near, the first counts.
    private readonly List<(EShopScrollType Type, RectTransform Place)> _scrollInfos = [];

    private ShopViewContext? _context;
    private ItemPackGroupView? _itemGroupView;
    private Action? _onHide;
    private Tween? _scroll;
    private bool _isCreated;

    /// <summary>Set by the template like the setting below.</summary>
    public ShopNavigationBar NavigationBar { get; init; } = null!;

    public Curve ScrollCurve { get; init; } = null!;

    /// <summary>True between <see cref="Show"/> and <see cref="Hide"/>.</summary>
    public bool IsActive { get; private set; }

    private RectTransform Content => SR_Content.Content!;

    /// <summary>Once, when it is made.</summary>
    public void Init(ShopViewContext context)
    {
        // To be called before Show, which does nothing without a context. A second call would
        // subscribe to Scrolled twice.
        _context = context;
        SR_Content.Scrolled += RefreshCategoryButton;
    }

    /// <param name="scrollType">Where the page begins.</param>
    /// <param name="isPopup">Over another screen, and not as a tab of the lobby.</param>
    /// <param name="onHide">Called by the next <see cref="Hide"/>.</param>
    public void Show(EShopScrollType scrollType, bool isPopup, Action onHide)
    {
        if (_context is not { } context) return;
        (IsActive, _onHide) = (true, onHide);
        SceneObject.SetActive(true);
        // The lists of packs are asked for only here, so they stay as they were at the first show.
        if (!_isCreated) CreateGroups(context, scrollType);
        RefreshPacks();
        _itemGroupView?.OnShow();
        NavigationBar.RefreshNavigationButton(context.HasBoosts(), context.AreBoostsOpen());
        RefreshNavigationRedDot();
        Place.Order = isPopup ? PopupOrder : null;
        GO_Popup_Gradient.SetActive(isPopup);
        BTN_Popup_Close.SceneObject.SetActive(isPopup);
        // Applied under the name that Hide uses to revert it; the two must stay the same.
        CurrencyHUDManager.Instance.Apply(
            isPopup ? EHUDState.Show_Shortcut_Off_Setting_Off : EHUDState.Show_Shortcut_On_Setting_Off, nameof(ShopView));
        // A tab begins at full alpha, so nothing is seen to fade, but input still waits for
        // FadeTime.
        FadeIn(from: isPopup ? 0 : 1);
        // Scroll reads the sizes and places of the sections, so the layout has to be up to date
        // first.
        Place.Rebuild();
        // It opens there, without the way to it.
        Scroll(scrollType);
        _scroll?.Finish();
    }

    public void Hide()
    {
        if (!IsActive) return;
        SceneObject.SetActive(false);
        _scroll?.Stop();
        IsActive = false;
        CurrencyHUDManager.Instance.Revert(nameof(ShopView));
        // Cleared before the call, so that a callback which shows the shop again doesn't lose the
        // new one.
        var onHide = _onHide;
        _onHide = null;
        onHide?.Invoke();
    }

    /// <summary>Goes to a section. While the page is on its way, nothing else is heard.</summary>
    public void Scroll(EShopScrollType scrollType)
    {
        if (_scroll is { IsOver: false }) return;
        // The bar has one button for events, skins and no-ads packs, and it leads to the events as
        // long as that section is there.
        if (scrollType == EShopScrollType.Package && Find(EShopScrollType.Event) is { IsActiveAndEnabled: true })
            scrollType = EShopScrollType.Event;
        if (Find(scrollType) is not { IsActiveAndEnabled: true } section)
        {
            // One that isn't open yet has no place on the page, and the bar tells where that stands.
            RefreshCategoryButton(SR_Content.Position);
            return;
        }

        var (page, view) = (Content.Size.Y, SR_Content.Place.Size.Y);
        SR_Content.Halt();
        if (scrollType is EShopScrollType.BoostItem_Magnet or EShopScrollType.BoostItem_Speed or EShopScrollType.BoostItem_Level)
        {
            _itemGroupView?.HideButtonFX();
            // With a page of 3000, a view of 1000 and a middle at 1400, this gives 1 - (1400 -
            // 400) / 2000 = 0.5. The effect waits until the page has arrived.
            ScrollTo(ShopScrollRules.ToMiddle(TopOf(section) + (section.Size.Y / 2), page, view))
                .OnDone(() => _itemGroupView?.ShowFX(scrollType));
        }
        else
        {
            ScrollTo(ShopScrollRules.ToSection(TopOf(section), page, view));
        }
    }

    /// <summary>Shows what the player has by now.</summary>
    public void RefreshPacks()
    {
        foreach (var group in _packageGroupViews.Values) group.OnShow();
    }

    /// <summary>
    /// Any stops at the first group that has the pack, and that group brings it into view itself.
    /// The long page doesn't move.
    /// </summary>
    public void PageByPackage(EProductName product) => _ = _packageGroupViews.Values.Any(group => group.TryFocusByProduct(product));

    public void PageBySkin(int skinID) => _ = _packageGroupViews.Values.Any(group => group.TryFocusBySkin(skinID));

    public void PageByFeedSkin(int feedSkinID) => _ = _packageGroupViews.Values.Any(group => group.TryFocusByFeedSkin(feedSkinID));

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (button == BTN_Popup_Close) Hide();
    }

    private RectTransform Place => (RectTransform)Transform;

    private void CreateGroups(ShopViewContext context, EShopScrollType scrollType)
    {
        // Set before the work, so a view that fails to open isn't tried again at the next show.
        _isCreated = true;
        foreach (var plan in Groups) Create(plan, context);
        CreateItemGroup(context);
        NavigationBar.AddListener(Scroll);
        NavigationBar.RefreshNavigationBar(scrollType);
    }

    private void Create(GroupPlan plan, ShopViewContext context)
    {
        // VIP is asked about only here; a player who becomes one later keeps the packs that were
        // made.
        var packages = plan.Categories.Where(category => category != EShopCategory.VIP || !context.IsVip())
            .SelectMany(context.GetIapPackages).ToList();
        if (packages.Count == 0 && plan.Group == EPackageGroup.Event)
        {
            Host.Log.Warning($"활성화 중인 이벤트 패키지가 없습니다. {EShopCategory.Event}");
            return;
        }

        if (ObjectUtil.OpenView<PackGroupView>(plan.Path, RTF_ScrollContainer) is not { } group) return;
        if (group is GemPackGroupView gems) gems.DailyOffer.Init(context.GetDailyGem, context.TakeDailyGem, RefreshNavigationRedDot);
        // A copy of the context whose packs refresh this bar's red dots after a press on their
        // button.
        group.Init(packages, context.Iap with { RefreshNavigationRedDot = RefreshNavigationRedDot });
        _packageGroupViews.Add(plan.Group, group);
        // Targets of one group share its place and are always equally near, so for the skin group
        // VIP, the first, is reported.
        foreach (var target in plan.Targets) _scrollInfos.Add((target, (RectTransform)group.Transform));
    }

    private void CreateItemGroup(ShopViewContext context)
    {
        _itemGroupView = ObjectUtil.OpenView<ItemPackGroupView>(PATH_ITEM_PACK_GROUP_VIEW, RTF_ScrollContainer);
        if (_itemGroupView is null) return;
        _itemGroupView.Init(context);
        // The whole group comes before its parts, which lets Scroll reach either.
        _scrollInfos.Add((EShopScrollType.BoostItem, (RectTransform)_itemGroupView.Transform));
        foreach (var group in _itemGroupView.SubGroups) _scrollInfos.Add((group.ScrollType, (RectTransform)group.Transform));
    }

    /// <summary>
    /// Kept in _scroll, through which Scroll turns down further requests, Show finishes the way and
    /// Hide stops it.
    /// </summary>
    private Tween ScrollTo(float end) => _scroll = SR_Content.ScrollTo(end, ScrollTime).Ease(ScrollCurve);

    private void RefreshNavigationRedDot()
    {
        foreach (var (key, group) in _packageGroupViews) NavigationBar.RefreshNavigationRedDot(key, group.HasNewPackage());
    }

    // The lobby fades its tabs by itself, and only the time passes.
    private void FadeIn(float from)
    {
        // An earlier fade must not go on beside the new one.
        var group = Get<CanvasGroup>()!;
        group.StopTweens();
        (group.Alpha, group.IsInteractable) = (from, false);
        group.FadeTo(1, FadeTime).OnDone(() => group.IsInteractable = true);
    }

    private void RefreshCategoryButton(float position)
    {
        var (nearest, least) = (EShopScrollType.Unknown, float.MaxValue);
        foreach (var (type, section) in _scrollInfos)
        {
            // A hidden section can't be the one in view. If none is left, Unknown goes to the bar.
            if (!section.IsActiveAndEnabled) continue;
            // With a page of 3000, a view of 1000 and a section of 500 at 1000, the target is 1 -
            // (1000 + 290 - 500) / 2000 = 0.605; at position 0.6 the distance is 0.005.
            float distance = ShopScrollRules.DistanceTo(
                position, TopOf(section), section.Size.Y, Content.Size.Y, SR_Content.Place.Size.Y);
            if (distance < least) (nearest, least) = (type, distance);
        }

        // Each kind of boost is a part of theirs.
        bool isBoost = _itemGroupView?.SubGroups.Any(group => group.ScrollType == nearest) == true;
        NavigationBar.RefreshNavigationBar(isBoost ? EShopScrollType.BoostItem : nearest);
    }

    /// <summary>
    /// For a type that isn't listed, Find gives the default tuple, whose Place is null.
    /// </summary>
    private RectTransform? Find(EShopScrollType type) => _scrollInfos.Find(info => info.Type == type).Place;

    // From the top of the page.
    private float TopOf(RectTransform section)
    {
        // Goes by way of the screen, as the kinds of boosts lie inside their group and not
        // directly on the page. Y grows upwards, so the difference grows towards the page's end.
        var top = section.ToScreen(new Vector2(0, section.Rect.Top));
        return Content.Rect.Top - Content.ToLocal(top).Y;
    }

    private sealed record GroupPlan(EPackageGroup Group, string Path, EShopCategory[] Categories, EShopScrollType[] Targets);
}
