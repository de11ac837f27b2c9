/*
 * Builds the stall with one panel per shop row, brings it in with an animation, and passes clicks
 * to the callbacks of its context. Init makes the panels and starts Co_Show, which slides them in,
 * scrolls to the dearest one the player can pay for, and only then lets him touch anything. Counts
 * and affordability arrive through RefreshPanel, which reaches only panels that Init has made, so
 * it has to come later and again after each change. Panels keep the order of the rows, which lets
 * an index into the rows serve for the panels too.
 */
using System.Collections;
using System.Numerics;
using Coilrun.GlobalReward;
using Coilrun.Popup;
using Coilrun.Util;
using Engine.Motion;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.Statics;
using Ostrel.UI;
using Ostrel.Util;

namespace Coilrun.SeasonEvent.Christmas;

/// <summary>A stall of the winter market, where baubles are money.</summary>
public sealed class ChristmasShopView : ChristmasShopView_Base, IClosable, IAutoPlayable
{
    private const string PATH_CHRISTMAS_SHOP_PANEL = "SeasonEvent/Christmas/ChristmasShopPanel";
    private const float SLIDE_PADDING = 800;
    private const float SlideTime = 0.15f; // seconds, as the next ones
    /// <summary>
    /// Shorter than SlideTime, so the slides overlap: each panel starts while the one before it is
    /// still moving.
    /// </summary>
    private const float SlideInterval = 0.05f;
    private const float ScrollTime = 0.25f;
    private const double FadeTime = 0.3;

    private readonly List<ChristmasShopPanel> _panelList = [];
    private ChristmasShopViewContext? _context;

    /// <summary>Set by the template like the settings below.</summary>
    public CanvasGroup CanvasGroup { get; init; } = null!;

    /// <summary>Puts the goods on the shelves.</summary>
    public Grid Shelves { get; init; } = null!;

    public Countdown LeftTime { get; init; } = null!;

    public Curve MoveCurve { get; init; } = null!;

    public Curve ScrollCurve { get; init; } = null!;

    Button IAutoPlayable.NextButton => BTN_Close;

    void IClosable.Close() => _context?.Hide();

    public void Init(ChristmasShopViewContext context)
    {
        _context = context;
        TMP_RVCurrency.Value = $"+{context.RVCurrencyAmount}";
        LeftTime.Begin(() => context.ActiveTimer.RemainTime);
        foreach (var row in ChristmasShopData.DataList)
        {
            // Stops at the first panel that can't be made, which leaves the list shorter than the
            // rows but still in step with them.
            if (ObjectUtil.OpenView<ChristmasShopPanel>(PATH_CHRISTMAS_SHOP_PANEL, Shelves.Transform) is not { } panel) break;
            panel.Init(new ChristmasShopPanelContext(
                row,
                () => context.TryPurchase(row, PlaceOf(panel.RewardRTF)),
                () => ShowRewardInfoPopup(row, panel.RewardRTF)));
            _panelList.Add(panel);
        }

        // Stays off until the end of Co_Show, so no click lands on a panel that is still moving.
        CanvasGroup.IsInteractable = false;
        CanvasGroup.Alpha = 0;
        CanvasGroup.FadeTo(1, FadeTime);
        StartRoutine(Co_Show(FindBest(context)));
    }

    public void RefreshPanel(IReadOnlyDictionary<int, int> purchaseCountDict, int userCurrency)
    {
        // An id without an entry counts as 0 bought.
        foreach (var panel in _panelList) panel.Refresh(purchaseCountDict.GetValueOrDefault(panel.ID), userCurrency);
    }

    public void RefreshPassButton(bool purchased, bool isLive)
    {
        // An owner can still open the pass after the winter; the button is off only for someone
        // who can neither buy it nor has it.
        CLS_Pass.BTN_Purchase.IsInteractable = purchased || isLive;
        CLS_Pass.GO_FX.SetActive(isLive && !purchased);
        CLS_Pass.GO_Check.SetActive(purchased);
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (button == BTN_Close) _context?.Hide();
        else if (button == BTN_Ads) _context?.OnClickRV(PlaceOf(BTN_Ads.Place));
        else if (button == CLS_Pass.BTN_Purchase) _context?.OnClickPass();
    }

    protected override void Update()
    {
        // Position is 1 at the top and 0 at the bottom. Each shadow hides within a tenth of its
        // own end, and in the middle both show.
        TF_Shadow_Top.SceneObject.SetActive(SR_Content.Position < 0.9f);
        TF_Shadow_Bot.SceneObject.SetActive(SR_Content.Position > 0.1f);
    }

    private static Vector2 PlaceOf(RectTransform element) => element.ToScreen(element.Rect.Center);

    // The dearest that he can pay for.
    private static int FindBest(ChristmasShopViewContext context)
    {
        var rows = ChristmasShopData.DataList;
        // With 100 baubles and unsold goods at 30, 80 and 200, this picks the one at 80. Among
        // equal prices the first wins, and with nothing to buy the index is 0, the first panel.
        var best = rows
            .Where(row => context.PurchaseCountDict.GetValueOrDefault(row.id) < row.limitcount && context.Currency >= row.cost)
            .MaxBy(static row => row.cost);
        return best is null ? 0 : rows.IndexOf(best);
    }

    // Only a box doesn't show what is in it.
    private void ShowRewardInfoPopup(ChristmasShopData shopData, RectTransform rect)
    {
        // Asks for the unpacked type, so a box that is shown as plain coins opens no popup.
        if (ChristmasEventUtil.Unpack(shopData).Type == EChristmasRewardType.Box)
            GlobalRewardManager.Instance.ShowInfoPopup(shopData.identifier, rect, (RectTransform)Transform);
    }

    private IEnumerator Co_Show(int scrollIndex)
    {
        // Gives the grid a frame to place the panels. It is switched off next, or it could pull
        // them back while they slide.
        yield return null;
        Shelves.Enabled = false;
        // All are moved aside before the first slides, so none is seen waiting in its final place.
        foreach (var panel in _panelList) panel.RTF.AnchoredPosition += new Vector2(SLIDE_PADDING, 0);
        foreach (var panel in _panelList)
        {
            // The start already has the padding in it, so the end is the place the grid gave: 100
            // became 900, and 900 - 800 is 100 again.
            var (start, end) = (panel.RTF.AnchoredPosition, panel.RTF.AnchoredPosition - new Vector2(SLIDE_PADDING, 0));
            StartRoutine(SimpleLerp.Co_LerpAnchoredPosition(panel.RTF, start, end, MoveCurve, SlideTime));
            yield return CoroutineUtil.WaitForSeconds(SlideInterval);
        }

        // Lets the last slide finish, since the scroll target is measured from where the panel
        // stands.
        yield return CoroutineUtil.WaitForSeconds(SlideTime);
        // Fails when there are no panels, or when the chosen row lies past the point where making
        // them stopped; then the scroll is left out.
        if (scrollIndex < _panelList.Count)
        {
            float target = SR_Content.PositionOf(_panelList[scrollIndex].RTF);
            yield return Tween.Number(SR_Content.Position, target, ScrollTime, at => SR_Content.Position = at).Ease(ScrollCurve).TiedTo(this);
        }

        CanvasGroup.IsInteractable = true;
    }
}
