/*
 * Draws one tab and decides what a tap on it does. LobbyMenuButton gets its type and callbacks by
 * Init and counts as locked until Open. A locked tab only tells how many matches are left; an open
 * one asks the context whether it may open, then marks its balloon or opens the tab, and finally
 * runs the callback of its guide. BeforeOpen and AfterOpen enclose a presentation, during which
 * taps and the red dot are off.
 */
using System.Numerics;
using Coilrun.Util;
using Engine;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.Core;
using Ostrel.Statics;
using Ostrel.UI;
using Ostrel.Util;

namespace Coilrun.Lobby;

/// <summary>A tab of the lobby's bar.</summary>
public sealed class LobbyMenuButton : LobbyMenuButton_Base, IOpenButton, IMenuButton, IAutoPlayable
{
    private const string PATH_MENU_BALLOON = "Lobby/MenuBalloon/MenuBalloon_";
    private const float GuideDim = 0.5f;

    private LobbyViewContext _context = null!; // by Init
    /// <summary>
    /// Waits for the next accepted tap, even if the guide itself is hidden before.
    /// </summary>
    private Action? _guideCallback;
    private ILobbyMenuBalloon? _balloon;
    /// <summary>
    /// Apart from the button's interactability: a locked tab must still take taps to explain
    /// itself.
    /// </summary>
    private bool _unlocked;
    private bool _isPresented;

    public ELobbyButtonType Type { get; private set; } = ELobbyButtonType.Unknown;

    public int Index { get; set; }

    /// <summary>A guide has darkened all but this button.</summary>
    public bool IsForceGuided { get; private set; }

    /// <summary>Set by the template like what follows.</summary>
    public LobbyIcon LobbyIcon { get; init; } = null!;

    /// <summary>The icon's size while its tab is shown.</summary>
    public float OnIconScale { get; init; } = 1.45f;

    public Vector2 OnIconPos { get; init; } = new(0, 40);

    public Vector2 OffIconPos { get; init; }

    public RedDot RedDot { get; init; } = null!;

    public SceneObject GO => SceneObject;

    public RectTransform RTF => (RectTransform)Transform;

    public Transform Icon => LobbyIcon.Transform;

    public Image? Mask => null;

    public Transform? Gradation => null;

    public Transform Title => LBL_Desc.Transform;

    public CanvasGroup CanvasGroup => Get<CanvasGroup>()!;

    Button IAutoPlayable.NextButton => BTN_Click;

    public void Init(ELobbyButtonType type, LobbyViewContext context)
    {
        (Type, _context) = (type, context);
        LobbyIcon.Init(type);
        LBL_Desc.Locale = LobbyUtil.GetDesc(type);
        SetActive_RedDot(false);
        GO_Guide.SetActive(false);
    }

    /// <summary>
    /// A request during the presentation is dropped, not kept for afterwards.
    /// </summary>
    public void SetActive_RedDot(bool active) => RedDot.SceneObject.SetActive(active && !_isPresented);

    public void RefreshBalloon(int attemptCount)
    {
        // Loaded on first use by the type's name. If there is no template, the balloon stays null
        // and the next call tries again.
        if (_balloon is null)
        {
            // Whoever taps it means the tab.
            _balloon = ObjectUtil.OpenView<ILobbyMenuBalloon>(PATH_MENU_BALLOON + Type, BTN_Click.Transform);
            (_balloon as Component)?.Get<RectTransform>()?.SetFullStretch();
            _balloon?.Init(_context.Balloon);
        }

        _balloon?.Refresh(attemptCount);
    }

    /// <summary>
    /// Can hide any balloon, but shows only one that is itself active.
    /// </summary>
    public void SetActive_Balloon(bool active) =>
        (_balloon as Component)?.SceneObject.SetActive(active && _balloon is { IsActive: true });

    /// <summary>
    /// From 0 for a tab at rest to 1 for the one shown. With the default scale of 1.45, half way
    /// gives 1 + 0.45 * 0.5 = 1.225. The label shrinks to nothing at 0.
    /// </summary>
    public void Focus(float share)
    {
        // IsActive reads this too, to tell whether Home is the tab shown.
        GO_ChoiceBG.SetActive(share > 0);
        CVG_ChoiceBG.Alpha = share;
        LBL_Desc.Transform.LocalScale = new Vector3(share);
        LobbyIcon.RTF.LocalScale = new Vector3(float.Lerp(1, OnIconScale, share));
        LobbyIcon.RTF.AnchoredPosition = Vector2.Lerp(OffIconPos, OnIconPos, share);
    }

    public void ShowGuide(bool force, Action? guideCallback = null)
    {
        // Replaces the callback of an earlier guide, also by null.
        _guideCallback = guideCallback;
        GO_Guide.SetActive(true);
        if (!force) return;
        FocusOverlayHelper.Apply(SceneObject, GuideDim);
        IsForceGuided = true;
    }

    /// <summary>
    /// Leaves the overlay and the callback alone; OnButtonEvent sees to both.
    /// </summary>
    public void HideGuide()
    {
        GO_Guide.SetActive(false);
        IsForceGuided = false;
    }

    public void BeforeOpen()
    {
        _isPresented = true;
        BTN_Click.IsInteractable = false;
        SetActive_RedDot(false);
        GO_ChoiceBG.SetActive(false);
    }

    public void AfterOpen()
    {
        _isPresented = false;
        BTN_Click.IsInteractable = true;
        LobbyIcon.Bounce();
    }

    public void Open(bool immediate, Action doneCallback)
    {
        // Set before the animation ends, so a tap meanwhile no longer counts as locked.
        _unlocked = true;
        if (immediate) LobbyIcon.Unlock();
        // With an animation Co_Unlock calls back at its end. If none is wanted or the coroutine
        // doesn't start, it must happen here, or Co_OpenButtons would wait forever.
        if (immediate || App.Coroutine(LobbyIcon.Co_Unlock(doneCallback)) is null) doneCallback();
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (button != BTN_Click) return;
        if (!_unlocked)
        {
            LobbyUtil.ShowLocked(_context.GetMatchesLeft(Type));
            return;
        }

        // Asked before anything is cleared: the answer may depend on IsForceGuided, which
        // HideGuide resets, and a refused tap must leave the guide standing.
        if (!_context.MayOpen(Type)) return;
        FocusOverlayHelper.Clear();
        // An active balloon takes this tap for itself, and the tab isn't opened from here.
        if (_balloon is { IsActive: true }) _balloon.Mark();
        else _context.Open(Type);
        HideGuide();
        var callback = _guideCallback;
        // Emptied before the call, so that it runs once and a new guide set by the callback keeps
        // its own.
        _guideCallback = null;
        callback?.Invoke();
    }

    // What a guide points at; and from wherever that led, somebody has to come home again.
    public bool IsActive() => IsActiveAndEnabled && (FocusOverlayHelper.IsActive
        ? FocusOverlayHelper.IsTarget(SceneObject) : Type == ELobbyButtonType.Home && !GO_ChoiceBG.ActiveSelf);
}
