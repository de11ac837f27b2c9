/*
 * Shows one gift of the ladder and passes on the player's claim to it. Init must come first, for
 * it stores the context that all else reads and fills in what depends only on the gift. Refresh
 * then follows each change of state and compares it with the state before to choose the
 * animations. A press on the get button goes out through the context, and the callback handed
 * along with it opens the button again.
 */
using Coilrun.CurrencyHUD;
using Coilrun.Util;
using Engine.Content;
using Engine.UI;
using Ostrel.Util;

namespace Coilrun.StepUp;

/// <summary>A step of the ladder with the gift that stands on it.</summary>
public sealed class SubStepUpPanel : SubStepUpPanel_Base, IStepUpPanel
{
    private const string ANI_STAMP = "Stamp";
    private const float BUTTON_INTERVAL = 1; // seconds
    private const float TakenAlpha = 0.4f;

    private StepUpPanelContext _context = null!; // by Init
    private StepUpIcon? _icon;
    private EStepUpPanelState _state;
    /// <summary>
    /// Guards the claim by itself: the button can look usable while this still refuses the press.
    /// </summary>
    private bool _isEnableButton;

    /// <summary>Set by the template like what follows.</summary>
    public UIHighlighter PanelHighlighter { get; init; } = null!;

    public UIHighlighter ButtonHighlighter { get; init; } = null!;

    public RectTransform Rect => (RectTransform)Transform;

    private bool IsFree => _context.Inst.RVCount == 0;

    public void Init(StepUpPanelContext context)
    {
        _context = context;
        _icon = StepUpFace.CreateIcon<StepUpIcon>(context.Inst, TF_Icon);
        StepUpFace.Describe(TMP_Desc, context.Inst, static value => CurrencyHUDManager.GetCurrencyUnit(value, useNumberSymbol: true));
        BTN_Get.Style = Host.Content.Theme.Find<ButtonStyle>(IsFree ? "go" : "video");
        GO_AdIMG.SetActive(!IsFree);
        RTF_GetTMP.SceneObject.SetActive(IsFree);
    }

    public void Refresh(EStepUpPanelState state)
    {
        var before = _state;
        _state = state;
        bool isCompleted = state == EStepUpPanelState.Completed, isReady = state == EStepUpPanelState.Ready;
        GO_Dimd.SetActive(!isReady);
        GO_ReceiveSign.SetActive(isCompleted);
        BTN_Get.SceneObject.SetActive(!isCompleted);
        _icon?.Active(isReady);
        CVG_Reward.Alpha = isCompleted ? TakenAlpha : 1;
        if (isCompleted)
        {
            TMP_Desc.Value = "";
            // Only the step from Ready to Completed stamps; refreshing a taken gift again stays
            // still.
            if (before == EStepUpPanelState.Ready) AMT_Stamp.Play(ANI_STAMP);
        }
        else if (isReady)
        {
            ButtonHighlighter.Stop_Highlight();
            ButtonHighlighter.Do_Highlight(loop: true);
            // After Lock, Enable is left for the highlight to call, so presses until then do
            // nothing.
            if (before == EStepUpPanelState.Lock) PanelHighlighter.Do_Highlight(Enable);
            else Enable();
            if (IsFree) _context.Inst.ShowGuide(BTN_Get.Place);
        }
        else
        {
            _isEnableButton = false;
        }
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (button == BTN_Reward)
        {
            _context.ShowRewardInfo(BTN_Reward.Place);
            return;
        }

        if (!_isEnableButton || button != BTN_Get) return;
        _isEnableButton = false;
        BTN_Get.IsInteractable = false;
        _context.GetReward(BTN_Get.Transform.Position, () =>
        {
            // No video came, or he left it: the gift still waits.
            BTN_Get.IsInteractable = true;
            // The button looks usable at once, but presses count again only after BUTTON_INTERVAL.
            this.Invoke(CoroutineUtil.WaitForSeconds(BUTTON_INTERVAL), Enable);
        });
    }

    /// <summary>
    /// May run late, after a wait or a highlight, so it looks at the state of that moment.
    /// </summary>
    private void Enable() => _isEnableButton = _state == EStepUpPanelState.Ready;
}
