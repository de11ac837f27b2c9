/*
 * Tests single moments in a snake's life, such as meeting, eating, bouncing, dying and coming
 * back, together with the pooled items, effects and plates that go with it. Rival builds an enemy
 * outside the match's own spawning, with its AI collider switched off, and Drop puts flesh before
 * it. Tests of the player take him from the running match, where he has to be started by the
 * button or by StartMove before he can be steered. Several tests act twice without a frame in
 * between, since leftovers of the first act are what they look for.
 */
using System.Numerics;
using Coilrun;
using Coilrun.Feed;
using Coilrun.FeedShop;
using Coilrun.Field;
using Coilrun.Lobby;
using Coilrun.Skin;
using Coilrun.Snake;
using Coilrun.Snake.Behavior;
using Engine;
using Engine.Contacts;
using Engine.Lettering;
using Engine.Sound;
using Ostrel.Statics;
using Ostrel.Util;
using Players;

namespace Game.Tests.Coilrun.Snake;

/// <summary>Births, meetings and deaths on the quiet arena that a new player finds.</summary>
public sealed class SnakeLifeTests : IDisposable
{
    private static readonly Vector3 Aside = new(40, 0, 0);

    private readonly GameRun _run = new();

    public void Dispose() => _run.Dispose();

    [Fact]
    public void Equal_rivals_that_meet_head_on_both_die()
    {
        // Both rivals are built alike and face each other six units apart, so they meet within the
        // half second.
        var (one, other) = (Rival(Aside, Vector3.UnitX), Rival(Aside + new Vector3(6, 0, 0), -Vector3.UnitX));
        _run.Run(0.5);
        Assert.Equal((true, true), (one.IsDead, other.IsDead));
    }

    [Fact]
    public void A_body_grows_also_where_no_place_is_left_for_it()
    {
        // Only places close to the origin count as inside. The rival stands 40 units away, so none
        // of its body parts finds an allowed place, and all four must exist anyway.
        var rival = Rival(Aside, Vector3.UnitX, isInsideField: (place, _) => place.Length() < 0.5f);
        Assert.Equal(4, rival.SceneObject.GetAllInChildren<SnakeBody>().Count);
    }

    [Fact]
    public void A_rival_that_comes_back_looks_around_again()
    {
        var rival = Rival(Aside, Vector3.UnitX);
        rival.Die(ESnakeType.Enemy, "");
        rival.Revive(Aside, 7, "Again");
        // Rival switched the collider off; after a revive it has to stay off at 0.5 seconds and be
        // on again by 1.5.
        _run.Run(0.5);
        Assert.False(rival.GetInChildren<EnemyAI>()!.EnableCollider);
        _run.Run(1);
        Assert.True(rival.GetInChildren<EnemyAI>()!.EnableCollider);
    }

    [Fact]
    public void Rivals_come_back_also_to_the_largest_player()
    {
        _run.Press("BTN_TapToStart");
        var player = _run.Match!.Player;
        while (player.BaseStat.TransformationLevel < 5) player.TryAddBodyWithOutEXP();
        var rivals = _run.Host.FindAll<EnemySnake>();
        foreach (var rival in rivals) rival.Die(ESnakeType.Player, "");
        _run.Run(10);
        // One that has returned is enough.
        Assert.Contains(rivals, rival => !rival.IsDead);
    }

    [Fact]
    public void A_name_is_as_large_after_a_death_in_mid_bounce()
    {
        var rival = Rival(Aside, Vector3.UnitX);
        rival.LevelUp(skipBounce: false, skipUpdateTmp: false, isPlayingInGame: true);
        _run.Run(0.06);
        var label = rival.GetInChildren<WorldText>()!.Transform;
        // Makes sure that the death comes while the label is enlarged; otherwise the check after
        // it would prove nothing.
        Assert.True(label.LocalScale.X > 1.2f);
        rival.Die(ESnakeType.Enemy, "");
        Assert.Equal(Vector3.One, label.LocalScale);
    }

    [Fact]
    public void Name_plates_go_from_the_snakes_of_one_arena_to_those_of_the_next()
    {
        var plates = _run.Host.FindAll<NamePlate>();
        GameFlowManager.Instance.EnterLobby();
        // The sets hold the same objects, so no plate was lost, replaced or added by the change of
        // arena.
        Assert.Equal(plates.ToHashSet(), _run.Host.FindAll<NamePlate>().ToHashSet());
    }

    [Fact]
    public void The_effect_of_a_fast_tail_never_leaves_with_the_tail()
    {
        var player = _run.Match!.Player;
        player.StartMove();
        player.Boost(EBoostSource.BoostItem, EBoostType.Speed);
        var effect = _run.Host.FindAll<FieldFX>().Single(fx => fx.Type == EFieldFXType.Boost_Speed_Tail);
        // After this cut the effect must still hang on the player. The next one is so short that
        // it may hang on no snake part at all.
        player.CutBody(3);
        Assert.True(effect.GetInParents<BaseSnake>() == player);
        player.CutBody(1);
        Assert.Null(effect.GetInParents<SnakePart>());
    }

    [Fact]
    public void A_flag_stays_at_the_tail_however_long_the_snake_is()
    {
        var player = _run.Match!.Player;
        player.StartMove();
        // The flag asks for the parts anew through the delegate, so it sees the snake as it is
        // after a cut.
        var flag = new SnakeBehavior_Flag(() => player.SceneObject.GetAllInChildren<SnakePart>());
        flag.AddFlag(EColorType.Blue, null);
        var cloth = _run.Host.FindAll<Flag>().Single();
        player.CutBody(2);
        // This flag was made here and not by the player, so the test has to report the new tail
        // itself.
        flag.AdaptTailFlag();
        Assert.Equal((true, player.GetTailPos()), (cloth.SceneObject.ActiveInHierarchy, cloth.GetInParents<SnakePart>()!.WorldPos));
        // A caught flag disappears and must be back by itself after about three seconds.
        flag.OnCatchFlag(ESnakeType.Player);
        Assert.False(cloth.SceneObject.ActiveInHierarchy);
        _run.Run(3.1);
        Assert.True(cloth.SceneObject.ActiveInHierarchy);
    }

    [Fact]
    public void An_effect_stays_its_whole_time_though_it_was_used_just_before()
    {
        var pool = FieldFXPool.Instance;
        var effect = pool.Spawn(EFieldFXType.Magnet, Aside, Vector3.One, Quaternion.Identity)!;
        // The effect goes back before its time is up, and the pool hands out the same object
        // again. The time counted since Spawn must not switch it off in its second use.
        pool.ReturnAll();
        Assert.Same(effect, pool.Get(EFieldFXType.Magnet));
        _run.Run(effect.LifeTime * 2);
        Assert.True(effect.SceneObject.ActiveInHierarchy);
    }

    [Fact]
    public void A_pull_ends_when_its_item_is_cleared_away()
    {
        var rival = Rival(Aside, Vector3.UnitX);
        int level = rival.BaseStat.Level;
        var flesh = Drop(Aside + new Vector3(4, 0, 0));
        _run.Run(0.1);
        // A collider that is switched off shows that the pull has begun; without that, the rest
        // would test nothing.
        Assert.False(flesh.Collider!.Enabled, "it is on its way");
        FieldItemPool.Instance.ReturnAll();
        var place = new Vector3(0, 0, 40);
        // The pool returns the very item that was being pulled. Were the old pull still running,
        // it would move the flesh from its new place or feed the rival.
        Assert.Same(flesh, Drop(place));
        _run.Run(1);
        Assert.Equal((level, place), (rival.BaseStat.Level, flesh.Transform.Position));
    }

    [Fact]
    public void What_comes_into_a_mouth_during_a_pause_is_eaten_after_it()
    {
        var rival = Rival(Aside, Vector3.UnitX);
        int level = rival.BaseStat.Level;
        rival.SetPaused(true);
        // The contact begins during the pause. It must not be lost, though nothing new enters the
        // mouth afterwards.
        var flesh = Drop(rival.HeadPosition);
        _run.Run(1);
        Assert.Equal((level, true), (rival.BaseStat.Level, flesh.SceneObject.ActiveInHierarchy));
        rival.SetPaused(false);
        _run.Run(0.5);
        Assert.Equal((level + 1, false), (rival.BaseStat.Level, flesh.SceneObject.ActiveInHierarchy));
    }

    [Fact]
    public void Feed_that_lands_in_a_mouth_is_eaten()
    {
        var rival = Rival(Aside, Vector3.UnitX);
        // The rival stands still, so that its mouth is where the feed comes down.
        rival.SetSpeedMultiplier(0);
        var feed = (Feed_Physics)FieldItemPool.Instance.Get(EFieldItemType.Feed_Physics)!;
        feed.Init(FeedManager.Instance.GetFeedItem(FeedShopManager.BASIC_FEED_ID)!, rival.HeadPosition, Vector3.One, rival.HeadPosition);
        _run.Run(0.1);
        Assert.False(feed.IsEnable, "it still flies");
        _run.Run(3);
        Assert.False(feed.SceneObject.ActiveInHierarchy);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // while something outside covers the match
    public void A_player_who_comes_back_steers_and_waits_with_the_others(bool isPaused)
    {
        _run.Press("BTN_TapToStart");
        var match = _run.Match!;
        var player = match.Player;
        // The bounce takes his steering away, and he dies before it is given back. The revive has
        // to restore it.
        BounceOffWall(player);
        // As a revive offer ends: the match has another reason to stand still, or none.
        player.Die(ESnakeType.Unknown, "");
        match.PauseExternal(isPaused);
        // Only the revive's own reason to pause is taken away; the external one must keep him
        // standing if it is set.
        match.PauseInternal(EPauseCause.Revive, false);
        player.Revive();
        var place = player.HeadPosition;
        _run.Run(0.1);
        player.UpdateDirection(Vector2.UnitX);
        // He stays in place exactly when the match is still paused.
        Assert.Equal(isPaused, place == player.HeadPosition);
        match.PauseExternal(false);
        player.UpdateDirection(Vector2.UnitX);
        Assert.True(player.BaseInfo.HeadTF.Forward.X > 0.99f);
    }

    [Fact]
    public void A_start_right_after_a_bounce_leaves_the_player_his_steering()
    {
        var player = _run.Match!.Player;
        player.StartMove();
        BounceOffWall(player);
        // The second start must neither cut the bounce short nor keep its end from coming: he
        // can't steer now, but can a second later.
        player.StartMove();
        player.UpdateDirection(Vector2.UnitX);
        Assert.False(player.BaseInfo.HeadTF.Forward.X > 0.99f, "still bouncing");
        _run.Run(1);
        player.UpdateDirection(Vector2.UnitX);
        Assert.True(player.BaseInfo.HeadTF.Forward.X > 0.99f);
    }

    [Theory]
    [InlineData(1, 0.25)]
    [InlineData(2, 0.65)] // in a corner he needs longer to get out
    public void A_wall_on_the_arena_turns_the_player_away_for_a_moment(int bumps, float seconds)
    {
        var player = _run.Match!.Player;
        player.StartMove();
        var wall = new SceneObject("Wall") { Transform = { Position = player.HeadPosition + new Vector3(0, 0, 4) } }.Add<BoxCollider>();
        // Both bumps of the corner case fall into the same frame, and he must still face away from
        // the wall, not be turned back towards it.
        for (int i = 0; i < bumps; i++) player.HeadPart!.OnEnterObstacle(EObstacleType.Wall, wall);
        Assert.True(player.BaseInfo.HeadTF.Forward.Z < -0.99f);
        // Stops 0.1 seconds early, at 0.15 or 0.55, where steering must still fail. The next 0.1
        // seconds bring it back.
        _run.Run(seconds - 0.1);
        player.UpdateDirection(Vector2.UnitX);
        Assert.False(player.BaseInfo.HeadTF.Forward.X > 0.99f, "he can't steer yet");
        _run.Run(0.1);
        player.UpdateDirection(Vector2.UnitX);
        Assert.True(player.BaseInfo.HeadTF.Forward.X > 0.99f);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_skin_that_begins_with_levels_does_so_only_where_abilities_count(bool applyAbility)
    {
        var levels = new List<int>();
        var player = ObjectUtil.LoadAndInstantiate<PlayerSnake>("Snake/PlayerSnake", null)!;
        var skin = SkinManager.Instance.GetAllSkinItems()
            .First(static item => SkinAbilityData.GetData(item.ID) is { Type: EAbilityType.StartLevel, Value: >= 1 });
        // The callback notes each level change. As only start + 1 may be in the list, levels that
        // come with the skin must not be reported.
        player.Init(Context(skin: skin), new PlayerContext { ApplyAbility = applyAbility, OnChangeLevel = levels.Add });
        int start = player.BaseStat.Level;
        Assert.Equal(applyAbility, start > 1);
        player.TryAddBodyWithOutEXP();
        Assert.Equal([start + 1], levels);
    }

    [Theory]
    [InlineData(ELobbyButtonType.Home, 1)]
    [InlineData(ELobbyButtonType.Shop, 0)]
    public void A_coin_at_home_chimes_only_where_it_is_seen(ELobbyButtonType tab, int chimes)
    {
        LobbyManager.Instance.SetMenu(tab);
        _run.Run(3);
        // Sources that play already are counted first, so that only the coin's own sound makes a
        // difference.
        int before = Playing();
        var coin = FieldItemPool.Instance.Get(EFieldItemType.LobbyCoin)!;
        _run.Match!.Player.OnGetFieldItem(coin);
        // The coin is collected on either tab; only the sound depends on which one is open.
        Assert.Equal((false, chimes), (coin.SceneObject.ActiveInHierarchy, Playing() - before));

        int Playing() => _run.Host.FindAll<SoundSource>().Count(static source => source.IsPlaying);
    }

    /// <summary>
    /// Calls the player's handler with a visible wall of the arena, so he needn't run there first.
    /// </summary>
    private void BounceOffWall(PlayerSnake player)
    {
        var wall = _run.Host.FindAll<FieldWall>().First(wall => !wall.IsInvisible);
        player.OnHeadEnterWall(player.HeadPart!.Collider!, wall.Get<Collider>()!);
    }

    /// <summary>
    /// The flesh comes from the pool, so it can be an object that an earlier call has used.
    /// </summary>
    private static Flesh Drop(Vector3 place)
    {
        var flesh = (Flesh)FieldItemPool.Instance.Get(EFieldItemType.Flesh)!;
        flesh.Init(place, Vector3.One, null);
        return flesh;
    }

    // It looks ahead only after a second, so it keeps its way until then.
    private static EnemySnake Rival(Vector3 place, Vector3 way, Func<Vector3, bool, bool>? isInsideField = null)
    {
        var rival = ObjectUtil.LoadAndInstantiate<EnemySnake>("Snake/EnemySnake", null)!;
        rival.Init(Context(isInsideField), new EnemyContext(1, 1, 1, 0, 0, null, () => 1));
        rival.GetInChildren<EnemyAI>()!.EnableCollider = false;
        // The parts are set out after Init, which receives the field test they are placed by, and
        // before the snake starts to move.
        rival.ArrangeParts(place, way);
        rival.StartMove();
        return rival;
    }

    /// <summary>
    /// By default every place is inside the field, growth has no cap, and flesh and deaths lead to
    /// nothing. A test passes only what it wants to differ.
    /// </summary>
    private static BaseContext Context(Func<Vector3, bool, bool>? isInsideField = null, SkinItem? skin = null) => new(
        new FieldConfig(isDynamic: false),
        "Rival",
        speed: 10,
        skin ?? SkinManager.Instance.GetAllSkinItems()[0],
        getScaleLevelMax: () => int.MaxValue,
        spawnFlesh: (_, _, _) => { },
        onDie: _ => { },
        isInsideField ?? ((_, _) => true),
        isClosed: () => false);
}
