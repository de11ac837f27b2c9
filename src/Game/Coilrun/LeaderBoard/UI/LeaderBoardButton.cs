using System.Collections;
using Coilrun.Lobby;
using Coilrun.Popup;
using Coilrun.Util;
using Engine;
using Engine.UI;
using Ostrel.Core;
using Ostrel.Util;

namespace Coilrun.LeaderBoard.UI;

/// <summary>Leads from the lobby to the league, and opens it by itself when its time has come.</summary>
public sealed class LeaderBoardButton : LeaderBoardButton_Base
{
    private Action? _onClick;
    private Func<bool> _isEnable = static () => true;
    private Func<IEnumerator>? _countDown;
    private Routine? _coCountTime;

    public SideButton Body { get; init; } = null!;

    /// <param name="onClick">Opens the ranking.</param>
    /// <param name="isEnable">The player is at home and nothing else is going on.</param>
    public void Init(Action onClick, Func<bool> isEnable) => (_onClick, _isEnable) = (onClick, isEnable);

    /// <param name="isRunning">A season runs.</param>
    /// <param name="dueDate">The end of its day, or of the pause.</param>
    /// <param name="doneCallback">Called when that has come and the player is free.</param>
    public void Refresh(bool isRunning, DateTime dueDate, Action doneCallback)
    {
        Body.Body.IsInteractable = isRunning;
        _countDown = () => Co_CountTime(dueDate, doneCallback);
        if (IsActiveAndEnabled) this.SwapCoroutine(ref _coCountTime, _countDown());
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        _onClick?.Invoke();
    }

    protected override void OnEnabled()
    {
        if (_countDown is not null) this.SwapCoroutine(ref _coCountTime, _countDown());
    }

    private IEnumerator Co_CountTime(DateTime dueDate, Action doneCallback)
    {
        while (dueDate > User.LocalNow || !_isEnable() || PopupManager.Instance.Count > 0) yield return null;
        doneCallback();
    }
}
