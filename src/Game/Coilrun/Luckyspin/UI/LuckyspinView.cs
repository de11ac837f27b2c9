using Coilrun.Popup;
using Coilrun.Util;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.Statics;

namespace Coilrun.Luckyspin.UI;

/// <summary>Shows the wheel that can be turned today. After the last free spin the usual one turns into the special one.</summary>
public sealed class LuckyspinView : LuckyspinView_Base, IClosable, IAutoPlayable
{
    private Func<ELuckyspinGrade>? _onGetCurrentGrade;
    private Action? _onHide;

    /// <summary>One for each wheel. Set by the template like what follows.</summary>
    public IReadOnlyList<RoulettePanel> PanelList { get; init; } = null!;

    public RouletteTranslatePanel TranslatePanel { get; init; } = null!;

    public SimpleViewAnimator ViewAnimator { get; init; } = null!;

    Button IAutoPlayable.NextButton => BTN_Close;

    /// <param name="instDict">The wheels. Without one of them, the other never turns into it.</param>
    /// <param name="onGetCurrentGrade">Which of them is to be shown.</param>
    /// <param name="onClickSpinButton">The player wants to turn one.</param>
    public void Init(
        IReadOnlyDictionary<ELuckyspinGrade, ILuckyspinRouletteInst> instDict,
        Func<ELuckyspinGrade> onGetCurrentGrade,
        Action<ELuckyspinGrade> onClickSpinButton)
    {
        _onGetCurrentGrade = onGetCurrentGrade;
        foreach (var panel in PanelList)
        {
            if (instDict.TryGetValue(panel.GradeType, out var inst)) panel.Init(inst, onClickSpinButton);
        }

        if (instDict.TryGetValue(ELuckyspinGrade.Normal, out var usual) && instDict.TryGetValue(ELuckyspinGrade.Special, out var special))
            TranslatePanel.Init(usual, special);
        Refresh();
    }

    /// <param name="onHide">Told to close it.</param>
    public void Show(bool isImmediate, Action onHide)
    {
        _onHide = onHide;
        ViewAnimator.Show(isImmediate);
    }

    public void Close() => _onHide?.Invoke();

    /// <summary>Turns a wheel. Until it is free again, nothing can be pressed.</summary>
    /// <param name="grade">Which wheel.</param>
    /// <param name="item">The prize.</param>
    /// <param name="onObtainItem">Called once, when the player has seen what he won. It calls back when he has looked at it.</param>
    public void Spin(ELuckyspinGrade grade, ILuckyspinItemInst item, Action<Action> onObtainItem)
    {
        var panel = PanelList.First(panel => panel.GradeType == grade);
        GO_TouchBlocker.SetActive(true);
        SensoryFeedbackManager.DoFeedback(grade == ELuckyspinGrade.Normal
            ? ESensoryFeedbackMoment.Luckyspin_Normal_Start : ESensoryFeedbackMoment.Luckyspin_Special_Start);
        panel.Spin(item, onObtainItem, () =>
        {
            // There is no way back: a new day that begins now shows when the view is next opened.
            bool isUsedUp = grade == ELuckyspinGrade.Normal && _onGetCurrentGrade?.Invoke() != grade;
            if (isUsedUp) StartRoutine(TranslatePanel.Co_TranslateRoulette(panel.PiecesRootLocalRotation, Refresh));
            else GO_TouchBlocker.SetActive(false);
        });
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        Close();
    }

    private void Refresh()
    {
        var current = _onGetCurrentGrade?.Invoke();
        foreach (var panel in PanelList)
        {
            if (panel.GradeType == current) panel.Show(isImmediate: true);
            else panel.Hide();
        }

        GO_TouchBlocker.SetActive(false);
    }
}
