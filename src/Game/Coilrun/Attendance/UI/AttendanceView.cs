using System.Collections;
using System.Numerics;
using Coilrun.CurrencyHUD;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Attendance.UI;

/// <summary>The board that pays for coming back: a week of gifts, the track below it, and today's gift to be taken.</summary>
public sealed class AttendanceView : AttendanceView_Base, IAutoPlayable
{
    private const string NoTime = "00:00";
    private const float FadeTime = 0.3f; // seconds, as all below
    private const float ButtonTime = 0.2f;
    private const float DimdAlpha = 0.8f;
    private const float BelowButtons = 14; // units from the lower edge
    private const float MiddleOfButtons = 112;
    private const float TimerScale = 1.7f;
    private const int LiftedOrder = 7; // above this view

    private AttendanceViewContext _context = null!; // by SetView
    private Action? _obDoneCallback;

    /// <summary>Set by the template like what follows.</summary>
    public WeeklyPanel WeeklyPanel { get; init; } = null!;

    public ProgressPanel ProgressPanel { get; init; } = null!;

    public CanvasGroup CanvasGroup { get; init; } = null!;

    Button? IAutoPlayable.NextButton => Array.Find([BTN_Claim, BTN_OBDone, BTN_Close], static button => button.IsActiveAndEnabled);

    private bool CanClaim => _context.Model.CanClaimWeeklyReward(_context.Model.WeeklyReceiveDay);

    private int Order => ((RectTransform)Transform).Order ?? 0;

    public void SetView(AttendanceViewContext context)
    {
        _context = context;
        ProgressPanel.SetView(context.Model.ProgressPanelModel, ShowInfo);
        WeeklyPanel.SetView(context.Model.WeeklyPanelModel, context.OnClickClaim, ShowInfo);
        HideAllButtons();
        EnableCheatButtons(false);
        StartRoutine(Co_CountDown());
        StartRoutine(Co_Show());
    }

    public void HideAllButtons()
    {
        foreach (var button in (Button[])[BTN_Claim, BTN_ADGetDouble, BTN_ADGetDoubleBonus]) button.FadeOut();
        foreach (var button in (Button[])[BTN_ADOneMore, BTN_ADOneMoreBonus, BTN_TapToContinue]) button.SceneObject.SetActive(false);
        // Then only the next gift is left to wait for.
        MoveTimer(inMiddle: !CanClaim);
    }

    /// <summary>Offers today's reward. When there is none to claim, the way out shows instead.</summary>
    public void SetButtonBeforeClaim(AttendanceModel model)
    {
        HideAllButtons();
        MoveTimer(inMiddle: false);
        if (!CanClaim)
        {
            BTN_Close.SpringUp();
            ShowTapToContinue();
            return;
        }

        BTN_Close.SceneObject.SetActive(false);
        BTN_Claim.SpringUp(ButtonTime);
        bool isCurrency = IsCurrencyDay(model, model.WeeklyReceiveDay);
        (isCurrency ? BTN_ADGetDouble : BTN_ADGetDoubleBonus).SpringUp(ButtonTime);
        TMP_GetDoubleBonusValue.Value = GetBonusText(model);
    }

    /// <param name="model">The player's days.</param>
    /// <param name="receiveDay">The day that he has just claimed.</param>
    public void SetButtonAfterClaim(AttendanceModel model, int receiveDay)
    {
        HideAllButtons();
        BTN_Close.SpringUp();
        MoveTimer(inMiddle: false);
        bool isCurrency = receiveDay < ATDWeeklyPanelData.LAST_REWARD_DAY && IsCurrencyDay(model, receiveDay);
        Unfold(isCurrency ? BTN_ADOneMore : BTN_ADOneMoreBonus);
        TMP_OneMoreBonusValue.Value = GetBonusText(model);
    }

    public void SetButtonAfterAnyOneMoreRV()
    {
        BTN_ADOneMore.SceneObject.SetActive(false);
        BTN_ADOneMoreBonus.SceneObject.SetActive(false);
    }

    public void ShowTapToContinue()
    {
        BTN_TapToContinue.SceneObject.SetActive(true);
        LBL_TapToContinue.SpringUp();
        MoveTimer(inMiddle: false);
    }

    /// <summary>Reads anew how long it is to the next reward.</summary>
    public void SetLeftTimeText()
    {
        var left = CanClaim ? TimeSpan.Zero : _context.GetTimeUntilMidnight();
        TMP_LeftTime.Value = left > TimeSpan.Zero ? TimeUtil.GetRemainTimeText(left) : NoTime;
        // Over a gift that can be taken there is nothing to wait for.
        GO_Timer.SetActive(!CanClaim);
    }

    /// <summary>The first claim ever has begun.</summary>
    public void SetOnboardingStepOnClaim()
    {
        Lighten(GO_OBGuideStep_1, () =>
        {
            BTN_Claim.Place.Order = null;
            WeeklyPanel.LowerDay();
        });
    }

    /// <summary>It is over: now the track is explained.</summary>
    /// <param name="obDoneCallback">Called when the player has read that.</param>
    public void SetOnboardingStep_2(Action obDoneCallback)
    {
        _obDoneCallback = obDoneCallback;
        ((RectTransform)ProgressPanel.Transform).Order = Order + LiftedOrder;
        // Over the track too, so that a press anywhere goes on.
        BTN_OBDone.Place.Order = Order + LiftedOrder + 1;
        Darken(GO_OBGuideStep_2);
        BTN_OBDone.SceneObject.SetActive(true);
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (button == BTN_Claim) _context.OnClickClaim();
        else if (button == BTN_ADGetDouble) _context.OnClickGetDouble();
        else if (button == BTN_ADGetDoubleBonus) _context.OnClickGetDoubleBonus(button.Transform.Position);
        else if (button == BTN_ADOneMore) _context.OnClickOneMore(button.Transform.Position);
        else if (button == BTN_ADOneMoreBonus) _context.OnClickOneMoreBonus(button.Transform.Position);
        else if (button == BTN_Close || button == BTN_TapToContinue) _context.OnClickClose();
        else if (button == BTN_OBDone) SetOnboardingStepDone();
        else if (button == BTN_AddDay_1) AddDay(-1);
        else if (button == BTN_AddDay_2) AddDay(-2);
        else if (button == BTN_AddDay_5) AddDay(-5);
    }

    private static string GetBonusText(AttendanceModel model) => "+" + CurrencyHUDManager.GetCurrencyUnit(model.RVBonusCoin, useNumberSymbol: true);

    private static bool IsCurrencyDay(AttendanceModel model, int day) =>
        model.WeeklyPanelModel.GetRewards(day) is [.., { RewardType: EPublicRewardType.Gem or EPublicRewardType.Coin_Fixed }];

    private static void Unfold(Button button)
    {
        button.SceneObject.SetActive(true);
        button.Transform.LocalScale = Vector3.UnitY;
        button.ScaleTo(1, ButtonTime).Ease(EEase.OutExpo);
    }

    // In place of the buttons, or below them.
    private void MoveTimer(bool inMiddle)
    {
        GO_Timer.Transform.StopTweens();
        ((RectTransform)GO_Timer.Transform).AnchorYTo(inMiddle ? MiddleOfButtons : BelowButtons, ButtonTime);
        GO_Timer.Transform.ScaleTo(inMiddle ? TimerScale : 1, ButtonTime);
    }

    private void ShowInfo(RewardUI reward)
    {
        if (_context.IsShowOB()) Host.Log.Info("_onClickBoxInfo - 온보딩이 아직 끝나지 않았습니다");
        else _context.ShowRewardInfo(reward.GetInfo(), reward.Rect, (RectTransform)Transform);
    }

    private void AddDay(int days)
    {
        _context.AddDayForCheat?.Invoke(days);
        _context.OnClickClose();
    }

    private void EnableCheatButtons(bool isEnable)
    {
        foreach (var button in (Button[])[BTN_AddDay_1, BTN_AddDay_2, BTN_AddDay_5]) button.SceneObject.SetActive(isEnable);
    }

    private IEnumerator Co_CountDown()
    {
        while (true)
        {
            SetLeftTimeText();
            yield return CoroutineUtil.WaitForSecondsUnscaled(1);
        }
    }

    private IEnumerator Co_Show()
    {
        // Only the board takes no press meanwhile: a skin that it still owed waits to be claimed in a view of its own.
        CanvasGroup.IsInteractable = false;
        CanvasGroup.Alpha = 0;
        BTN_Close.SceneObject.SetActive(false);
        GO_Mainframe.Transform.LocalScale = Vector3.Zero;
        ProgressPanel.ReadyToStartShowSequence();
        WeeklyPanel.ReadyToStartShowSequence();
        yield return CanvasGroup.FadeTo(1, FadeTime).Ease(EEase.OutExpo);
        yield return GO_Mainframe.Transform.ScaleTo(1, ButtonTime).Ease(EEase.OutBack);
        // Both at once: the week is what he came for.
        var week = new CoroutineWaiter();
        WeeklyPanel.StartShowSequence(week.Signal);
        yield return CoroutineWaiter.Call(ProgressPanel.StartShowSequence);
        yield return week.Wait();
        yield return CoroutineWaiter.Call(_context.BeforeEnableButton);

        SetButtonBeforeClaim(_context.Model);
        _context.TryShowDefenceView();
        if (!_context.Model.IsCompleteOB && CanClaim) SetOnboardingStep_1();
        EnableCheatButtons(_context.AddDayForCheat is not null);
        CanvasGroup.IsInteractable = true;
    }

    private void SetOnboardingStep_1()
    {
        BTN_Claim.Place.Order = Order + LiftedOrder;
        WeeklyPanel.LiftNextDay(Order + LiftedOrder);
        Darken(GO_OBGuideStep_1);
    }

    private void SetOnboardingStepDone()
    {
        _obDoneCallback?.Invoke();
        BTN_OBDone.SceneObject.SetActive(false);
        Lighten(GO_OBGuideStep_2, () => ((RectTransform)ProgressPanel.Transform).Order = null);
    }

    private void Darken(SceneObject guide)
    {
        guide.Transform.FadeIn();
        IMG_OBDimd.SceneObject.SetActive(true);
        IMG_OBDimd.Color = Color.White.WithAlpha(0);
        IMG_OBDimd.FadeTo(DimdAlpha, FadeTime).Ease(EEase.OutExpo);
    }

    // What was lifted above the dark goes back when that has gone: below it, it would flash.
    private void Lighten(SceneObject guide, Action lower)
    {
        guide.Transform.FadeOut();
        IMG_OBDimd.FadeOut(lower);
    }
}
