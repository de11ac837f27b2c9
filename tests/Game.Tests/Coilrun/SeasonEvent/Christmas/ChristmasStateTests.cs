/*
 * Saves a good state, overwrites it under the same name with damaged text, and checks that loading
 * returns the good one.
 */
using Coilrun.SeasonEvent.Christmas;
using Engine;
using Ostrel.Core;

namespace Game.Tests.Coilrun.SeasonEvent.Christmas;

public sealed class ChristmasStateTests : IDisposable
{
    private readonly Host _host = TestHost.Start();

    public void Dispose() => _host.Dispose();

    [Theory]
    [InlineData("""{"k_ch_c": "5", "k_ch_s_p_c_3": "many"}""")]
    [InlineData("""{"k_ch_c": null}""")]
    [InlineData("[]")]
    public void A_file_that_nobody_can_have_written_gives_way_to_the_one_before(string damaged)
    {
        var saved = new SaveFile<ChristmasState>("winter");
        saved.Save(new ChristmasState { Currency = 185, IsJoined = true, PurchaseCounts = { [3] = 2 } });
        // Comes after the good save, so the load must reject this text and still find 185, true
        // and 2.
        FileSaveUtil.Save("winter", damaged, true, true);
        var state = saved.Load();
        Assert.Equal((185, true, 2), (state.Currency, state.IsJoined, state.PurchaseCounts[3]));
    }
}
