/*
 * Checks that the growth watch finds what matches leave in memory and names its holder. One test
 * repeats the same leaks until they are reported, the other keeps a single finished match
 * reachable.
 */
using System.Collections;
using Coilrun;
using Coilrun.Field;
using Coilrun.UserData;
using Engine;
using Ostrel.Core;
using Players;
using Soak.Watching;

namespace Soak.Tests.Watching;

public class GrowthWatchTests
{
    /// <summary>
    /// The first nine leaks must pass in silence, and only the tenth is reported.
    /// </summary>
    private const int Matches = 10;

    [Fact]
    public void What_each_match_leaves_is_found_and_named()
    {
        using var run = new GameRun();
        var watch = new GrowthWatch();
        watch.OnStart(run);
        for (int match = 1; match < Matches; match++)
        {
            Leave(run);
            Assert.Empty(watch.FindAtHome(run));
        }

        Leave(run);
        string found = string.Join('\n', watch.FindAtHome(run));
        Assert.Contains("WalletModel.OnChangedCoinEvent", found);
        Assert.Contains("Listener.Hear", found);
        Assert.Contains("RoutineRunner", found);
        Assert.Contains("Forgotten", found);
    }

    [Fact]
    public void A_match_that_something_still_holds_is_found_and_so_is_who_holds_it()
    {
        using var run = new GameRun();
        var watch = new GrowthWatch();
        watch.OnStart(run);
        // Taken before the lobby is entered, so the reference outlives the match.
        run.Host.Get<Memories>().Last = run.Match;
        GameFlowManager.Instance.EnterLobby();
        run.Run(1);
        Assert.Contains("Memories.Last", Assert.Single(watch.FindAtHome(run)));
    }

    /// <summary>
    /// Leaves one of each: an event listener, a running coroutine and a scene object.
    /// </summary>
    private static void Leave(GameRun run)
    {
        // Hear is an instance method, so the event keeps each new Listener alive.
        UserDataManager.Wallet.OnChangedCoinEvent += new Listener().Hear;
        App.Coroutine(Co_Wait());
        _ = new SceneObject("Forgotten");
    }

    /// <summary>
    /// Never ends, so whatever runs it stays too.
    /// </summary>
    private static IEnumerator Co_Wait()
    {
        while (true) yield return null;
    }

    private sealed class Listener
    {
        public void Hear(long balance)
        {
        }
    }

    private sealed class Memories
    {
        public FieldManager? Last { get; set; }
    }
}
