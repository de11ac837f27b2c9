/*
 * Checks the saved counters of game events and the listeners attached to them, each test on a
 * fresh host. AddValue both raises the stored total and tells the listeners of that event.
 */
using Coilrun.GlobalEvent;
using Engine;
using Ostrel.Core;
using Ostrel.Statics;

namespace Game.Tests.Coilrun.GlobalEvent;

public sealed class GlobalEventManagerTests : IDisposable
{
    private readonly Host _host = TestHost.Start();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Counts_go_on_beside_those_that_only_another_version_of_the_game_knows()
    {
        // Written before the manager is first used, so it reads these counts as an earlier
        // session's. Ride_Bicycle must not stop the others from loading: Kill_Boss goes from 3 to
        // 4 and Die from nothing to 1.
        new SaveFile<Dictionary<string, long>>("gl_ev_sa_da", ESaveStyle.Plain).Save(new() { ["Kill_Boss"] = 3, ["Ride_Bicycle"] = 5 });
        GlobalEventManager.AddValue(EGlobalEventType.Kill_Boss, 1);
        GlobalEventManager.AddValue(EGlobalEventType.Die, 1);
        Assert.Equal((4, 1), (GlobalEventManager.GetAccumValue(EGlobalEventType.Kill_Boss), GlobalEventManager.GetAccumValue(EGlobalEventType.Die)));
    }

    [Fact]
    public void Nobody_takes_the_place_of_another_listener()
    {
        var errors = _host.Lines(ELogKind.Error);
        var heard = new List<string>();
        GlobalEventManager.AddListner(EGlobalEventType.Get_Gem, "1", isAccum: false, gems => heard.Add($"first {gems}"));
        GlobalEventManager.AddListner(EGlobalEventType.Get_Gem, "1", isAccum: false, gems => heard.Add($"second {gems}"));
        GlobalEventManager.AddValue(EGlobalEventType.Get_Gem, 7);
        // Both listeners use the same event and key. The first stays, and the second is refused
        // with one logged error instead of replacing it.
        Assert.Equal(["first 7"], heard);
        Assert.Single(errors);
    }
}
