/*
 * Checks where dead rivals come back and which rivals are given levels without eating. The
 * constructor starts the match and collects the rivals; the tests then set levels, sizes and
 * deaths by hand and let the run advance.
 */
using System.Numerics;
using Coilrun.Field;
using Coilrun.Snake;
using Players;

namespace Game.Tests.Coilrun.Field;

/// <summary>How a match keeps its player company.</summary>
public sealed class RivalTests : IDisposable
{
    private readonly GameRun _run = new();
    private readonly FieldManager _match;
    /// <summary>
    /// Collected once. A rival that returns is the same object, so IsDead tells who is back.
    /// </summary>
    private readonly EnemySnake[] _rivals;

    public RivalTests()
    {
        _run.Press("BTN_TapToStart");
        _match = _run.Match!;
        _rivals = [.. _run.Host.FindAll<EnemySnake>()];
    }

    public void Dispose() => _run.Dispose();

    [Fact]
    public void Who_comes_back_is_out_of_the_player_s_reach_and_beside_nobody()
    {
        const int MostSteps = 60 * 60;
        // Twenty rivals of scale 10 crowd the arena, so that a careless choice of place would soon
        // land beside one.
        var large = _rivals[..20];
        foreach (var rival in large)
        {
            rival.SetLevel(600);
            rival.BaseStat.SetScale(new Vector3(10));
        }

        var dead = _rivals[20..].ToList();
        foreach (var rival in dead) rival.Die(ESnakeType.Player, "");
        int back = 0;
        // Gives up after 3600 steps, a minute of the match, if fewer than 15 have returned.
        for (int step = 0; step < MostSteps && back < 15; step++)
        {
            // Renewed each step, since his death would stop the match before enough rivals are
            // back.
            _match.Player.ActiveInvincible();
            _run.Run(1 / 60.0);
            // Looked at in the very step of the return, before anyone has moved far from the
            // chosen place.
            foreach (var rival in dead.Where(static rival => !rival.IsDead))
            {
                back++;
                Assert.True(_match.IsInsideField(rival.HeadPosition, false));
                Assert.True(Distance(rival, _match.Player) > _match.Player.VisibleDistRange.X - 1);
                // At scale 10 this asks for 20 units between the heads. Large rivals that have
                // died meanwhile don't count.
                Assert.DoesNotContain(large, other => !other.IsDead && Distance(rival, other) < 2 * other.BaseStat.Scale.X);
            }

            // Drops those who are back, so that each return is counted once.
            dead.RemoveAll(static rival => !rival.IsDead);
        }

        Assert.Equal(15, back);
    }

    [Fact]
    public void Levels_for_nothing_go_to_weaker_rivals_far_away()
    {
        const int Most = 30;
        _match.PauseExternal(true);
        _match.Player.SetLevel(100);
        var farthest = _rivals.OrderByDescending(rival => Distance(rival, _match.Player)).ToArray();
        // One level above the player's 100, so the second farthest must be passed over.
        farthest[1].SetLevel(101);
        int[] before = Array.ConvertAll(farthest, static rival => rival.BaseStat.Level);
        EnemyGrowth.GrowFarthest(new FieldSnakes(_match.Player, null, _rivals), new FieldConfig.GrowConfig(1, Count: 3, Most, 5, 6));
        _run.Run(20);
        int[] grown = [.. farthest.Select((rival, i) => rival.BaseStat.Level - before[i])];
        // The one passed over still uses up one of the three places: the fourth farthest doesn't
        // get the levels in its stead.
        Assert.Equal([Most, 0, Most], grown[..3]);
        // These only eat.
        Assert.All(grown[3..], static levels => Assert.True(levels < Most));
    }

    /// <summary>
    /// Measures from head to head; bodies don't count.
    /// </summary>
    private static float Distance(BaseSnake one, BaseSnake other) => Vector3.Distance(one.HeadPosition, other.HeadPosition);
}
