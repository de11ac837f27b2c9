using Coilrun.Util;
using Engine;
using Engine.UI;

namespace Coilrun.WebIndexing;

/// <summary>Stands on the settings' switch. A press only asks: the switch moves once the answer holds.</summary>
public sealed class WebIndexingToggleOptionView : Component
{
    private Func<bool>? _getAgree;
    private Action<Action>? _tryAgree;
    private Action<Action>? _tryDisagree;

    private Toggle Switch => Get<Toggle>()!;

    /// <param name="getAgree">Whether he takes part.</param>
    /// <param name="tryAgree">Asks him; calls back when that is over.</param>
    /// <param name="tryDisagree">Ends it; calls back when that is over.</param>
    public void Init(Func<bool> getAgree, Action<Action> tryAgree, Action<Action> tryDisagree)
    {
        (_getAgree, _tryAgree, _tryDisagree) = (getAgree, tryAgree, tryDisagree);
        RefreshToggle();
    }

    public void RefreshToggle() => Switch.SetQuietly(GetAgree());

    public bool GetAgree() => _getAgree?.Invoke() ?? false;

    protected override void OnEnabled() => Switch.Changed += OnPressButton;

    protected override void OnDisabled() => Switch.Changed -= OnPressButton;

    private void OnPressButton(bool isOn)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        RefreshToggle();
        (GetAgree() ? _tryDisagree : _tryAgree)?.Invoke(RefreshToggle);
    }
}
