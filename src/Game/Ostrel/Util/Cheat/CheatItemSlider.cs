/*
 * Lists a cheat that is set by a position, which takes effect when the execute button is pressed,
 * not while the slider moves.
 */
using Engine.UI;
using Ostrel.Util.Cheat.Context;

namespace Ostrel.Util.Cheat;

public sealed class CheatItemSlider : BehaviourBase
{
    public CheatHeader Header { get; init; } = null!;

    public Slider Slider { get; init; } = null!;

    public Button ExecuteButton { get; init; } = null!;

    /// <param name="cheatContext">What it is.</param>
    /// <param name="status">The position that was applied last, as text.</param>
    public void Init(CheatSliderContext cheatContext, string status)
    {
        Header.Init(cheatContext.Name, cheatContext.Description);
        // An empty or unreadable status gives 0. This parses with the current culture, as the
        // saved text was formatted, so change both together.
        Slider.Value = float.TryParse(status, out float position) ? position : 0;
        ExecuteButton.Clicked += _ => cheatContext.OnClick(Slider.Value);
    }
}
