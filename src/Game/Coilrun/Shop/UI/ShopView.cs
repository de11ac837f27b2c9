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

    private static readonly GroupPlan[] Groups =
    [
        new(EPackageGroup.Coin, "Shop/GroupView/CoinPackGroupView", [EShopCategory.Coin], [EShopScrollType.Coin]),
        new(EPackageGroup.Gem, "Shop/GroupView/GemPackGroupView", [EShopCategory.Gem], [EShopScrollType.Gem]),
    ];

    private readonly Dictionary<EPackageGroup, IShopPackGroup> _packageGroupViews = [];

    // In the order in which they were made: of two that are equally near, the first counts.
    private readonly List<(EShopScrollType Type, RectTransform Place)> _scrollInfos = [];

    private ShopViewContext? _context;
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
        if (!_isCreated) CreateGroups(context, scrollType);
        foreach (var group in _packageGroupViews.Values) group.OnShow();
        NavigationBar.RefreshNavigationButton(hasBoosts: false, isOpen: false);
        RefreshNavigationRedDot();
        Place.Order = isPopup ? PopupOrder : null;
        BTN_Popup_Close.SceneObject.SetActive(isPopup);
        CurrencyHUDManager.Instance.Apply(
            isPopup ? EHUDState.Show_Shortcut_Off_Setting_Off : EHUDState.Show_Shortcut_On_Setting_Off, nameof(ShopView));
        FadeIn(() => Scroll(scrollType));
        RTF_ScrollContainer.Rebuild();
    }

    public void Hide()
    {
        if (!IsActive) return;
        SceneObject.SetActive(false);
        _scroll?.Stop();
        IsActive = false;
        CurrencyHUDManager.Instance.Revert(nameof(ShopView));
        var onHide = _onHide;
        _onHide = null;
        onHide?.Invoke();
    }

    /// <summary>Goes to a section. While the page is on its way, nothing else is heard.</summary>
    public void Scroll(EShopScrollType scrollType)
    {
        if (_scroll is { IsOver: false }) return;
        if (scrollType == EShopScrollType.Package && Find(EShopScrollType.Event) is { IsActiveAndEnabled: true })
            scrollType = EShopScrollType.Event;
        if (Find(scrollType) is not { } section) return;
        float end = ShopScrollRules.ToSection(TopOf(section), Content.Size.Y, SR_Content.Place.Size.Y);
        SR_Content.Halt();
        _scroll = SR_Content.ScrollTo(end, ScrollTime).Ease(ScrollCurve);
    }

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
        _isCreated = true;
        foreach (var plan in Groups) Create(plan, context);
        NavigationBar.AddListener(Scroll);
        NavigationBar.RefreshNavigationBar(scrollType);
    }

    private void Create(GroupPlan plan, ShopViewContext context)
    {
        if (ObjectUtil.OpenView<PackGroupView>(plan.Path, RTF_ScrollContainer) is not { } group) return;
        if (group is GemPackGroupView gems) gems.DailyOffer.Init(context.GetDailyGem, context.TakeDailyGem, RefreshNavigationRedDot);
        group.Init(
            [.. plan.Categories.SelectMany(context.GetIapPackages)],
            context.Iap with { RefreshNavigationRedDot = RefreshNavigationRedDot });
        _packageGroupViews.Add(plan.Group, group);
        foreach (var target in plan.Targets) _scrollInfos.Add((target, (RectTransform)group.Transform));
    }

    private void RefreshNavigationRedDot()
    {
        foreach (var (key, group) in _packageGroupViews) NavigationBar.RefreshNavigationRedDot(key, group.HasNewPackage());
    }

    private void FadeIn(Action onDone)
    {
        var group = Get<CanvasGroup>()!;
        group.StopTweens();
        (group.Alpha, group.IsInteractable) = (0, false);
        group.FadeTo(1, FadeTime).OnDone(() =>
        {
            group.IsInteractable = true;
            onDone();
        });
    }

    private void RefreshCategoryButton(float position)
    {
        var (nearest, least) = (EShopScrollType.Unknown, float.MaxValue);
        foreach (var (type, section) in _scrollInfos)
        {
            if (!section.IsActiveAndEnabled) continue;
            float distance = ShopScrollRules.DistanceTo(
                position, TopOf(section), section.Size.Y, Content.Size.Y, SR_Content.Place.Size.Y);
            if (distance < least) (nearest, least) = (type, distance);
        }

        NavigationBar.RefreshNavigationBar(nearest);
    }

    private RectTransform? Find(EShopScrollType type) => _scrollInfos.Find(info => info.Type == type).Place;

    // From the top of the page.
    private float TopOf(RectTransform section)
    {
        var top = section.ToScreen(new System.Numerics.Vector2(0, section.Rect.Top));
        return Content.Rect.Top - Content.ToLocal(top).Y;
    }

    private sealed record GroupPlan(EPackageGroup Group, string Path, EShopCategory[] Categories, EShopScrollType[] Targets);
}
