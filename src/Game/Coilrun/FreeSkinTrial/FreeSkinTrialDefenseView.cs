using System.Collections;
using System.Numerics;
using Coilrun.Preview;
using Coilrun.Skin;
using Coilrun.Snake;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.UI;
using Ostrel.Util;

namespace Coilrun.FreeSkinTrial;

/// <summary>The player has watched some of the videos for a skin and wants to give it back. The snake would rather stay.</summary>
public sealed class FreeSkinTrialDefenseView : FreeSkinTrialDefenseView_Base, IAutoPlayable
{
    private const string PREVIEW_PATH = "Preview/SkinPreview_Moving";
    private const double PopTime = 0.3; // seconds

    private Action? _answer;
    private Action? _onClickNo;

    /// <summary>Set by the template.</summary>
    public ScreenFrame Frame { get; init; } = null!;

    Button IAutoPlayable.NextButton => BTN_NO;

    /// <param name="skinItem">What he would lose.</param>
    /// <param name="onClickYes">He goes on. Either this or the next one is called once, when the view has gone.</param>
    /// <param name="onClickNo">He gives it back.</param>
    /// <param name="rvWatchCount">Videos watched.</param>
    /// <param name="needed">Videos that it takes.</param>
    public void Init(SkinItem skinItem, Action onClickYes, Action onClickNo, int rvWatchCount, int needed)
    {
        (_answer, _onClickNo) = (onClickYes, onClickNo);
        Frame.Closed += () => _answer?.Invoke();
        TMP_RVPriceValue.Value = $"{rvWatchCount}/{needed}";
        ShowSnake(skinItem);
        StartRoutine(Co_Show());
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (button == BTN_NO) _answer = _onClickNo;
        Frame.Close();
    }

    private void ShowSnake(SkinItem skinItem)
    {
        if (ObjectUtil.OpenView<SkinPreview>(PREVIEW_PATH, Transform) is not { } preview) return;
        RIMG_Preview.Texture = preview.RT;
        preview.RefreshSkin(skinItem);
        preview.Eyes.Mood = EMood.Worried;
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Offer_Skin_Preview);
    }

    private IEnumerator Co_Show()
    {
        Component[][] steps = [[GO_Gradation.Transform, RIMG_Preview], [RTF_RVPriceBG], [BTN_YES, BTN_NO]];
        foreach (var part in steps.SelectMany(static step => step)) part.Transform.LocalScale = Vector3.Zero;
        foreach (var step in steps)
        {
            yield return CoroutineUtil.WaitForSeconds(PopTime);
            foreach (var part in step) part.ScaleTo(1, PopTime).Ease(EEase.OutBack);
        }
    }
}
