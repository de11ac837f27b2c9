using Ostrel.Util.Cheat;

namespace Samples.Ostrel.Util.Cheat;

/// <summary>A group that was opened, with a cheat of each kind.</summary>
internal sealed class CheatItemsSample : CheatViewSample
{
    protected override void Fill(CheatView view)
    {
        base.Fill(view);
        view.GetInChildren<CheatGroupButton>()!.GroupButton.Click();
        view.GetInChildren<CheatItemSlider>()!.Header.InfoButton.Click();
    }
}
