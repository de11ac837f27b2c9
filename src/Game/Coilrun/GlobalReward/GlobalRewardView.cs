/*
 * Plays the reward screen: the title grows in while the panels appear in turn, and only then does
 * the button come that claims everything. Init has to follow the opening of the view, as it
 * supplies the context that the coroutines, the button and the destruction work with. The view
 * grants nothing itself. It calls OnClaim, fades away once that reports back, and calls OnGone
 * when it is destroyed.
 */
using System.Collections;
using System.Numerics;
using Coilrun.Util;
using Engine;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.GlobalReward;

/// <summary>Lays out rewards one after another. The player takes them all with one press.</summary>
public sealed class GlobalRewardView : GlobalRewardView_Base, IAutoPlayable
{
    private const string PATH_PANEL_VIEW = "GlobalReward/GlobalRewardPanel";

    /// <summary>
    /// The manager switches to its extra view above the same count, by a constant of its own;
    /// nothing ties the two together.
    /// </summary>
    private const int ManyPanels = 8;
    private const int FewPanels = 3;
    private const float PanelDelay = 0.3f; // seconds
    private const float ShortPanelDelay = 0.1f;
    private const float CloseDelay = 0.5f;
    private const float TitleTime = 0.25f;
    private const float TitleBounceTime = 0.2f;
    private const float TitleBounceScale = 1.2f;
    private const float FlashTime = 0.4f;

    // The only one is the star of the screen.
    private const float AloneScale = 1.45f;

    private RewardViewContext? _context;
    private bool _isLanded;

    private static AnimationCurvePreset Curves => AnimationCurveHelper.Preset;

    /// <summary>How large a panel's cell is drawn.</summary>
    public float PanelScale { get; init; } = 1;

    /// <summary>
    /// Stays inactive until Co_ShowResult has gone through all panels.
    /// </summary>
    Button IAutoPlayable.NextButton => BTN_Close;

    public void Init(RewardViewContext context)
    {
        _context = context;
        TMP_Title.Locale = context.IsShop ? LocaleKey.REWARD_TITLE_SHOP : LocaleKey.REWARD;
        TF_Title.LocalScale = Vector3.Zero;
        IMG_Title_Mask.Color = Color.White.WithAlpha(0);
        BTN_Close.SceneObject.SetActive(false);
        StartRoutine(Co_ShowTitle());
        StartRoutine(Co_ShowResult(context));
    }

    public override void OnButtonEvent(Button button)
    {
        if (button != BTN_Close || _context is null) return;
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        // The button leaves before the grants begin, because they can take a while: a skin that is
        // revealed reports back only when its view has gone. The fade waits for the last of them.
        BTN_Close.FadeOut();
        _context.OnClaim(() => TemporaryViewHelper.FadeAway(this));
    }

    /// <summary>
    /// The caller's callback hangs on the destruction, not on the end of the grants, so it comes
    /// after the fade.
    /// </summary>
    protected override void OnDestroyed() => _context?.OnGone?.Invoke();

    private IEnumerator Co_ShowTitle()
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.GlobalReward_Title_Show);
        yield return SimpleLerp.Co_LerpScale(TF_Title, Curves.EaseOutBack, TitleTime);
        // Not yielded, so the bounce runs alongside the flash below.
        StartRoutine(SimpleLerp.Co_BounceScale(TF_Title, new Vector3(TitleBounceScale), Curves.EaseInOut, TitleBounceTime));
        yield return SimpleLerp.Co_LerpColor(IMG_Title_Mask, Color.White.WithAlpha(0), Color.White, FlashTime, Curves.EaseCycle);
        IMG_Title_Mask.Color = Color.White.WithAlpha(0);
    }

    private IEnumerator Co_ShowResult(RewardViewContext context)
    {
        float scale = context.Rewards.Count == 1 ? PanelScale * AloneScale : PanelScale;
        // PanelScale cancels out: the cell grows by 1.45 for a single reward and keeps its size
        // otherwise. It is multiplied in place, so this must run once per view.
        GLG_Layout.Cell *= scale / PanelScale;
        // Eight rewards take about 2.4 seconds to appear, nine only about 0.9.
        float delay = context.Rewards.Count > ManyPanels ? ShortPanelDelay : PanelDelay;
        // Each has its place from the start, so that none moves aside for the next.
        var panels = context.Rewards
            .Select(_ => ObjectUtil.OpenView<GlobalRewardPanel>(PATH_PANEL_VIEW, GLG_Layout.Transform)).ToList();
        for (int i = 0; i < panels.Count; i++)
        {
            // A panel that failed to open keeps its entry as null, so that index i still fits the
            // rewards.
            if (panels[i] is { } panel)
            {
                panel.Show(context.Rewards[i], scale, OnLanded);
                SR_Layout.GlideTo((RectTransform)panel.Transform);
            }

            yield return CoroutineUtil.WaitForSeconds(delay);
        }

        yield return CoroutineUtil.WaitForSeconds(CloseDelay);
        BTN_Close.SpringUp();
        PTC_BG.Restart();
    }

    // Each of a few is heard, of many only the first.
    private void OnLanded()
    {
        // Three rewards give feedback three times; four give the other kind once, at the first
        // landing.
        bool isFew = _context is { Rewards.Count: <= FewPanels };
        if (isFew) SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.GlobalReward_Result_Panel_Create);
        else if (!_isLanded) SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.GlobalReward_Result_Panel_Create_2);
        _isLanded = true;
    }
}
