/*
 * Plays matches in which the player's level outgrows the arena, and checks what the growth does to
 * walls, rivals, camera and pauses. Tests that need a match under way take it from Start, which
 * picks a stage with a growing arena and waits until its time counts. They lift the player with
 * RaisePlayer and step the run until IsExpanding turns on or off, and several close with
 * AssertGoesOn to make sure that play has really resumed. The skin and lobby tests build their own
 * GameRun, because they change upgrades before they enter a stage.
 */
using System.Numerics;
using Coilrun;
using Coilrun.Field;
using Coilrun.Lobby;
using Coilrun.SkinShop;
using Coilrun.Snake;
using Coilrun.UserData;
using Engine;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Coilrun.Field;

/// <summary>The arena that grows with the player, in whole matches.</summary>
public class GrowthTests
{
    /// <summary>
    /// One above 875, the level at which FieldExpanderTests finds scale 2.
    /// </summary>
    private const int FirstGrowth = 876;
    private const int PlayTime = 100; // seconds

    [Theory]
    [InlineData(2)] // the whole arena is shown
    [InlineData(0)] // the camera stays with the snake
    public void The_arena_grows_with_all_that_is_in_it(int unexplained)
    {
        using var run = Start(unexplained);
        var match = run.Match!;
        var wall = match.DynamicWall;
        var rival = run.Host.FindAll<EnemySnake>().First(rival => !rival.IsDead);
        // The level is raised between frames, so the growth and the pause that comes with it show
        // in one of the next ones.
        RaisePlayer(match, FirstGrowth);
        run.RunUntil(() => match is { IsExpanding: true, IsPaused: true }, 3);
        // Measured while the match stands still, so that moving snakes don't blur the comparison.
        // With walls 100 apart and the rival 30 away, 200 and 60 are expected, give or take 1.
        var (before, size, away) = (match.Progress, wall.Walls[1].Position.X - wall.Walls[0].Position.X, Away());
        run.RunUntil(() => !match.IsExpanding, 10);
        Assert.Equal(2, match.GetMapScale());
        Assert.Equal(2 * size, wall.Walls[1].Position.X - wall.Walls[0].Position.X, 1f);
        Assert.Equal(2 * away, Away(), 1f);
        // The time of the match must not run on while the arena grows.
        Assert.Equal(before, match.Progress);
        AssertGoesOn(run);

        float Away() => Vector3.Distance(rival.HeadPosition, match.Player.HeadPosition);
    }

    /// <summary>Each of them in the frame in which the player has outgrown the arena.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void Who_dies_while_the_arena_should_grow_is_followed_by_a_camera_that_is_free(int unexplained)
    {
        using var run = Start(unexplained);
        var match = run.Match!;
        RaisePlayer(match, FirstGrowth);
        run.RunUntil(() => match.IsExpanding, 3);
        // The growth has begun but not ended, so the camera may be locked at this moment. Whatever
        // ends the growth has to release size and position.
        match.Player.Die(ESnakeType.Enemy, "");
        run.RunUntil(() => !match.IsExpanding, 10);
        Assert.False(CameraManager.Instance.LockedOrthoSize || CameraManager.Instance.LockedPosition);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void Who_comes_back_to_life_gets_the_growth_that_his_death_held_up(int unexplained)
    {
        using var run = Start(unexplained);
        var match = run.Match!;
        RaisePlayer(match, FirstGrowth);
        run.RunUntil(() => match.IsExpanding, 3);
        match.Player.Die(ESnakeType.Enemy, "");
        run.Press("BTN_Revive_AD");
        run.Press("Finish");
        // If the death had dropped the growth for good, this wait would end at once and the scale
        // below would still be 1.
        run.RunUntil(() => !match.IsExpanding, 60);
        Assert.Equal(2, match.GetMapScale());
        AssertGoesOn(run);
    }

    /// <summary>Be the arena one of fixed size, one that grows, or one that grows with that very choice.</summary>
    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 0)]
    [InlineData(true, FirstGrowth - 2)]
    public void Levels_of_a_skin_make_who_puts_it_on_at_home_what_he_is_who_comes_with_it_and_go_with_it(bool grows, int upgrades)
    {
        using var run = new GameRun();
        // Reads as (dynamic_balance == 1) == grows: the first stage whose arena is of the wanted
        // kind.
        int stage = DataBase.GetValues<StageData>(DataBase.TYPE_BY.ID).First(row => row.dynamic_balance == 1 == grows).stage;
        int strong = DataBase.GetValues<SkinAbilityData>(DataBase.TYPE_BY.ID)
            .Where(static row => row.Type == EAbilityType.StartLevel).MaxBy(static row => row.Value)!.skin_id;
        // Has to be set before the stage is entered, so that the first measurement already has
        // these levels.
        UserDataManager.Upgrade.SetValue(EUpgradeType.Level, upgrades, autoSave: false);
        run.GoToStage(stage);
        var without = Measure();
        SkinShopManager.Instance.PurchaseSkin(strong, equip: true);
        var with = Measure();
        SkinShopManager.Instance.EquipSkin(SkinShopManager.BASIC_SKIN_ID);
        // The basic skin must bring back the first numbers, and a stage entered with the strong
        // skin must give those of putting it on there. The tuples are compared exactly, so even a
        // small remainder of a skin that was taken off shows.
        Assert.Equal(without, Measure());
        SkinShopManager.Instance.EquipSkin(strong);
        run.GoToStage(stage);
        Assert.Equal(Measure(), with);
        Assert.True(with.Size > without.Size);

        (float Size, float Speed, int Form, float Sight) Measure()
        {
            var stat = run.Match!.Player.BaseStat;
            return (stat.Scale.X, stat.SpeedOutput, stat.TransformationLevel, CameraManager.Instance.TargetOrthographicSize);
        }
    }

    [Fact]
    public void Growth_waits_for_the_end_of_a_passage()
    {
        using var run = Start(2);
        var match = run.Match!;
        var exit = new SceneObject("Exit").Transform;
        match.Player.ActiveInvincible();
        // The passage begins before the level is raised and outlasts the half second below, so the
        // growth falls due while it is under way.
        match.Player.MoveToTarget(exit, 1, resumeMove: true, null);
        RaisePlayer(match, FirstGrowth);
        run.Run(0.5);
        Assert.True(match.Player.IsPassing && !match.IsExpanding);
        run.RunUntil(() => match.IsExpanding, 3);
        // RunUntil stops at the first look that finds the arena growing, so the passage must be
        // over by then.
        Assert.False(match.Player.IsPassing);
        run.RunUntil(() => !match.IsExpanding, 10);
        AssertGoesOn(run);
    }

    [Fact]
    public void A_break_that_is_due_while_the_arena_grows_comes_after_it()
    {
        const int Due = 12; // seconds of play
        using var run = Start(2, breakAt: Due);
        var match = run.Match!;
        bool hasGrown = false;
        // The condition also does the work, look after look: it keeps the player alive, raises him
        // from second 10 on (progress 0.1 of 100 seconds), and checks that the break isn't shown
        // during the growth. Once the level is reached, RaisePlayer does nothing more.
        run.RunUntil(
            () =>
            {
                if (!match.IsPaused) match.Player.ActiveInvincible();
                // Its announcement counts down by then.
                if (match.Progress * PlayTime > Due - 2) RaisePlayer(match, FirstGrowth);
                hasGrown |= match.IsExpanding;
                Assert.False(match.IsExpanding && run.IsShown("BTN_Continue"));
                return run.IsShown("BTN_Continue");
            },
            40);
        // Without this, a match in which the arena stayed small would pass as well.
        Assert.True(hasGrown);
        run.Press("BTN_Continue");
        run.RunUntil(() => !match.IsPaused, 10);
        AssertGoesOn(run);
    }

    [Fact]
    public void An_arena_that_is_about_to_grow_leaves_the_duel_alone()
    {
        using var run = Start(0, seconds: 5);
        var match = run.Match!;
        // At 0.97 of five seconds 0.15 are left, so the growth falls due right before the duel.
        run.RunUntil(() => match.Progress > 0.97f, 10);
        RaisePlayer(match, FirstGrowth);
        run.RunUntil(() => match.Outcome is not null, 60);
        Assert.False(match.IsExpanding || CameraManager.Instance.LockedOrthoSize);
    }

    [Fact]
    public void The_boss_is_the_larger_one_in_a_duel_however_far_the_arena_has_grown()
    {
        using var run = Start(2, seconds: 5);
        var match = run.Match!;
        match.Player.ActiveInvincible();
        RaisePlayer(match, 4000);
        // The scale is asked too, because IsExpanding is also false before the growth begins.
        run.RunUntil(() => match.GetMapScale() > 2 && !match.IsExpanding, 10);
        // The camera leaving its orthographic view is taken as the sign that the duel is on.
        run.RunUntil(() => !CameraManager.Instance.IsOrthographic, 30);
        Assert.True(match.Player.BaseStat.Scale.X < run.Host.FindAll<BossSnake>()[0].BaseStat.Scale.X);
    }

    [Fact]
    public void A_player_in_a_pause_gets_his_growth_after_it()
    {
        using var run = Start(2);
        var match = run.Match!;
        // The pause comes before the level, so the growth is due but has to wait until the same
        // cause is lifted.
        match.PauseInternal(EPauseCause.AdBreak, true);
        RaisePlayer(match, FirstGrowth);
        run.Run(2);
        Assert.False(match.IsExpanding);
        match.PauseInternal(EPauseCause.AdBreak, false);
        run.RunUntil(() => match is { IsExpanding: true, IsPaused: true }, 3);
        // Somebody else's pause begins while it grows, and lasts longer.
        match.PauseExternal(true);
        // The growth ends its own pause but not the external one, so the match has to stay paused
        // here.
        run.RunUntil(() => !match.IsExpanding, 10);
        Assert.True(match.IsPaused);
        match.PauseExternal(false);
        AssertGoesOn(run);
    }

    /// <summary>Nothing beyond it would be seen.</summary>
    [Fact]
    public void The_view_box_follows_the_player_while_the_size_is_held()
    {
        using var run = Start(0);
        var camera = CameraManager.Instance;
        // With the size held, a box that is refreshed just when the size changes would stay at the
        // old place and miss the snake, which is set down elsewhere at once.
        camera.LockedOrthoSize = true;
        run.Match!.Player.ArrangeParts(new Vector3(150, 0, 150), Vector3.UnitX);
        run.Run(1);
        Assert.True(camera.IsInViewrect(run.Match.Player.HeadPosition));
    }

    [Fact]
    public void Coins_at_home_lie_as_wide_as_the_arena_has_grown()
    {
        using var run = new GameRun(hasCoinsAtHome: true);
        UserDataManager.Upgrade.SetValue(EUpgradeType.Level, FirstGrowth, autoSave: false);
        run.GoToStage(FindGrowingStage().stage);
        var lobby = run.Host.FindAll<LobbyField>()[0];
        run.RunUntil(() => FieldItemPool.Instance.GetActives().OfType<LobbyCoin>().Any(IsFar), 30);

        // One axis beyond the spawn distance is enough: with distances 10 and 6, a coin 4 across
        // and 7 along is far. "is var way" matches whatever comes and just names the value.
        bool IsFar(LobbyCoin coin) => Vector3.Abs(coin.Transform.Position - lobby.Transform.Position) is var way
            && (way.X > lobby.CoinSpawnDist_X || way.Z > lobby.CoinSpawnDist_Y);
    }

    private static StageData FindGrowingStage() =>
        DataBase.GetValues<StageData>(DataBase.TYPE_BY.ID).First(static row => row.dynamic_balance == 1);

    /// <summary>
    /// Remote values go in when the run is made and the break goes into the stage's row before
    /// GoToStage, so both are there when the match begins. It returns once progress is above zero,
    /// since tests compare progress and raise levels in a match that is really being played.
    /// </summary>
    private static GameRun Start(int unexplained, int seconds = PlayTime, int breakAt = 0)
    {
        var run = new GameRun(remote: new Dictionary<string, string>
        {
            ["DB_EXPAND_FX_ATTEMPT"] = $"{unexplained}", ["AB_P_T"] = $"{seconds}",
            ["ADBREAK_TYPE_V2"] = "1", ["ADBREAK_ATTEMPT_V2"] = "0", ["AB_BC_RV"] = "0",
        });
        var growing = FindGrowingStage();
        // An empty text means no breaks, so the default of 0 keeps them out of the tests about
        // other things.
        growing.adbreak_intervals = breakAt > 0 ? $"{breakAt}" : "";
        run.GoToStage(growing.stage);
        run.Press("BTN_TapToStart");
        run.RunUntil(() => run.Match is { Progress: > 0 }, 5);
        return run;
    }

    private static void RaisePlayer(FieldManager match, int level)
    {
        // The level alone ends the loop, so the player has to be one who can still gain parts. A
        // level already reached adds nothing.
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
        // The middle of the viewport is (0.5, 0.5). Near lets each axis be off by less than 0.1:
        // 0.43 passes, 0.61 doesn't.
        var seen = CameraManager.Instance.WorldToViewportPoint(match.Player.HeadPosition);
        Assert.Equal((0.5f, 0.5f), (seen.X, seen.Y), new Near(0.1f));
    }

    private sealed class Near(float distance) : IEqualityComparer<(float X, float Y)>
    {
        public bool Equals((float X, float Y) a, (float X, float Y) b) =>
            MathF.Abs(a.X - b.X) < distance && MathF.Abs(a.Y - b.Y) < distance;

        /// <summary>
        /// Two places that count as equal may differ in their numbers, so they must not get
        /// different hashes. One hash for all leaves the decision to Equals.
        /// </summary>
        public int GetHashCode((float X, float Y) place) => 0;
    }
}
