using System.Numerics;
using Coilrun;
using Coilrun.Field;
using Coilrun.Snake;
using Coilrun.UserData;
using Engine;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Coilrun.Field;

/// <summary>The arena that grows with the player, in whole matches.</summary>
public class GrowthTests
{
    private const int FirstGrowth = 876;

    [Theory]
    [InlineData(2)] // the whole arena is shown
    [InlineData(0)] // the camera stays with the snake
    public void The_arena_grows_with_all_that_is_in_it(int unexplained)
    {
        using var run = Start(unexplained);
        var match = run.Match!;
        var wall = match.DynamicWall;
        var rival = run.Host.FindAll<EnemySnake>().First(rival => !rival.IsDead);
        RaisePlayer(match, FirstGrowth);
        run.RunUntil(() => match is { IsExpanding: true, IsPaused: true }, 3);
        var (before, size, away) = (match.Progress, wall.Walls[1].Position.X - wall.Walls[0].Position.X, Away());
        run.RunUntil(() => !match.IsExpanding, 10);
        Assert.Equal(2, match.MapScale);
        Assert.Equal(2 * size, wall.Walls[1].Position.X - wall.Walls[0].Position.X, 1f);
        Assert.Equal(2 * away, Away(), 1f);
        Assert.Equal(before, match.Progress);
        AssertGoesOn(run);

        float Away() => Vector3.Distance(rival.HeadPosition, match.Player.HeadPosition);
    }

    private static GameRun Start(int unexplained)
    {
        var run = new GameRun(remote: new Dictionary<string, string> { ["DB_EXPAND_FX_ATTEMPT"] = $"{unexplained}" });
        var growing = DataBase.GetValues<StageData>(DataBase.TYPE_BY.ID).First(row => row.dynamic_balance == 1);
        UserDataManager.Stage.SetStage_Cheat(growing.stage);
        GameFlowManager.Instance.EnterLobby();
        run.Run(1);
        run.Press("BTN_TapToStart");
        return run;
    }

    private static void RaisePlayer(FieldManager match, int level)
    {
        while (match.Player.BaseStat.Level < level)
            match.Player.TryAddBody(levelUp: true, skipBounceSoft: true, skipBounceForce: true, skipUpdateTmp: true);
    }

    /// <summary>The player moves, time passes, and the camera looks at him.</summary>
    private static void AssertGoesOn(GameRun run)
    {
        var match = run.Match!;
        var (place, progress) = (match.Player.HeadPosition, match.Progress);
        run.Run(1);
        Assert.True(match.Progress > progress && match.Player.HeadPosition != place, "the match goes on");
        var seen = CameraManager.Instance.WorldToViewportPoint(match.Player.HeadPosition);
        Assert.Equal((0.5f, 0.5f), (seen.X, seen.Y), new Near(0.1f));
    }

    private sealed class Near(float distance) : IEqualityComparer<(float X, float Y)>
    {
        public bool Equals((float X, float Y) a, (float X, float Y) b) =>
            MathF.Abs(a.X - b.X) < distance && MathF.Abs(a.Y - b.Y) < distance;

        public int GetHashCode((float X, float Y) place) => 0;
    }
}
