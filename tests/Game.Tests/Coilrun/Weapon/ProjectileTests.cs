/*
 * Tests projectiles, shooters and drones in a running match. The constructor starts it, leaves one
 * rival active, clears the field and sets both snakes still on one line, so that a shot's outcome
 * depends on the weapon alone. The tests then equip a shooter directly or feed the player an item
 * through Take, wait with UntilShot, and look at the rival or at what still flies.
 */
using System.Numerics;
using Coilrun.Field;
using Coilrun.Snake;
using Coilrun.Weapon;
using Ostrel.Statics;
using Players;
using FlyingDrone = Coilrun.Weapon.Drone.Drone;

namespace Game.Tests.Coilrun.Weapon;

/// <summary>Shots in a real match, on an arena from which all but one rival are gone.</summary>
public sealed class ProjectileTests : IDisposable
{
    private const float Ahead = 24;

    private readonly GameRun _run = new(remote: new Dictionary<string, string> { ["AB_P_T"] = "30" });
    private readonly FieldManager _match;
    private readonly EnemySnake _rival;

    public ProjectileTests()
    {
        _run.Press("BTN_TapToStart");
        _match = _run.Match!;
        var rivals = _run.Host.FindAll<EnemySnake>();
        _rival = rivals[0];
        foreach (var other in rivals.Skip(1)) other.SceneObject.SetActive(false);
        // Items left on the field could change either snake during a test.
        FieldItemPool.Instance.ReturnAll();
        _match.Player.ArrangeParts(Vector3.Zero, Vector3.UnitZ);
        _match.Player.SetSpeedMultiplier(0);
        _rival.SetSpeedMultiplier(0);
        // The rival looks the same way as the player, so shots from behind meet its body and not
        // its face.
        _rival.ArrangeParts(new Vector3(0, 0, Ahead), Vector3.UnitZ);
    }

    public void Dispose() => _run.Dispose();

    [Theory]
    [InlineData(EProjectileType.Fire, false)]
    [InlineData(EProjectileType.Ice, false)]
    [InlineData(EProjectileType.Fire, true)]
    [InlineData(EProjectileType.Ice, true)]
    public void Fire_burns_bodies_and_ice_freezes_unless_a_shield_protects(EProjectileType type, bool isProtected)
    {
        if (isProtected) _rival.Boost_Shield_Cheat(10);
        int parts = PartsOf(_rival);
        _match.Player.EquipShooter(type, EShootType.Forward, 1);
        UntilShot();
        // A shot is gone when it has hit or has flown its way; the effects are judged after that.
        _run.RunUntil(() => Shots().Count == 0, 2);
        // Each effect is expected in one of the four cases: lost parts for fire without a shield,
        // frost for ice without a shield.
        Assert.Equal(type == EProjectileType.Fire && !isProtected, PartsOf(_rival) < parts);
        Assert.Equal(type == EProjectileType.Ice && !isProtected, _rival.IsActiveState(ESnakeState.Frozen));
    }

    [Fact]
    public void Fire_in_the_face_kills()
    {
        // Turned round, the rival faces the player, and the same fire that burns parts from behind
        // hits its head.
        _rival.ArrangeParts(new Vector3(0, 0, Ahead), -Vector3.UnitZ);
        _match.Player.EquipShooter(EProjectileType.Fire, EShootType.Forward, 1);
        UntilShot();
        _run.RunUntil(() => Shots().Count == 0, 2);
        Assert.True(_rival.IsDead);
    }

    [Fact]
    public void A_shot_flies_as_far_on_a_slow_computer()
    {
        _rival.SceneObject.SetActive(false);
        // Both flights last half a second, one in 30 steps of 1/60 s, the other in 10 steps of
        // 1/20 s. They may differ by a tenth.
        float quick = FlyHalfSecond(framesPerSecond: 60), slow = FlyHalfSecond(framesPerSecond: 20);
        Assert.InRange(slow / quick, 0.9, 1.1);
    }

    [Fact]
    public void A_pause_stops_what_flies_and_what_is_about_to()
    {
        _rival.SceneObject.SetActive(false);
        // Three forward shots leave as three volleys of one. The pause falls after the first,
        // while two are still due.
        _match.Player.EquipShooter(EProjectileType.Ice, EShootType.Forward, 3);
        UntilShot();
        _run.Run(0.1);
        _match.PauseExternal(true);
        var shot = Shots().Single();
        var place = shot.Transform.Position;
        _run.Run(4);
        // In 4 s without a pause the others would have left, so one and the same shot proves that
        // the volleys wait too.
        Assert.Equal([shot], Shots());
        Assert.Equal(place, shot.Transform.Position);
        _match.PauseExternal(false);
        _run.Run(0.1);
        Assert.NotEqual(place, shot.Transform.Position);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Weapons_drones_and_shots_end_with_a_death_and_before_the_duel(bool isDuel)
    {
        if (isDuel) _run.RunUntil(() => _match.Progress > 0.93f, 30);
        Take(EFieldItemType.Shooter_Fire);
        Take(EFieldItemType.Drone);
        UntilShot();
        Assert.Single(_run.Host.FindAll<FlyingDrone>());
        if (isDuel) _run.RunUntil(() => !_match.EnemyTF.SceneObject.ActiveInHierarchy, 10);
        else _match.Player.Die(ESnakeType.Unknown, "");
        _run.Run(0.1);
        Assert.Empty(_run.Host.FindAll<FlyingDrone>());
        Assert.Empty(_run.Host.FindAll<Weapon_Shooter>());
        Assert.Empty(Shots());
    }

    [Fact]
    public void Drones_cut_the_rivals_that_one_sees_and_leave_after_their_time()
    {
        int parts = PartsOf(_rival);
        Take(EFieldItemType.Drone);
        _run.RunUntil(() => PartsOf(_rival) < parts, 3);
        // A death takes the drones away as well, so the player must survive until their own time
        // is up.
        _match.Player.ActiveInvincible();
        for (int i = 0; i < 8; i++) Take(EFieldItemType.Drone);
        // Nine items have been eaten by now, but no more than six drones fly at once.
        Assert.Equal(6, _run.Host.FindAll<FlyingDrone>().Count);
        _run.Run(21);
        Assert.Empty(_run.Host.FindAll<FlyingDrone>());
    }

    private static int PartsOf(EnemySnake snake) => snake.SceneObject.GetAllInChildren<SnakePart>().Count;

    // Lies before the player's mouth, as if something had put it there.
    private void Take(EFieldItemType type)
    {
        var item = FieldItemPool.Instance.Get(type)!;
        var player = _match.Player;
        ((IScaleAdaptItem)item).Init(player.HeadPosition, () => player.BaseStat.Scale);
        _run.RunUntil(() => !item.SceneObject.ActiveInHierarchy, 1);
    }

    private float FlyHalfSecond(int framesPerSecond)
    {
        _match.Player.EquipShooter(EProjectileType.Fire, EShootType.Forward, 1);
        UntilShot();
        var shot = Shots()[0];
        var start = shot.Transform.Position;
        for (int i = 0; i < framesPerSecond / 2; i++) _run.Host.Step(1.0 / framesPerSecond);
        float way = Vector3.Distance(start, shot.Transform.Position);
        // Left flying, this shot would satisfy UntilShot at once in the next call, and the old
        // flight would be measured again.
        shot.Release();
        return way;
    }

    private List<Projectile> Shots() => _run.Host.FindAll<Projectile>();

    private void UntilShot() => _run.RunUntil(() => Shots().Count > 0, 3);
}
