/*
 * Checks the obstacle templates, the layouts that refer to them and the effect of single obstacles
 * on the player. The layout tests only read loaded templates. The others put up an obstacle with
 * Stand, move the player with ArrangeParts and let the run advance, because the effects show only
 * as time passes. The test framework makes a new instance for each test, so the run and _isPaused
 * start afresh, and Dispose ends the run.
 */
using System.Numerics;
using Coilrun.Field;
using Coilrun.Snake;
using Engine;
using Engine.Drawing;
using Ostrel.Statics;
using Ostrel.Util;
using Players;

namespace Game.Tests.Coilrun.Field;

/// <summary>Obstacles on the quiet arena that a new player finds, and the layouts in which they come.</summary>
public sealed class ObstacleTests : IDisposable
{
    private const double Turn = 15; // seconds for which a speed area is on

    /// <summary>
    /// Far enough from the origin that Touch can take the player off an obstacle here by putting
    /// him at zero.
    /// </summary>
    private static readonly Vector3 Aside = new(50, 0, 0);

    private readonly GameRun _run = new();
    /// <summary>
    /// Read through the delegates handed to Init, so a change reaches obstacles that are already
    /// standing.
    /// </summary>
    private bool _isPaused;

    private PlayerSnake Player => _run.Match!.Player;

    public void Dispose() => _run.Dispose();

    /// <summary>
    /// Crosses each slot with each theme and collects a line for every pair without a template of
    /// the same type and size, so one failure lists all gaps at once.
    /// </summary>
    [Fact]
    public void Every_place_in_a_layout_finds_its_obstacle_in_every_theme()
    {
        var faults = from layout in Layouts()
            from slot in layout.SceneObject.GetAllInChildren<ObstacleSpawnInfo>()
            from concept in Enum.GetValues<EObstacleConcept>()
            where !Obstacles().Any(one => one.Stands(concept) && one.Type == slot.Type && one.Size == slot.Size)
            select $"{layout.Name}: nothing of type {slot.Type} and size {slot.Size} stands in {concept}";
        Assert.Empty(faults);
    }

    [Fact]
    public void Layouts_leave_room_for_those_who_begin_a_match()
    {
        // Widens a wall on each side. A wall at x = 10 with a half width of 2 rules out starts
        // between x = 5 and x = 15, but only if they are too near along Z as well.
        const float Body = 3;
        var match = _run.Match!;
        var starts = match.EnemyTF.Children.Select(point => point.Position).Append(Vector3.Zero).ToArray();
        foreach (var layout in Layouts())
        {
            foreach (var slot in layout.SceneObject.GetAllInChildren<ObstacleSpawnInfo>())
            {
                // Sizes count in units of BASE_UNIT_LENGTH, and their Y runs along the Z axis of
                // the arena.
                var (place, half) = (slot.TF.LocalPosition, slot.Size * ObstacleBase.BASE_UNIT_LENGTH / 2);
                var corner = new Vector3(half.X, 0, half.Y);
                Assert.True(
                    match.IsInsideField(place - corner, false) && match.IsInsideField(place + corner, false),
                    $"{layout.Name}: {slot.Type} at {place} is not inside the walls");
                // Only walls have to keep clear of the starts; other obstacles may lie on them.
                if (slot.Type != EObstacleType.Wall) continue;
                Assert.DoesNotContain(starts, start =>
                    MathF.Abs(start.X - place.X) < half.X + Body && MathF.Abs(start.Z - place.Z) < half.Y + Body);
            }
        }
    }

    [Fact]
    public void A_wall_turns_heads_away()
    {
        Player.StartMove();
        Player.ArrangeParts(Aside, Vector3.UnitZ);
        // The wall's centre is 12 ahead of the head. After a second the head must look back and be
        // less than 5 beyond where it began.
        Stand(EObstacleType.Wall, Aside + new Vector3(0, 0, 12));
        _run.Run(1);
        Assert.True(Player.HeadPosition.Z < Aside.Z + 5 && Player.BaseInfo.HeadTF.Forward.Z < 0, $"it is at {Player.HeadPosition}");
    }

    [Fact]
    public void A_wall_stays_clear_from_the_first_part_behind_it_to_the_last()
    {
        var wall = Stand(EObstacleType.Wall, Aside);
        var model = wall.GetInChildren<Model>()!;
        Player.StartMove();
        // He starts to the left of the wall and 10 beyond it in Z, so he passes behind it without
        // running into it.
        Player.ArrangeParts(Aside + new Vector3(-16, 0, 10), Vector3.UnitX);
        var seen = new List<float>();
        for (int frame = 0; frame < 180; frame++)
        {
            _run.Run(1 / 60.0);
            seen.Add(model.Material.Color.A);
        }

        // Every frame between the first and the last with the lowest alpha must have that same
        // alpha, so the wall may not flicker in the gaps between two body parts. The opaque first
        // and last frames prove that he has both come and gone.
        float clearest = seen.Min();
        int first = seen.IndexOf(clearest), last = seen.LastIndexOf(clearest);
        Assert.True(clearest < 0.5f && last - first > 30, $"it was {clearest} for {last - first} frames");
        Assert.All(seen[first..last], alpha => Assert.Equal(clearest, alpha));
        Assert.Equal((1, 1), (seen[0], seen[^1]));
    }

    [Fact]
    public void Speed_areas_take_turns_unless_the_match_is_paused()
    {
        var group = new SceneObject("Group").Add<ObstacleGroup>();
        var areas = new[] { -60, 60 }.Select(x => Stand(EObstacleType.EffectArea_SpeedUp, new Vector3(x, 0, 60))).ToArray();
        group.Init(areas, () => _isPaused);
        _run.Run(1);
        var first = Assert.Single(areas, area => area.SceneObject.ActiveSelf);
        _isPaused = true;
        _run.Run(Turn);
        Assert.True(first.SceneObject.ActiveSelf);
        _isPaused = false;
        // Only two seconds of this test are unpaused, far fewer than a turn. The turn therefore
        // has to run out during the pause, while the change itself waits for the pause to end.
        _run.Run(1);
        Assert.NotSame(first, Assert.Single(areas, area => area.SceneObject.ActiveSelf));
    }

    [Fact]
    public void An_area_that_goes_off_lets_go_of_who_is_in_it()
    {
        var area = (Obstacle_EffectArea)Stand(EObstacleType.EffectArea_SpeedDown, Aside);
        area.Activate(true);
        Player.ArrangeParts(Aside, Vector3.UnitZ);
        _run.Run(0.5);
        Assert.True(Player.IsActiveState(ESnakeState.Speed_Down));
        // No frame runs between this and the next check, so switching off must itself lift the
        // effect.
        area.Activate(false);
        Assert.False(Player.IsActiveState(ESnakeState.Speed_Down));
    }

    [Fact]
    public void Sweets_burst_out_once_until_the_machine_has_rested()
    {
        var machine = (Obstacle_RewardTrigger)Stand(EObstacleType.RewardTrigger, Aside);
        // A touch during the pause must neither release sweets nor start the rest, or the next
        // touch would yield nothing.
        _isPaused = true;
        Touch();
        Assert.Empty(Burst());
        _isPaused = false;
        Touch();
        Assert.Equal(machine.RewardCount, Burst().Count);
        // Clears away the first burst, so that the next count shows new sweets only.
        FieldItemPool.Instance.ReturnAll();
        Touch();
        Assert.Empty(Burst());
        _run.Run(machine.Interval);
        Touch();
        Assert.Equal(machine.RewardCount, Burst().Count);

        // Takes him to the origin first, so that each call brings him in anew from outside.
        void Touch()
        {
            Player.ArrangeParts(Vector3.Zero, Vector3.UnitZ);
            _run.Run(0.1);
            Player.ArrangeParts(Aside, Vector3.UnitZ);
            _run.Run(0.1);
        }

        List<Feed_Physics> Burst() => [.. _run.Host.FindAll<Feed_Physics>().Where(feed => feed.SceneObject.ActiveInHierarchy)];
    }

    private IReadOnlyList<ObstacleGroup> Layouts() => _run.Host.Content.GetAll<ObstacleGroup>("Field/Obstacle/Group");

    private IReadOnlyList<ObstacleBase> Obstacles() => _run.Host.Content.GetAll<ObstacleBase>("Field/Obstacle/Base");

    /// <summary>
    /// Takes the first template of the type and hangs it under a slot that carries the position. A
    /// type without a template makes First throw.
    /// </summary>
    private ObstacleBase Stand(EObstacleType type, Vector3 place)
    {
        var slot = new SceneObject("Slot").Transform;
        slot.Position = place;
        var obstacle = ObjectUtil.Instantiate(Obstacles().First(one => one.Type == type), slot)!;
        obstacle.Init(() => _isPaused, static () => Vector3.One);
        return obstacle;
    }
}
