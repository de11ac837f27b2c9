using Coilrun.Lobby;
using Coilrun.Util;
using Engine.Content;
using Engine.Motion;
using Engine.UI;
using Ostrel.AutoPlay;

namespace Coilrun.Profile.UI;

/// <summary>A tab of the player's screen, or of a page on it.</summary>
public sealed class PlayerInfoTab : PlayerInfoTab_Base, IGuided
{
    private const float DimAlpha = 0.5f;
    private const float PulseScale = 1.1f;
    private const float PulseTime = 0.05f; // seconds, each way

    private Action? _onTabClicked;
    private bool _isOpen;
    private bool _hasNews;
    private int _matchesLeft;

    [Names("text")]
    public string? Title { get; init; }

    /// <summary>What its title stands on.</summary>
    public SurfaceStyle ActiveSurface { get; init; } = null!;

    /// <summary>The same while another tab is open. None shows what lies below.</summary>
    public SurfaceStyle? InactiveSurface { get; init; }

    public TextStyle ActiveText { get; init; } = null!;

    public TextStyle InactiveText { get; init; } = null!;

    Button IAutoPlayable.NextButton => BTN_Tab;

    /// <param name="isUnlocked">Otherwise it wears a lock and leads nowhere.</param>
    /// <param name="onTabClicked">Opens its page.</param>
    /// <param name="matchesLeft">Until it unlocks.</param>
    public void Init(bool isUnlocked, Action onTabClicked, int matchesLeft = 0)
    {
        (_onTabClicked, _matchesLeft) = (onTabClicked, matchesLeft);
        LBL_Title.Locale = Title;
        RefreshRedDot(false);
        RefreshNormalRedDot(false);
        RefreshTabUnlocked(isUnlocked);
    }

    public void Focus(bool isActive)
    {
        IMG_Body.Surface = isActive ? ActiveSurface : InactiveSurface;
        LBL_Title.Style = isActive ? ActiveText : InactiveText;
        _isOpen = isActive;
        RefreshRedDot(_hasNews);
    }

    /// <summary>Something waits on its page. While that is open, it shows there.</summary>
    public void RefreshRedDot(bool on)
    {
        _hasNews = on;
        GO_RedDot.SetActive(on && !_isOpen);
        if (on) RefreshNormalRedDot(false);
    }

    /// <summary>Something has opened. It never shows beside the red dot.</summary>
    public void RefreshNormalRedDot(bool on) => GO_NormalRedDot.SetActive(on && !GO_RedDot.ActiveSelf);

    public void RefreshTabUnlocked(bool isUnlocked)
    {
        LBL_Title.SceneObject.SetActive(isUnlocked);
        IMG_Lock.SceneObject.SetActive(!isUnlocked);
    }

    /// <summary>Unlocks it, lifts it above the dark and points at it until it is pressed.</summary>
    public void ShowGuide()
    {
        RefreshTabUnlocked(true);
        // Only a tab with a body of its own shows above the dark.
        Focus(true);
        GO_Guide.SetActive(true);
        FocusOverlayHelper.Apply(SceneObject, DimAlpha);
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (IMG_Lock.SceneObject.ActiveSelf)
        {
            LobbyUtil.ShowLocked(_matchesLeft);
            return;
        }

        EndGuide();
        this.StopTweens();
        this.ScaleTo(PulseScale, PulseTime).Loop(ELoop.Yoyo, 2);
        _onTabClicked?.Invoke();
    }

    protected override void OnDisabled() => EndGuide();

    private void EndGuide()
    {
        if (!GO_Guide.ActiveSelf) return;
        GO_Guide.SetActive(false);
        FocusOverlayHelper.Clear();
    }
}
