using System.Numerics;
using Coilrun.Snake;
using Engine;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Coilrun.Field;

/// <summary>Long runs with nobody at the wheel who knows what he does.</summary>
public class ArenaTests
{
    private const int Seconds = 30;
    private const float Slack = 1; // world units that a head may be over the wall's line before it bounces

    [Fact]
    public void The_same_seed_plays_the_same_match_and_keeps_everybody_inside()
    {
        string first = Play(5), second = Play(5);
        Assert.Equal(first, second);
        Assert.NotEqual(first, Play(6));
    }

    [Fact]
    public void The_boss_waits_outside_of_an_arena_that_grows()
    {
        using var run = new GameRun();
        var growing = DataBase.GetValues<StageData>(DataBase.TYPE_BY.ID).First(static row => row.dynamic_balance == 1);
        run.GoToStage(growing.stage);
        var boss = run.Host.FindAll<BossSnake>().Single();
        Assert.All(
            boss.SceneObject.GetAllInChildren<SnakePart>(),
            part => Assert.False(run.Match!.IsInsideField(part.Transform.Position, false)));
    }

    // Every snake's level and place at the end.
    private static string Play(int seed)
    {
        using var run = new GameRun(seed, remote: new Dictionary<string, string> { ["AB_P_T"] = "900" });
        var chance = new Chance(seed);
        run.Press("BTN_TapToStart");
        var match = run.Match!;
        for (int i = 0; i < Seconds * 2 && match.Outcome is null; i++)
        {
            // Nobody dies here: this is about staying inside.
            match.Player.ActiveInvincible();
            float angle = chance.Range(0, MathF.Tau);
            match.Player.UpdateDirection(new Vector2(MathF.Sin(angle), MathF.Cos(angle)));
            run.Run(0.5);
            foreach (var snake in run.Host.FindAll<BaseSnake>().Where(snake => snake is not BossSnake && !snake.IsDead))
            {
                bool isInside = match.DynamicWall.IsInsideField(snake.HeadPosition, -Slack * snake.BaseStat.Scale.X, false);
                Assert.True(isInside, $"{snake.BaseInfo.Name} is at {snake.HeadPosition}");
            }
        }

        Assert.Empty(run.Errors);
        var snakes = run.Host.FindAll<BaseSnake>();
        return string.Join("\n", snakes.Select(snake => $"{snake.BaseInfo.Name} {snake.BaseStat.Level} {snake.HeadPosition}"));
    }
}
