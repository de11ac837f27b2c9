using System.Collections;
using System.Numerics;
using Coilrun.Util;
using Engine;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.Core;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Lobby;

/// <summary>The tab from which a match starts, with the buttons of features at its sides.</summary>
public sealed class HomeView : HomeView_Base, IAutoPlayable
{
    private const float PulseTime = 1.6f; // seconds
    private const float SocialInterval = 1;
    private const float SideButtonsHeight = 428; // of three with their names

    private static readonly Vector3 Pulsed = new(1.1f);

    private HomeViewContext? _context;
    private Routine? _coPulse;
    private bool _activeStartButton;
    private bool _isStarted;
    private bool _hasPlayed;

    /// <summary>Where a new button is presented. Set by the template.</summary>
    public RectTransform Center { get; init; } = null!;

    /// <summary>Where the player's look shows, which leads to his own screen.</summary>
    public Transform ProfileTF => TF_Profile;

    /// <summary>Where the stage's progress shows.</summary>
    public Transform ProgressTF => TF_Progress;

    /// <summary>Where the upgrades are sold.</summary>
    public Transform UpgradeTF => TF_Upgrade;

    /// <summary>Where the restaurant is entered.</summary>
    public Transform RestIconTF => CLS_LeftButtons.TF_RestaurantButton;

    /// <summary>A match is on its way.</summary>
    public bool IsStarted => _isStarted;

    /// <summary>The middle of the start button on the screen.</summary>
    public Vector2 StartPoint => BTN_TapToStart.Place.ToScreen(BTN_TapToStart.Place.Rect.Center);

    Button IAutoPlayable.NextButton => BTN_TapToStart;

    public void Init(HomeViewContext context) => _context = context;

    /// <summary>The player has come home.</summary>
    /// <param name="isFirstAttempt">He hasn't played yet.</param>
    public void Refresh(bool isFirstAttempt)
    {
        _isStarted = false;
        _hasPlayed = !isFirstAttempt;
        SetActiveStartButton(true);
        TF_Profile.SceneObject.SetActive(!isFirstAttempt);
        TF_Progress.SceneObject.SetActive(!isFirstAttempt);
        TF_Upgrade.SceneObject.SetActive(!isFirstAttempt);
        // Those that are open come back at once.
        foreach (var type in Enum.GetValues<ELobbyButtonType>()) FindSlot(type)?.SceneObject.SetActive(false);
        CLS_LeftButtons.GO_SocialButton.SetActive(false);
        SetActiveWebIndexingButton(false);
    }

    public void SetActiveStartButton(bool active)
    {
        bool springsUp = active && !_activeStartButton;
        _activeStartButton = active;
        BTN_TapToStart.SceneObject.SetActive(active);
        // Entering the lobby may have ended it halfway.
        BTN_TapToStart.Transform.LocalScale = Vector3.One;
        if (springsUp) BTN_TapToStart.SpringUp();
        LBL_TapToStart.Transform.LocalScale = Vector3.One;
        this.SwapCoroutine(ref _coPulse, active && IsActiveAndEnabled ? Co_Pulse() : null);
    }

    public void SetActiveWebIndexingButton(bool active) => CLS_LeftButtons.GO_WebIndexingButton.SetActive(active && _hasPlayed);

    /// <summary>A feature's button. None while there is nothing to enter.</summary>
    public IOpenButton? GetButton(ELobbyButtonType type)
    {
        if (FindSlot(type) is not { } slot) return null;
        var button = _context?.TryGetButton(type, slot);
        slot.SceneObject.SetActive(button is not null);
        return button;
    }

    /// <summary>The column in which a button stands. None for the two that have no show.</summary>
    public LayoutGroup? GetLayoutGroup(ELobbyButtonType type) => type is ELobbyButtonType.NoAds or ELobbyButtonType.CoinBoost
        ? null : FindSlot(type)?.Parent?.SceneObject.Get<LayoutGroup>();

    /// <param name="type">A button at the side.</param>
    /// <param name="immediate">Without presenting it.</param>
    /// <param name="doneCallback">Called once, also when there is no such button.</param>
    public void OpenButton(ELobbyButtonType type, bool immediate, Action doneCallback)
    {
        if (GetButton(type) is not { } button)
        {
            Host.Log.Info($"HomeView에 {type} 버튼이 없습니다.");
            doneCallback();
        }
        else if (immediate)
        {
            button.GO.SetActive(true);
            button.Open(true, doneCallback);
        }
        else if (GetLayoutGroup(type) is not { } column)
        {
            Host.Log.Error($"{type}타입 버튼에 붙은 레이아웃이 없습니다.");
            doneCallback();
        }
        // The lobby waits for the end, whatever becomes of this view.
        else if (App.Coroutine(ButtonShow.Co_Open(button, column, Center, doneCallback)) is null)
        {
            doneCallback();
        }
    }

    /// <summary>Points at a button at the side.</summary>
    /// <param name="type">The button.</param>
    /// <param name="force">Darkens all else.</param>
    public void ShowGuide(ELobbyButtonType type, bool force)
    {
        if (GetButton(type) is { } button) button.ShowGuide(force);
        else Host.Log.Error($"{type} 버튼이 없습니다.");
    }

    public override void OnButtonEvent(Button button)
    {
        if (button != BTN_TapToStart) return;
        if (_isStarted)
        {
            Host.Log.Info("HomeView Already Started!!");
            return;
        }

        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        // A second press must not start a second match while the first one opens.
        _isStarted = true;
        _context?.StartGame(isStarted => _isStarted = isStarted);
    }

    protected override void OnEnabled()
    {
        if (_activeStartButton) SetActiveStartButton(true);
        StartRoutine(Co_CheckSocialButton());
    }

    // A banner pushes up what lies below them.
    protected override void Update()
    {
        Fit(CLS_LeftButtons.RTF_Self);
        Fit(CLS_RightButtons.RTF_Self);
    }

    private IEnumerator Co_Pulse() => SimpleLerp.Co_BounceScale(
        LBL_TapToStart.Transform, Pulsed, AnimationCurveHelper.Preset.EaseInOut, PulseTime, loop: true);

    private void Fit(RectTransform sideButtons)
    {
        var upgrades = (RectTransform)TF_Upgrade;
        float room = sideButtons.LocalPosition.Y - upgrades.LocalPosition.Y - upgrades.Size.Y;
        sideButtons.LocalScale = new Vector3(MathF.Min(1, room / SideButtonsHeight));
    }

    private IEnumerator Co_CheckSocialButton()
    {
        while (true)
        {
            yield return CoroutineUtil.WaitForSeconds(SocialInterval);
            CLS_LeftButtons.GO_SocialButton.SetActive(_hasPlayed && _context is { } context && context.IsActiveSNSButton());
        }
    }

    private Transform? FindSlot(ELobbyButtonType type) => type switch
    {
        ELobbyButtonType.LeaderBoard => CLS_LeftButtons.TF_LeaderBoardButton,
        ELobbyButtonType.Restaurant => CLS_LeftButtons.TF_RestaurantButton,
        ELobbyButtonType.Christmas => CLS_LeftButtons.TF_ChristmasButton,
        ELobbyButtonType.Piggybank => CLS_LeftButtons.TF_PiggybankButton,
        ELobbyButtonType.StepUp => CLS_RightButtons.TF_StepUpButton,
        ELobbyButtonType.Luckyspin => CLS_RightButtons.TF_LuckyspinButton,
        ELobbyButtonType.NoAds => CLS_RightButtons.TF_NoAdsButton,
        ELobbyButtonType.CoinBoost => TF_CoinBoostButton,
        _ => null,
    };
}
