using Coilrun.Util;
using Engine.UI;
using Ostrel.AutoPlay;

namespace Coilrun.Profile.UI;

/// <summary>The player's look in the lobby, and the way to change it.</summary>
public sealed class PlayerInfoButton : PlayerInfoButton_Base, IGuided
{
    private ProfileInst? _profileInst;
    private Action? _showProfileView;
    private Func<bool>? _hasNewItems;

    public ProfileBadge Badge { get; init; } = null!;

    Button IAutoPlayable.NextButton => BTN_ProfileButton;

    /// <param name="profileInst">Changes with every choice.</param>
    /// <param name="showProfileView">Opens the screen.</param>
    /// <param name="hasNewItems">Something waits there.</param>
    public void Init(ProfileInst profileInst, Action showProfileView, Func<bool> hasNewItems)
    {
        (_profileInst, _showProfileView, _hasNewItems) = (profileInst, showProfileView, hasNewItems);
        Refresh();
    }

    /// <summary>While nobody sees it, it waits until it shows again.</summary>
    public void Refresh()
    {
        if (!IsActiveAndEnabled) return;
        if (_profileInst is not null) Badge.SetProfileData(_profileInst);
        GO_RedDot.SetActive(_hasNewItems?.Invoke() ?? false);
    }

    /// <summary>Points at it until it is pressed.</summary>
    public void ActiveGuide(bool on) => GO_Guide.SetActive(on);

    protected override void OnEnabled() => Refresh();

    // A guide to a button that nobody sees would hold the player for ever.
    protected override void OnDisabled()
    {
        ActiveGuide(false);
        if (FocusOverlayHelper.IsTarget(SceneObject)) FocusOverlayHelper.Clear();
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        ActiveGuide(false);
        _showProfileView?.Invoke();
    }
}
