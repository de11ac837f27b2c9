/*
 * Loads a hand-written save of boosts with kinds that don't exist and a negative count, and checks
 * what is left of it.
 */
using Coilrun.BoostItem;
using Engine;
using Ostrel.Core;
using Ostrel.Statics;

namespace Game.Tests.Coilrun.BoostItem;

public sealed class BoostItemManagerTests
{
    [Fact]
    public void A_kind_that_nobody_knows_costs_the_player_none_of_the_others()
    {
        using var host = TestHost.Start();
        FileSaveUtil.Save("boost_item_save_data", """{"Speed":2,"Foo":1,"Unknown":5,"Magnet":-3}""", true, true);

        var errors = host.Lines(ELogKind.Error);

        // Asked for after the save is written and the errors are being collected, so that loading
        // is seen.
        var items = BoostItemManager.Instance;

        // Level is missing and Magnet is negative; both read as 0. Foo is the one entry that is
        // reported.
        Assert.Equal((0, 2, 0), (items.GetItemCount(EBoostType.Level), items.GetItemCount(EBoostType.Speed), items.GetItemCount(EBoostType.Magnet)));
        Assert.Contains("Foo", Assert.Single(errors), StringComparison.Ordinal);
    }
}
