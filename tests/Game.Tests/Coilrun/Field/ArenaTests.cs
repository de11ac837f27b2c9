/*
 * Lets matches and grounds run for a while and checks what must hold throughout. Play steers the
 * player at random from a seed, checks at each step that the living snakes are inside the wall,
 * and returns a summary that two runs can be compared by. The other tests place the boss outside
 * of a growing arena and follow one ground frame by frame as it turns into another.
 */
using System.Numerics;
using Coilrun.Field;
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
        // Another seed must differ, or a summary that never changes would pass the comparison
        // above.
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

    [Fact]
    public void A_ground_turns_into_the_next_one_without_a_jump()
    {
        const float Frame = 1 / 60f;
        using var run = new GameRun();
        var grounds = FieldGroundManager.Instance;
        var before = grounds.CreateFieldGround(EFieldGroundType.White, null)!;
        var next = grounds.CreateFieldGround(EFieldGroundType.Water, null)!;
        var (plane, other) = (before.Plane!, next.Plane!);
        before.TurnInto(next);
        // Stops with up to a frame left, which is why the final checks allow a small remainder in
        // clearness and colour.
        for (float left = before.Duration; left > Frame; left -= Frame)
        {
            // Kept from before the frame, so that each step is measured against the last: the
            // colour may move by 0.05 at most.
            var (pattern, color) = (plane.Pattern, plane.Upper.Rgb);
            run.Run(Frame);
            // One pattern takes the other's place while none is to be seen.
            Assert.InRange(plane.Clearness, 0, plane.Pattern == pattern ? 1 : 0.1f);
            Assert.InRange(Vector3.Distance(color, plane.Upper.Rgb), 0, 0.05f);
        }

        Assert.Equal((other.Pattern, other.TileSize, other.Petals), (plane.Pattern, plane.TileSize, plane.Petals));
        Assert.InRange(plane.Clearness, 0.95f, 1);
        Assert.InRange(Vector3.Distance(other.Upper.Rgb, plane.Upper.Rgb), 0, 0.05f);
    }

    // Every snake's level and place at the end.
    private static string Play(int seed)
    {
        using var run = new GameRun(seed, remote: new Dictionary<string, string> { ["AB_P_T"] = "900" });
        // Seeded like the match, so that the steering repeats along with it.
        var chance = new Chance(seed);
        run.Press("BTN_TapToStart");
        var match = run.Match!;
        // Steps of half a second, so 30 seconds take 60 of them, fewer if the match is decided
        // earlier.
        for (int i = 0; i < Seconds * 2 && match.Outcome is null; i++)
        {
            // Nobody dies here: this is about staying inside.
            match.Player.ActiveInvincible();
            float angle = chance.Range(0, MathF.Tau);
            match.Player.UpdateDirection(new Vector2(MathF.Sin(angle), MathF.Cos(angle)));
            run.Run(0.5);
            foreach (var snake in run.Host.FindAll<BaseSnake>().Where(snake => snake is not BossSnake && !snake.IsDead))
            {
                // The negative margin widens the field and grows with the snake: at scale 2 a head
                // may be 2 units over the line.
                bool isInside = match.DynamicWall.IsInsideField(snake.HeadPosition, -Slack * snake.BaseStat.Scale.X, false);
                Assert.True(isInside, $"{snake.BaseInfo.Name} is at {snake.HeadPosition}");
            }
        }

        Assert.Empty(run.Errors);
        var snakes = run.Host.FindAll<BaseSnake>();
        return string.Join("\n", snakes.Select(snake => $"{snake.BaseInfo.Name} {snake.BaseStat.Level} {snake.HeadPosition}"));
    }
}
