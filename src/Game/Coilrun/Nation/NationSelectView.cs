using Coilrun.Util;
using Engine.Overlay;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.Statics;
using Ostrel.UI;
using Ostrel.Util;

namespace Coilrun.TeamMode;

/// <summary>Lets a player choose a nation by its flag. Whoever opens it keeps the choice; nobody does yet.</summary>
public sealed class NationSelectView : NationSelectView_Base, IAutoPlayable
{
    private const string PATH_BUTTON = "Nation/NationSelectButton";
    private const string PATH_ICON = "Icon/Nation/";
    private const int CELL_COUNT_X = 3;
    private const float CELL_HEIGHT = 110;

    private readonly Dictionary<NationSelectButton, NationData> _buttonDict = [];

    public ScreenFrame Frame { get; init; } = null!;

    Button IAutoPlayable.NextButton => BTN_Close;

    /// <param name="nationList">What there is to choose from.</param>
    /// <param name="userNationCode">The nation chosen before. If it is among them, it is told at once.</param>
    /// <param name="onSelect">Told each choice.</param>
    public void Show(IReadOnlyList<NationData> nationList, int userNationCode, Action<NationData> onSelect)
    {
        // A free row at the end shows that there is no more.
        RTF_Content.Height = CELL_HEIGHT * (1 + (nationList.Count / CELL_COUNT_X));
        foreach (var nation in nationList)
        {
            if (ObjectUtil.OpenView<NationSelectButton>(PATH_BUTTON, RTF_Content) is not { } button) return;
            button.Init(Host.Content.Get<Picture>($"{PATH_ICON}{nation.code_string}"), () => Select(button, onSelect));
            _buttonDict.Add(button, nation);
            if (nation.code_int != userNationCode) continue;
            button.Check(true);
            onSelect(nation);
        }
    }

    /// <param name="immediate">Only stops answering; whoever opened it takes it away.</param>
    public void HideAndDestroy(bool immediate)
    {
        if (immediate) Frame.Get<CanvasGroup>()!.IsInteractable = false;
        else if (Frame.IsStill) Frame.Close();
    }

    public override void OnButtonEvent(Button button)
    {
        if (button != BTN_Close) return;
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        HideAndDestroy(false);
    }

    private void Select(NationSelectButton chosen, Action<NationData> onSelect)
    {
        onSelect(_buttonDict[chosen]);
        foreach (var button in _buttonDict.Keys) button.Check(button == chosen);
        chosen.Bounce();
    }
}
