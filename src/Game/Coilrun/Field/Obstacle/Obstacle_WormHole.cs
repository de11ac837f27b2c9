using Coilrun.Snake;
using Engine;
using Engine.Contacts;
using Engine.Particles;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>Swallows the player's snake, which comes out of the next hole of its group.</summary>
public sealed class Obstacle_WormHole : ObstacleBase
{
    private Obstacle_WormHole? _connectedHole;

    /// <summary>Under the ground, where a snake begins to rise. Set by the template like the settings below.</summary>
    public Transform EnterTF { get; init; } = null!;

    public Transform ExitTF { get; init; } = null!;

    public ParticleEffect WarpInFX { get; init; } = null!;

    public ParticleEffect WarpOutFX { get; init; } = null!;

    public override EObstacleType Type => EObstacleType.WormHole;

    /// <summary>The heads between two holes. They are no heads for any other hole.</summary>
    private static HashSet<Collider> WarpingColliders => Host.Current.Get<Warping>().Colliders;

    /// <summary>Chooses where this one leads.</summary>
    public void Connect(Obstacle_WormHole connectedHole) => _connectedHole = connectedHole;

    /// <summary>Lets a snake out here that was swallowed elsewhere.</summary>
    public void Warp(SnakePart part, Action doneCallback) =>
        part.OnEnterObstacle(Type, new WormHoleEnterContext(EnterTF, ExitTF, WarpOutFX.Restart, doneCallback));

    protected override void OnInit()
    {
        StartRoutine(Co_AdaptPlayerScale());
        WarpInFX.Reset();
        WarpOutFX.Reset();
    }

    protected override void OnEnter(Collider my, Collider other)
    {
        var warping = WarpingColliders;
        if (warping.Contains(other))
        {
            Host.Log.Info($"{other.Name} 이미 워핑 중입니다.");
            return;
        }

        if (_connectedHole is null || FindPlayerHead(other) is not { } head) return;
        warping.Add(other);
        _connectedHole.Warp(head, () => warping.Remove(other));
        WarpInFX.Restart();
    }

    private sealed class Warping
    {
        public HashSet<Collider> Colliders { get; } = [];
    }
}
