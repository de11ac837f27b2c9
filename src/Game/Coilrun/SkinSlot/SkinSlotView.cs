/*
 * Lets the player choose among dealt skin cards and reports the choice through two callbacks. Init
 * has to run before RefreshSlot, as it stores the callbacks and the rest place of the grid.
 * RefreshSlot builds the panels and starts Co_Deal, which shows them in turn, opens _enableButton
 * and selects the middle one. From then on a tapped panel calls SelectSlot, while OnButtonEvent
 * closes _enableButton again and either asks for other cards or claims _selectedSkinId. Destroying
 * the view claims too, unless that has been done.
 */
using System.Collections;
using System.Numerics;
using Coilrun.Skin;
using Coilrun.SkinShop;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.SkinSlot;

/// <summary>Deals three cards. The player looks at them, may pay three others with a video, and takes one.</summary>
public sealed class SkinSlotView : SkinSlotView_Base, IAutoPlayable
{
    private const string PATH_SKIN_SLOT_PANEL = "SkinSlot/SkinSlotPanel_";

    private const float Tilt = 9; // degrees
    private const float Drop = 100; // units that the cards fall
    private const float GridTime = 0.4f; // seconds, as all below
    private const float DropTime = 0.2f;
    private const float CardDelay = 0.2f;
    private const float GlowTime = 0.15f;
    private const float HaloTime = 0.2f;
    private const float ButtonTime = 0.5f;
    private const float SnakeTime = 0.3f;
    private const float BurstTime = 0.3f;
    private const float BurstScale = 7.5f;

    private readonly Dictionary<int, (SkinItem Skin, SkinSlotPanel Panel)> _panelDict = [];
    private Action? _onClickRefresh;
    private Action<int>? _onClickClaim;
    private int _selectedSkinId;
    /// <summary>
    /// True only from the end of a deal, or KeepSlot, until a button is pressed; while it is false,
    /// SelectSlot and OnButtonEvent do nothing.
    /// </summary>
    private bool _enableButton;
    private Vector2 _gridRest;

    /// <summary>Set by the template like what follows.</summary>
    public SkinStage Stage { get; init; } = null!;

    public Animator Animator { get; init; } = null!;

    public Curve SizeCurve { get; init; } = null!;

    Button IAutoPlayable.NextButton => BTN_Claim;

    private RectTransform Grid => GLG_Slot.Place;

    bool IAutoPlayable.IsReady() => IsActiveAndEnabled && _enableButton && BTN_Claim.IsUsable;

    /// <param name="onClickRefresh">He wants other cards. <see cref="RefreshSlot"/> or <see cref="KeepSlot"/> is to follow.</param>
    /// <param name="onClickClaim">Told the skin that he takes, once. Leaving without a choice takes the selected one.</param>
    public void Init(Action onClickRefresh, Action<int> onClickClaim)
    {
        (_onClickRefresh, _onClickClaim) = (onClickRefresh, onClickClaim);
        // Read before Co_Deal lifts the grid by Drop, as the grid later falls back to exactly this
        // place.
        _gridRest = Grid.AnchoredPosition;
        // Quitting destroys the view, so that OnDestroyed still claims the selected skin.
        Host.Quitting += SceneObject.Destroy;
        RIMG_SkinPreview.Transform.LocalScale = Vector3.Zero;
        Animator.Play("Show");
    }

    /// <summary>Deals new cards.</summary>
    /// <param name="skinItemList">From left to right. The one in the middle is selected.</param>
    /// <param name="showFX">All comes with a movement, as it does the first time.</param>
    public void RefreshSlot(IReadOnlyList<SkinItem> skinItemList, bool showFX)
    {
        foreach (var (_, panel) in _panelDict.Values) panel.SceneObject.Destroy();
        _panelDict.Clear();
        int middle = skinItemList.Count / 2;
        for (int i = 0; i < skinItemList.Count; i++)
        {
            var skin = skinItemList[i];
            // A card whose panel can't be opened is left out; RefreshSkin logs an error if it was
            // the selected one.
            if (ObjectUtil.OpenView<SkinSlotPanel>(PATH_SKIN_SLOT_PANEL + skin.Grade, Grid) is not { } panel) continue;
            // With three cards middle is 1, which gives 9, 0 and -9 degrees. This has to precede
            // Init, which already turns the card by it.
            panel.Tilt = Tilt * (middle - i);
            panel.Init(skin.Thumbnail, skin.Name, () => SelectSlot(skin.ID, showFX: true));
            panel.SceneObject.SetActive(false);
            _panelDict[skin.ID] = (skin, panel);
        }

        // Set before the deal starts, so that leaving during it claims the middle card. The list
        // must hold at least one skin.
        _selectedSkinId = skinItemList[middle].ID;
        Stage.Prepare(skinItemList[middle]);
        Light(skinItemList[middle].Grade);
        TF_Gradation.LocalScale = Vector3.Zero;
        GO_Twincle.SetActive(false);
        PTC_Paper.Stop();
        StartRoutine(Co_Deal(showFX));
    }

    /// <summary>There are no others: he goes on with the cards that he has.</summary>
    public void KeepSlot() => _enableButton = true;

    public void SelectSlot(int skinID, bool showFX)
    {
        if (!_enableButton) return;
        bool isBurst = false;
        foreach (var (id, (_, panel)) in _panelDict)
        {
            panel.ActiveSelect(id == skinID, id == skinID && showFX);
            if (id != skinID) continue;
            _selectedSkinId = id;
            // The panel raises ClickCount only after it has called back, so its first tap still
            // finds 0 here; later taps bring no burst.
            isBurst = showFX && panel.ClickCount == 0;
        }

        RefreshSkin(isBurst);
    }

    public void RefreshSkin(bool showFX)
    {
        if (!_panelDict.TryGetValue(_selectedSkinId, out var selected))
        {
            Host.Log.Error($"SkinSlotView ID:{_selectedSkinId} 스킨이 없습니다.");
            return;
        }

        Stage.Show(selected.Skin, RIMG_SkinPreview);
        RIMG_SkinPreview.ScaleTo(1, SnakeTime).Ease(EEase.OutBack);
        var light = Light(selected.Skin.Grade);
        GO_Twincle.SetActive(light.IsGreat);
        if (selected.Skin.Grade == ESkinGrade.Common) PTC_Paper.Stop();
        if (!light.IsGreat || !showFX) return;
        PTC_Paper.Restart();
        StartRoutine(SimpleLerp.Co_LerpScale(
            TF_Gradation, Vector3.Zero, new Vector3(BurstScale), SizeCurve, BurstTime, () => TF_Gradation.LocalScale = Vector3.Zero));
    }

    public override void OnButtonEvent(Button button)
    {
        if (!_enableButton || (button != BTN_Claim && button != BTN_Refresh)) return;
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        // Has to precede the callbacks: a new deal started from within them would be stopped as
        // well.
        StopRoutines();
        // A burst that was stopped halfway no longer runs its last step, which takes the gradation
        // back to zero.
        TF_Gradation.LocalScale = Vector3.Zero;
        // Closed before the callback, since that may call KeepSlot at once, which opens it again.
        _enableButton = false;
        if (button == BTN_Refresh) _onClickRefresh?.Invoke();
        else Claim();
    }

    protected override void OnDestroyed()
    {
        Host.Quitting -= SceneObject.Destroy;
        Claim();
    }

    private GradeLight Light(ESkinGrade grade)
    {
        var light = GradeLight.Of(grade);
        IMG_Gradation.Place.SizeOffset = new Vector2(light.Size);
        IMG_Gradation.Color = light.Color;
        IMG_Halo.Place.SizeOffset = new Vector2(light.HaloSize);
        IMG_Halo.Color = light.HaloColor;
        return light;
    }

    // All stays to be seen until the view of the skin covers it, which takes the snake over.
    private void Claim()
    {
        var claim = _onClickClaim;
        // Emptied before the call, so that destroying the view, be it later or from within the
        // callback, doesn't claim a second time.
        _onClickClaim = null;
        claim?.Invoke(_selectedSkinId);
        Stage.Release();
    }

    /// <summary>
    /// With three cards it takes about 1.4 seconds with showFX (0.4 + 3 * 0.2 + 0.2 + 0.2) and 0.8
    /// without.
    /// </summary>
    private IEnumerator Co_Deal(bool showFX)
    {
        if (showFX)
        {
            (IMG_Gradation.Transform.LocalScale, IMG_Halo.Transform.LocalScale) = (Vector3.Zero, Vector3.Zero);
            BTN_Claim.Transform.LocalScale = BTN_Refresh.Transform.LocalScale = new Vector3(0, 1, 1);
            Grid.AnchoredPosition = _gridRest + new Vector2(0, Drop);
            yield return SimpleLerp.Co_LerpScale(Grid, SizeCurve, GridTime);
        }

        foreach (var (_, panel) in _panelDict.Values)
        {
            panel.ShowFadeIn();
            SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Offer_Skin_Slot_Panel_Create);
            yield return CoroutineUtil.WaitForSeconds(CardDelay);
        }

        if (showFX)
        {
            yield return SimpleLerp.Co_LerpAnchoredPosition(Grid, Grid.AnchoredPosition, _gridRest, SizeCurve, DropTime);
            // None of these four is waited for, so the buttons are still growing when they become
            // usable 0.2 seconds later.
            IMG_Gradation.ScaleTo(1, GlowTime).Ease(EEase.OutBack);
            IMG_Halo.ScaleTo(1, HaloTime).Ease(EEase.OutBack);
            BTN_Claim.ScaleTo(1, ButtonTime).Ease(EEase.OutBack);
            BTN_Refresh.ScaleTo(1, ButtonTime).Ease(EEase.OutBack);
            SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Offer_Skin_Slot_Reroll_Effect);
        }

        yield return CoroutineUtil.WaitForSeconds(CardDelay);
        // Has to come first, as SelectSlot returns at once while this is false.
        _enableButton = true;
        SelectSlot(_selectedSkinId, showFX);
    }
}
