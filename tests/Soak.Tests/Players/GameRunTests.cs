/*
 * Checks, for the Christmas shop and the skin slot, that a match can start while the window is
 * open. The test never closes it, so StartMatch has to get past it.
 */
using Coilrun.SeasonEvent.Christmas;
using Coilrun.SkinSlot;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Players;

namespace Soak.Tests.Players;

/// <summary>A simulated player gets past whatever opens above the lobby.</summary>
public sealed class GameRunTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void He_starts_the_next_match_from_below_a_window(bool isMarket)
    {
        using var run = new GameRun(start: new DateTime(2026, 12, 24, 12, 0, 0, DateTimeKind.Utc));
        GameRun.EnterLobbyAfter(matches: 5);
        run.ComeHome();
        if (isMarket) ChristmasEventManager.Instance.ShowShopView();
        else SkinSlotManager.Show(stage: 5, new SourceInfo(ECurrencySource.Shop), doneCallback: null);
        run.StartMatch();
        // Progress above 0 proves that the match really runs.
        run.RunUntil(() => run.Match is { Progress: > 0 }, 10);
    }
}
