/*
 * Pops a coin up from nothing and then keeps it bobbing, turning and pulsing its shadow. Init
 * places it, resets pivot and shadow and starts the growth; when that tween is done it calls
 * Float, which starts the endless loops. Each tween goes through Keep, so the return to the pool
 * ends them.
 */
using System.Numerics;
using Engine;
using Engine.Motion;

namespace Coilrun.Field;

/// <summary>A coin that pops up behind the menus, for the idle snake to take.</summary>
public sealed class LobbyCoin : FieldItem
{
    private const float POP_TIME = 0.35f; // seconds

    private static readonly Vector3 PIVOT_POSITION_START = new(0, 0.4f, 0);
    private static readonly Vector3 PIVOT_ANGLE_GOAL = new(0, 360, 0);
    private static readonly Vector3 SHADOW_START_SCALE = new(0.5f, 0.25f, 1);

    /// <summary>What carries the coin's model.</summary>
    public Transform CoinPivot { get; init; } = null!;

    public Transform CoinShadow { get; init; } = null!;

    public void Init(Vector3 worldPosition, Vector3 localScale)
    {
        Transform.Position = worldPosition;
        // Off until Float, so that it can't be taken while it still grows.
        SetEnableCollider(false);
        CoinPivot.LocalPosition = PIVOT_POSITION_START;
        CoinPivot.Euler = Vector3.Zero;
        // Float enlarges the shadow from its current scale, so a reused coin must start from here
        // again: 0.5 wide goes to 0.75.
        CoinShadow.LocalScale = SHADOW_START_SCALE;
        Transform.LocalScale = Vector3.Zero;
        Keep(this.ScaleTo(localScale, POP_TIME).Ease(EEase.OutBack).OnDone(Float));
    }

    private void Float()
    {
        SetEnableCollider(true);
        Keep(CoinPivot.MoveYTo(Transform.Position.Y * 1.5f, POP_TIME).Ease(EEase.Linear).Loop(ELoop.Yoyo));
        Keep(CoinPivot.SpinTo(PIVOT_ANGLE_GOAL, Host.Chance.Range(1f, 1.5f)).Ease(EEase.Linear).Loop(ELoop.Incremental));
        Keep(CoinShadow.ScaleTo(CoinShadow.LocalScale * 1.5f, POP_TIME).Ease(EEase.Linear).Loop(ELoop.Yoyo));
    }
}
