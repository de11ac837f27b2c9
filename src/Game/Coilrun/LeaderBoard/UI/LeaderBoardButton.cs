using System.Collections;
using Coilrun.Lobby;
using Coilrun.Popup;
using Coilrun.Util;
using Engine;
using Engine.UI;
using Ostrel.Core;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.LeaderBoard.UI;

/// <summary>
/// Leads from the lobby to the league, and counts down to its next moment: the end of a day, which is then closed by itself, or the
/// next season.
/// </summary>
public sealed class LeaderBoardButton : LeaderBoardButton_Base
{
    private Action? _onClick;
    private Func<bool> _isEnable = static () => true;
    private Func<IEnumerator>? _countDown;
    private Routine? _coCountTime;
    private bool _isRunning;

    /// <summary>Set by the template.</summary>
    public SideButton Body { get; init; } = null!;

    /// <param name="onClick">Opens the ranking.</param>
    /// <param name="isEnable">The player is at home and nothing else is going on.</param>
    public void Init(Action onClick, Func<bool> isEnable) => (_onClick, _isEnable) = (onClick, isEnable);

    /// <param name="isRunning">A season runs.</param>
    /// <param name="dueDate">The end of its day, or of the pause.</param>
    /// <param name="doneCallback">Called when that has come and the player is free.</param>
    public void Refresh(bool isRunning, DateTime dueDate, Action doneCallback)
    {
        _isRunning = isRunning;
        CLS_Opened.GO_Self.SetActive(isRunning);
        CLS_Closed.GO_Self.SetActive(!isRunning);
        Body.Caption.Locale = isRunning ? LocaleKey.LEADERBOARD : LocaleKey.NEXT_IN;
        _countDown = () => Co_CountTime(isRunning ? CLS_Opened.TMP_LeftTime : CLS_Closed.TMP_LeftTime, dueDate, doneCallback);
        if (IsActiveAndEnabled) this.SwapCoroutine(ref _coCountTime, _countDown());
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (_isRunning) _onClick?.Invoke();
    }

    protected override void OnEnabled()
    {
        if (_countDown is not null) this.SwapCoroutine(ref _coCountTime, _countDown());
    }

    private IEnumerator Co_CountTime(Text label, DateTime dueDate, Action doneCallback)
    {
        while (dueDate > User.LocalNow)
        {
            label.Value = TimeUtil.GetRemainTimeText(dueDate - User.LocalNow);
            yield return null;
        }

        label.Value = "0m 0s";
        yield return null;
        while (!_isEnable() || FocusOverlayHelper.IsActive || PopupManager.Instance.Count > 0) yield return null;
        // Whoever is called may start the next countdown.
        _countDown = null;
        doneCallback();
    }
}
