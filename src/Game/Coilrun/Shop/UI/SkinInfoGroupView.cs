using Coilrun.Util;
using Engine.Motion;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.UI;
using Ostrel.Util;

namespace Coilrun.Shop.UI;

/// <summary>Shows the skins of a pack.</summary>
public sealed class SkinInfoGroupView : SkinInfoGroupView_Base, IAutoPlayable
{
    private const string SKIN_INFO_VIEW_PATH = "Shop/SkinInfoView";

    private const int Columns = 2;

    private const float CardTime = 0.24f; // seconds that the popup's own takes
    private const float StepTime = 0.12f;

    // Of a third row one sees so much that it doesn't stay unnoticed.
    private const float MostRows = 2.4f;

    /// <summary>Set by the template.</summary>
    public ScreenFrame Frame { get; init; } = null!;

    Button IAutoPlayable.NextButton => BTN_Close;

    public void ShowPackageInfo(BaseIapPackage package)
    {
        foreach (var skin in package.Skins) ObjectUtil.OpenView<SkinInfoView>(SKIN_INFO_VIEW_PATH, RTF_GridLayout)?.SetData(skin);
        SR_Skins.Place.Height *= MathF.Min(MathF.Ceiling((float)package.Skins.Count() / Columns), MostRows);
        PopIn();
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (button == BTN_Close) Frame.Close();
    }

    // The card first, then the skins, and last what holds for all of them.
    private void PopIn()
    {
        var (skins, note) = (SR_Skins.Transform, LBL_Note.Transform);
        skins.LocalScale = note.LocalScale = default;
        new Sequence().Interval(CardTime)
            .Append(skins.ScaleTo(1, StepTime).Ease(EEase.OutBack))
            .Append(note.ScaleTo(1, StepTime).Ease(EEase.OutBack));
    }
}
