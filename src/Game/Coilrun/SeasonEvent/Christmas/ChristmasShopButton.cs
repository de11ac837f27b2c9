using System.Collections;
using Coilrun.Lobby;
using Coilrun.Util;
using Engine.UI;
using Ostrel.Statics;
using Ostrel.UI;
using Ostrel.Util;

namespace Coilrun.SeasonEvent.Christmas;

/// <summary>Leads from the lobby to the winter market, and tells how long it stays.</summary>
public sealed class ChristmasShopButton : ChristmasShopButton_Base
{
    private const float RED_DOT_CHECK_INTERVAL = 1; // seconds

    private Action? _onClick;
    private Func<IEnumerator>? _refresh;

    public SideButton Body { get; init; } = null!;

    public Countdown LeftTime { get; init; } = null!;

    /// <param name="activeTimer">Until when it is winter.</param>
    /// <param name="showGuide">The player hasn't been there yet.</param>
    /// <param name="isShowRedDot">Asked each second whether he can buy something.</param>
    /// <param name="onClick">Opens the market.</param>
    /// <param name="onShopEndCallback">Called when the market has closed.</param>
    public void Init(ActiveTimer activeTimer, bool showGuide, Func<bool> isShowRedDot, Action onClick, Action onShopEndCallback)
    {
        _onClick = onClick;
        GO_Guide.SetActive(showGuide);
        LeftTime.Begin(() => activeTimer.RemainTime);
        _refresh = () => Co_Refresh(activeTimer, isShowRedDot, onShopEndCallback);
        if (IsActiveAndEnabled) StartRoutine(_refresh());
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        _onClick?.Invoke();
        GO_Guide.SetActive(false);
    }

    // Its place at the side is often hidden when it is made.
    protected override void OnEnabled()
    {
        if (_refresh is not null) StartRoutine(_refresh());
    }

    private IEnumerator Co_Refresh(ActiveTimer activeTimer, Func<bool> isShowRedDot, Action shopEndCallback)
    {
        while (activeTimer.IsGracePeriod)
        {
            Body.Dot.SceneObject.SetActive(isShowRedDot());
            yield return CoroutineUtil.WaitForSeconds(RED_DOT_CHECK_INTERVAL);
        }

        shopEndCallback();
    }
}
