using Coilrun.Util;
using Engine;
using Engine.UI;

namespace Coilrun;

/// <summary>Stands on a switch and tells what it is set to: at first, and whenever the player presses it.</summary>
public sealed class ToggleOptionView : Component
{
    private Action<bool>? _onPress;

    private Toggle Switch => Get<Toggle>()!;

    public void Init(bool isOn, Action<bool> onPress)
    {
        _onPress = onPress;
        Refresh(isOn);
        onPress(isOn);
    }

    /// <summary>Shows a value without telling anyone.</summary>
    public void Refresh(bool isOn) => Switch.SetQuietly(isOn);

    public void Release() => _onPress = null;

    protected override void OnEnabled() => Switch.Changed += OnPressButton;

    protected override void OnDisabled() => Switch.Changed -= OnPressButton;

    private void OnPressButton(bool isOn)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        _onPress?.Invoke(isOn);
    }
}
