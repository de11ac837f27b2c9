/*
 * Asks one callback every tenth of a second whether to show the dot, and passes clicks to another.
 * Init hands over both; whichever comes later, Init or enabling, starts the asking.
 */
using System.Collections;
using Coilrun.Lobby;
using Coilrun.Util;
using Engine.UI;
using Ostrel.Util;

namespace Coilrun.Luckyspin.UI;

/// <summary>Leads from the lobby to the wheels. Its dot says that one can be turned for free.</summary>
public sealed class LuckyspinButton : LuckyspinButton_Base
{
    private const float RedDotInterval = 0.1f; // seconds

    private Func<bool>? _isFreeSpinReady;
    private Action? _onClick;

    public SideButton Body { get; init; } = null!;

    public void Init(Func<bool> isFreeSpinReady, Action onClick)
    {
        (_isFreeSpinReady, _onClick) = (isFreeSpinReady, onClick);
        // Without this, a second Init on an active button would leave the older loop running,
        // still setting the dot by the former callback.
        StopRoutines();
        if (IsActiveAndEnabled) StartRoutine(Co_CheckRedDot(isFreeSpinReady));
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        _onClick?.Invoke();
    }

    protected override void OnEnabled()
    {
        if (_isFreeSpinReady is not null) StartRoutine(Co_CheckRedDot(_isFreeSpinReady));
    }

    private IEnumerator Co_CheckRedDot(Func<bool> isFreeSpinReady)
    {
        while (true)
        {
            // Asked before the first wait, so the dot is right at once.
            Body.Dot.SceneObject.SetActive(isFreeSpinReady());
            yield return CoroutineUtil.WaitForSeconds(RedDotInterval);
        }
    }
}
