using Coilrun.Util;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.UI;
using Ostrel.Util;

namespace Coilrun.Shop.UI;

/// <summary>Shows the skins of a pack.</summary>
public sealed class SkinInfoGroupView : SkinInfoGroupView_Base, IAutoPlayable
{
    private const string SKIN_INFO_VIEW_PATH = "Shop/SkinInfoView";

    /// <summary>Set by the template.</summary>
    public ScreenFrame Frame { get; init; } = null!;

    Button IAutoPlayable.NextButton => BTN_Close;

    public void ShowPackageInfo(BaseIapPackage package)
    {
        foreach (var skin in package.Skins) ObjectUtil.OpenView<SkinInfoView>(SKIN_INFO_VIEW_PATH, RTF_GridLayout)?.SetData(skin);
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (button == BTN_Close) Frame.Close();
    }
}
