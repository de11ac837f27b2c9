/*
 * Opens the settings screen, with the usual click feedback, when the Button found beside this
 * component is clicked; it listens only while enabled, so every subscription is undone on disable.
 */
using Coilrun.Util;
using Engine;
using Engine.UI;

namespace Coilrun.Setting;

/// <summary>Lets the button that it stands on open the settings.</summary>
public sealed class SettingButton : Component
{
    public void OnClick()
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        SettingManager.Instance.ShowSettingView();
    }

    protected override void OnEnabled() => Get<Button>()!.Clicked += OnClicked;

    protected override void OnDisabled() => Get<Button>()!.Clicked -= OnClicked;

    private void OnClicked(Button button) => OnClick();
}
