/*
 * Sends the player through the carrying obstacles and worm holes and interrupts him there by
 * death, pause, a second obstacle or the end of the match. Enter hands a context to the head part
 * directly, so that a passage starts at once, while Place puts down a real obstacle for him to run
 * into. The kinds come from the subclasses of CarryingObstacle, so a new one joins the theories by
 * itself and needs its own case in Enter. AssertFree is the common check that a passage has given
 * everything back, the camera included.
 */
using System.Numerics;
using Coilrun;
using Coilrun.Field;
using Coilrun.Snake;
using Coilrun.Snake.Behavior;
using Engine;
using Ostrel.Statics;
using Ostrel.Util;
using Players;

namespace Game.Tests.Coilrun.Snake;

/// <summary>The player on his way through obstacles, and everything that can cut it off.</summary>
public sealed class PassageTests : IDisposable
{
    private const double Longest = 10; // seconds

    private static readonly Vector3 End = new(30, 0, 20);

    private readonly GameRun _run = new();
    private readonly PlayerSnake _player;
    /// <summary>
    /// The camera as it was before any obstacle; AssertFree compares against it.
    /// </summary>
    private readonly Camera _before;

    public PassageTests()
    {
        _run.Press("BTN_TapToStart");
        _player = _run.Match!.Player;
        // Nobody can stop him.
        _player.SetLevel(100_000);
        _run.Run(0.5);
        _before = Camera.Now();
    }

    /// <summary>Each has a class and a template of its name. <see cref="SnakeBehavior_Passage"/> says what he does there.</summary>
    public static TheoryData<EObstacleType> Obstacles =>
    [
        EObstacleType.WormHole,
        .. typeof(CarryingObstacle).Assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(CarryingObstacle)))
            .Select(static type => Enum.Parse<EObstacleType>(type.Name["Obstacle_".Length..])),
    ];

    public void Dispose() => _run.Dispose();

    [Theory]
    [MemberData(nameof(Obstacles))]
    public void A_way_leads_to_its_end_and_gives_everything_back(EObstacleType kind)
    {
        // Counted rather than flagged, so that a second call of the callback fails the test as
        // well.
        int done = 0;
        Enter(kind, () => done++);
        Assert.True(_player.IsPassing);
        // Two waits, because the head may be back on the ground near the end before the passage
        // lets go of him.
        _run.RunUntil(() => _player.HeadPosition.Y == 0 && Vector3.Distance(_player.HeadPosition, End) < 10, Longest);
        _run.RunUntil(() => !_player.IsPassing, Longest);
        AssertFree(done);
        _player.UpdateDirection(Vector2.UnitX);
        var place = _player.HeadPosition;
        _run.Run(0.5);
        Assert.True(_player.HeadPosition.X > place.X + 1);
        // The more he has eaten on the way, the later his tail comes out.
        _run.Run(6);
        Assert.All(_player.SceneObject.GetAllInChildren<SnakePart>(), part => Assert.Equal(0, part.WorldPos.Y, 0.5));
    }

    [Theory]
    [MemberData(nameof(Obstacles))]
    public void A_death_on_the_way_leaves_nothing_behind(EObstacleType kind)
    {
        int done = 0;
        Enter(kind, () => done++);
        _run.Run(0.4);
        // Death has to end the passage within the call: no frame runs before the check.
        _player.Die(ESnakeType.Unknown, "");
        AssertFree(done);
        // As a revive offer ends.
        _run.Match!.PauseInternal(EPauseCause.Revive, false);
        _player.Revive();
        // The same count again, so the revive must not report the end of the passage a second
        // time.
        AssertFree(done);
        _player.UpdateDirection(Vector2.UnitX);
        _run.Run(0.5);
        Assert.True(_player.BaseInfo.HeadTF.Forward.X > 0.99f);
    }

    [Theory]
    [MemberData(nameof(Obstacles))]
    public void In_a_pause_the_snake_stands_still_on_its_way(EObstacleType kind)
    {
        int done = 0;
        Enter(kind, () => done++);
        _run.Run(0.4);
        _run.Match!.PauseExternal(true);
        _run.Run(0.1);
        // The place is noted shortly after the pause began, and five seconds later it must be
        // exactly the same.
        var place = _player.HeadPosition;
        _run.Run(5);
        Assert.Equal((place, true, 0), (_player.HeadPosition, _player.IsPassing, done));
        _run.Match.PauseExternal(false);
        _run.RunUntil(() => !_player.IsPassing, Longest);
        AssertFree(done);
    }

    [Theory]
    [MemberData(nameof(Obstacles))]
    public void An_obstacle_takes_the_player_in_whenever_he_comes(EObstacleType kind)
    {
        var obstacle = Place(kind, Vector3.Zero);
        // A hole needs somewhere to lead; connected to itself, it lets him out where he went in.
        if (obstacle is Obstacle_WormHole hole) hole.Connect(hole);
        // The second round shows that the obstacle takes him in again after it has been used.
        for (int times = 0; times < 2; times++)
        {
            _player.ArrangeParts(new Vector3(0, 0, -30), Vector3.UnitZ);
            _run.RunUntil(() => _player.IsPassing, Longest);
            // It leads ahead.
            _run.RunUntil(() => !_player.IsPassing && _player.HeadPosition.Z > obstacle.Transform.Position.Z, Longest);
        }
    }

    [Fact]
    public void Worm_holes_lead_from_one_to_the_next_and_back_to_the_first()
    {
        Obstacle_WormHole[] holes =
            [.. new[] { 0, 40, 80 }.Select(x => (Obstacle_WormHole)Place(EObstacleType.WormHole, new Vector3(x, 0, 0)))];
        // The group links the holes in the order of the array.
        new SceneObject("Group").Add<ObstacleGroup>().Init(holes, null);
        for (int i = 0; i < holes.Length; i++)
        {
            _player.ArrangeParts(holes[i].Transform.Position - new Vector3(0, 0, 10), Vector3.UnitZ);
            _run.RunUntil(() => _player.IsPassing, Longest);
            _run.RunUntil(() => !_player.IsPassing, Longest);
            // The remainder closes the circle: from x = 0 to 40, on to 80, and from there back to
            // 0.
            Assert.Equal(holes[(i + 1) % holes.Length].Transform.Position.X, _player.HeadPosition.X, 1f);
        }
    }

    [Fact]
    public void Of_two_obstacles_in_one_frame_the_first_has_the_snake()
    {
        int first = 0, second = 0;
        Enter(EObstacleType.Pole, () => first++);
        Enter(EObstacleType.WormHole, () => second++);
        // The obstacle that came too late is finished at once without carrying him, while the
        // first still has him.
        Assert.Equal((0, 1), (first, second));
        _run.RunUntil(() => !_player.IsPassing, Longest);
        Assert.Equal((1, 1), (first, second));
        AssertFree(first);
    }

    [Fact]
    public void Time_that_is_over_inside_a_worm_hole_leads_to_the_duel()
    {
        // A run of its own, since the setting has to be there when the game starts.
        using var run = new GameRun(remote: new Dictionary<string, string> { ["AB_P_T"] = "5" });
        run.Press("BTN_TapToStart");
        var match = run.Match!;
        match.Player.SetLevel(100_000);
        // He enters only in the last tenth of the match, so that time runs out while he is inside.
        run.RunUntil(() => match.Progress > 0.9f, Longest);
        int done = 0;
        Enter(match.Player, EObstacleType.WormHole, () => done++);
        run.RunUntil(() => match.Outcome is not null, 60);
        // The end of the match has to finish the passage as well: one callback, and no longer
        // passing.
        Assert.Equal((1, false, EGameOverReason.Success), (done, match.Player.IsPassing, match.Outcome!.Reason));
        Assert.Equal(0, CameraManager.Instance.TargetOrthographicSize_Plus);
        Assert.True(CameraManager.Instance.IsInViewport(match.Player.HeadPosition));
        Assert.Empty(run.Errors);
    }

    /// <summary>Whoever is thrown from one to the other has no time to steer.</summary>
    [Fact]
    public void Two_blocks_in_a_line_keep_nobody_between_them()
    {
        var start = _player.HeadPosition;
        // With a scale of 1 and a speed of 10 this is 5 + 0.5 + 0.6 = 6.1 on either side of him.
        float gap = 5 + (_player.BaseStat.Scale.X / 2) + (_player.FinalSpeed * 0.06f); // he crosses it before he can steer
        foreach (float side in (float[])[-gap, gap])
        {
            var wall = ObjectUtil.LoadAndInstantiate<ObstacleBase>("Field/Obstacle/Base/Wall_3x1", _run.Match!.Transform)!;
            wall.Init(static () => false, static () => Vector3.One);
            wall.Transform.Position = start with { Z = start.Z + side };
        }

        // He is sent towards one of the blocks. The wait is the check: he must get 20 units away
        // sideways within four seconds.
        _player.UpdateDirection(Vector2.UnitY);
        _run.RunUntil(() => MathF.Abs(_player.HeadPosition.X - start.X) > 20, 4);
    }

    /// <summary>
    /// Expects one callback, a head that is level and on the ground, no forced invincibility left
    /// over and the camera as before. Call it only where the passage should be over, as it runs no
    /// frames itself.
    /// </summary>
    private void AssertFree(int done)
    {
        Assert.Equal((1, false), (done, _player.IsPassing));
        Assert.Equal(0, _player.HeadPosition.Y);
        Assert.Equal(0, _player.BaseInfo.HeadTF.Forward.Y, 1e-3f);
        Assert.False(_player.IsActiveState(ESnakeState.Invincible_Force));
        Assert.Equal(_before, Camera.Now());
    }

    /// <summary>
    /// The template is found by the name of the kind. Pause and scale are passed as delegates, so
    /// the obstacle follows the match and the growing player.
    /// </summary>
    private ObstacleBase Place(EObstacleType kind, Vector3 place)
    {
        var obstacle = ObjectUtil.LoadAndInstantiate<ObstacleBase>($"Field/Obstacle/Base/{kind}", null)!;
        obstacle.Transform.Position = place;
        obstacle.Init(() => _run.Match!.IsPaused, () => _player.BaseStat.Scale);
        return obstacle;
    }

    private void Enter(EObstacleType kind, Action done) => Enter(_player, kind, done);

    /// <summary>
    /// Skips the collision and tells the head part itself. All ways but the pole's finish at End;
    /// the pole lets him go 10 units above it.
    /// </summary>
    private static void Enter(PlayerSnake player, EObstacleType kind, Action done)
    {
        var start = player.HeadPosition;
        object context = kind switch
        {
            EObstacleType.WormHole => new WormHoleEnterContext(Point(End - new Vector3(0, 8, 0)), Point(End), null, done),
            EObstacleType.Bridge => new BridgeEnterContext(5, Point(start), Point(End), 0.5f, 1, done),
            EObstacleType.Pole => new PoleEnterContext(start, End + new Vector3(0, 10, 0), 2, 1.5f, 2, done),
            EObstacleType.Stairs => new StairsEnterContext(
                [Point(start), Point(start + new Vector3(0, 10, 10)), Point(End)],
                [Point(start), Point(start + new Vector3(40, 100, 0)), Point(End)],
                Point(End), 2, 0.5f, 1, done),
            _ => throw new ArgumentException($"Nobody has told yet how a snake enters {kind}"),
        };
        player.HeadPart!.OnEnterObstacle(kind, context);
    }

    private static Transform Point(Vector3 place) => new SceneObject("Point") { Transform = { Position = place } }.Transform;

    /// <summary>
    /// A record, so one comparison covers all four values.
    /// </summary>
    private sealed record Camera(Transform? Target, float Speed, float Size, Quaternion Rotation)
    {
        public static Camera Now()
        {
            var camera = CameraManager.Instance;
            return new Camera(camera.FollowTF, camera.FollowSpeed, camera.TargetOrthographicSize_Plus, camera.Rotation);
        }
    }
}
