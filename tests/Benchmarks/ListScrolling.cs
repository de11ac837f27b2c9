/*
 * Measures a host step while a long list moves, once with 10 rows and once with 300, to show
 * whether the cost grows with the rows. Each size gets a host of its own and half a second to
 * settle before measuring.
 */
using Coilrun.Field;
using Engine;
using Ostrel.UI;
using Ostrel.Util;

namespace Benchmarks;

/// <summary>What a frame costs while a list is being scrolled.</summary>
internal static class ListScrolling
{
    public static void Print()
    {
        foreach (int rows in (int[])[10, 300])
        {
            using var host = new Host();
            var list = ObjectUtil.LoadAndInstantiate<LongList>("UI/Kit/LongList", null)!;
            list.Show<RankingCardView>(rows, "Field/UI/RankingCard", 76, (card, i) => card.SetText($"Player {i}", $"{i + 1}", "1.2K"));
            host.Run(0.5);
            int frame = 0;
            var cost = Measurement.Of(() =>
            {
                // Runs from 1 down to 0.001 in 1000 frames and then jumps back to 1; frame 250 is
                // at 0.75.
                list.View.Position = 1 - (frame++ % 1000 / 1000f);
                host.Step(1 / 60.0);
            });
            Report.Show($"scrolling {rows} rows (0.5 at most)", "F3", cost.Milliseconds);
        }
    }
}
