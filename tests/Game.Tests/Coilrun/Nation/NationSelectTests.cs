/*
 * Opens the list of nations in a game run and checks what it reports and when it can be closed.
 */
using Coilrun.TeamMode;
using Engine;
using Engine.UI;
using Ostrel.Statics;
using Ostrel.Util;
using Players;

namespace Game.Tests.Coilrun.Nation;

public sealed class NationSelectTests
{
    [Fact]
    public void A_choice_is_told_and_marked_and_the_list_closes_once_it_stands()
    {
        using var run = new GameRun();
        var (nations, told) = (NationData.DataList, new List<NationData>());
        var view = ObjectUtil.OpenView<NationSelectView>("Nation/NationSelectView")!;
        view.Show(nations, nations[1].code_int, told.Add);
        // Comes right after Show, before the run has made a step, and must have no effect: the
        // view is still there a second later.
        view.HideAndDestroy(false);
        run.Run(1);
        Assert.False(view.IsGone());

        view.SceneObject.GetAllInChildren<NationSelectButton>().First().SceneObject.GetInChildren<Button>()!.Click();
        // One click, but two entries: Show itself already tells the nation it was given as chosen.
        Assert.Equal([nations[1], nations[0]], told);
        run.Run(1);
        view.HideAndDestroy(false);
        run.Run(1);
        Assert.True(view.IsGone());
        Assert.Empty(run.Errors);
    }
}
