using System.Collections;
using System.Globalization;
using System.Numerics;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Luckyspin.UI;

/// <summary>One of the wheels with what turns it.</summary>
public sealed class RoulettePanel : RoulettePanel_Base
{
    private const float SpinSparklingBulbsInterval = 0.2f; // seconds, as below
    private const float PrizeTime = 2; // while the prize is on its way

    private ILuckyspinRouletteInst? _rouletteInst;
    private Action<ELuckyspinGrade>? _onClickSpinButton;
    private Action<Action>? _onObtainItem;

    /// <summary>Which wheel it shows. Set by the template like what follows.</summary>
    public ELuckyspinGrade GradeType { get; init; } = ELuckyspinGrade.Unknown;

    public RouletteBoard Board { get; init; } = null!;

    public SimpleViewAnimator ViewAnimator { get; init; } = null!;

    public float SpinDuration { get; init; } = 3;

    /// <summary>Full turns.</summary>
    public int SpinCount { get; init; } = 10;

    /// <summary>How it starts and slows down.</summary>
    public Curve ToTargetCurve { get; init; } = Curve.From(EEase.InOutQuad);

    public float AppearHighlightDuration { get; init; } = 2;

    public Curve AppearHighlightCurve { get; init; } = Curve.From(EEase.InOutQuad);

    public Quaternion PiecesRootLocalRotation => Board.PiecesRootLocalRotation;

    public void Init(ILuckyspinRouletteInst inst, Action<ELuckyspinGrade> onClickSpinButton)
    {
        (_rouletteInst, _onClickSpinButton) = (inst, onClickSpinButton);
        Board.Init(inst);
        RefreshButtons(inst);
    }

    public void Show(bool isImmediate)
    {
        SceneObject.SetActive(true);
        ViewAnimator.Show(isImmediate);
    }

    public void Hide() => SceneObject.SetActive(false);

    /// <summary>Turns the wheel to a prize.</summary>
    /// <param name="item">The prize.</param>
    /// <param name="onObtainItem">
    /// Called when the prize has lit up, or at once when the wheel is taken away before. It calls back when the player has looked
    /// at it: a skin is shown over the wheel.
    /// </param>
    /// <param name="doneCallback">Called a little later, when the wheel is free again.</param>
    public void Spin(ILuckyspinItemInst item, Action<Action> onObtainItem, Action doneCallback)
    {
        _onObtainItem = onObtainItem;
        StartRoutine(Co_Spin(item, doneCallback));
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        _onClickSpinButton?.Invoke(GradeType);
    }

    // The wheel's state changes by itself: a rest ends, a day begins.
    protected override void LateUpdate()
    {
        if (_rouletteInst is not null) RefreshButtons(_rouletteInst);
    }

    protected override void OnDisabled() => ObtainItem(static () => { });

    private void ObtainItem(Action seen)
    {
        var obtain = _onObtainItem;
        _onObtainItem = null;
        obtain?.Invoke(seen);
    }

    private IEnumerator Co_Spin(ILuckyspinItemInst item, Action doneCallback)
    {
        Board.StartSparklingBulbs(SpinSparklingBulbsInterval);
        yield return Board.Co_SpinPiecesToItem(SpinCount, item, SpinDuration, ToTargetCurve);
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Luckyspin_Stop);
        yield return Board.Co_AppearHighlight(item, AppearHighlightDuration, AppearHighlightCurve);
        Board.StartSparklingBulbs();
        var waiter = new CoroutineWaiter();
        ObtainItem(waiter.Signal);
        yield return CoroutineUtil.WaitForSeconds(PrizeTime);
        yield return waiter.Wait();
        Board.SetHighlight(item, false);
        doneCallback();
    }

    private void RefreshButtons(ILuckyspinRouletteInst inst)
    {
        bool isEmpty = !inst.HasCount, isCooling = !isEmpty && inst.IsCooling, isReady = !isEmpty && !isCooling;
        bool isFree = isReady && inst.SpinCostType == ELuckyspinCost.Free;
        BTN_FreeSpin.SceneObject.SetActive(isFree);
        BTN_ExtraSpin.SceneObject.SetActive(isReady && !isFree);
        BTN_Cooltime.SceneObject.SetActive(isCooling);
        BTN_Empty.SceneObject.SetActive(isEmpty);
        TMP_Count.SceneObject.SetActive(!isFree);
        if (isCooling) TMP_Cooltime.Value = inst.CurrentCooltime.ToString(@"hh\:mm\:ss", CultureInfo.InvariantCulture);
        if (!isFree) TMP_Count.Value = $"{LocaleKey.TODAYS_LIMIT_COUNT.Locale()} : {inst.SpinMaxCount - inst.DailySpinCount}";
    }
}
