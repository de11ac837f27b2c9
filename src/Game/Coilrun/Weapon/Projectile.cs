using System.Collections;
using System.Numerics;
using Coilrun.Snake;
using Engine;
using Engine.Contacts;
using Engine.Motion;
using Ostrel.Statics;

namespace Coilrun.Weapon;

/// <summary>
/// Flies until it hits somebody, its time is up or nobody can see it any more. The snakes that it touches decide what it does to
/// them. It stands still while the match does, and ends with the snake that shot it.
/// </summary>
public class Projectile : Component
{
    private const float BeyondView = 0.5f; // of the screen
    private const float AheadOfItself = 0.01f; // of its way: there it looks

    private ProjectileContext? _context;

    /// <summary>Its way over its time, both from 0 to 1.</summary>
    public Curve MoveCurve { get; init; } = null!;

    /// <summary>How it grows at the beginning, and shrinks at the end.</summary>
    public Curve ScaleCurve { get; init; } = null!;

    /// <summary>Seconds in which it grows, and in which it shrinks.</summary>
    public float ScaleDuration { get; init; } = 0.2f;

    public Collider Collider { get; init; } = null!;

    public EProjectileType Type => Context.Type;

    /// <summary>The snake that shot it.</summary>
    public BaseInfo BaseInfo => Context.BaseInfo;

    private ProjectileContext Context => _context ?? throw new InvalidOperationException("It was not shot");

    private bool IsFlying => !BaseInfo.IsDead && CameraManager.Instance.IsInViewport(Transform.Position, BeyondView);

    /// <summary>Takes away all that fly.</summary>
    public static void ReleaseAll()
    {
        foreach (var projectile in Host.Current.FindAll<Projectile>()) projectile.Release();
    }

    /// <summary>Shoots it straight on.</summary>
    /// <param name="context">Who shot what.</param>
    /// <param name="target">Where it ends.</param>
    /// <param name="scale">Its whole size.</param>
    public void Init(ProjectileContext context, Vector3 target, Vector3 scale)
    {
        _context = context;
        Transform.Position = context.Start;
        Transform.Rotation = Space.Look(target - context.Start);
        Transform.LocalScale = scale;
        OnInit();
        Transform.LocalScale = Vector3.Zero;
        StartRoutine(Co_Fly(target, scale));
    }

    /// <summary>Shoots it at something that it follows.</summary>
    public void Init(ProjectileContext context, Transform target)
    {
        _context = context;
        Transform.Position = context.Start;
        Transform.Rotation = context.BaseInfo.HeadTF.Rotation;
        OnInit();
        StartRoutine(Co_Follow(target));
    }

    /// <summary>It has hit somebody, or nobody.</summary>
    public void Release() => SceneObject.Destroy();

    /// <summary>It stands where it starts, in its whole size.</summary>
    protected virtual void OnInit()
    {
    }

    // After all that can pause the match: what it touches right then is told when the match goes on.
    protected override void LateUpdate() => Collider.IsPaused = _context is { BaseInfo.IsPaused: true };

    private IEnumerator Co_Fly(Vector3 target, Vector3 scale)
    {
        for (float elapsed = 0; elapsed < Context.Duration && IsFlying;)
        {
            if (!BaseInfo.IsPaused)
            {
                Transform.Position = Vector3.Lerp(Context.Start, target, WayAt(elapsed));
                float grown = Math.Min(elapsed, Context.Duration - elapsed) / ScaleDuration;
                Transform.LocalScale = scale * ScaleCurve.Evaluate(grown);
                elapsed += Host.Clock.DeltaTime;
            }

            yield return null;
        }

        Release();
    }

    private IEnumerator Co_Follow(Transform target)
    {
        for (float elapsed = 0; elapsed < Context.Duration && IsFlying && IsThere(target);)
        {
            if (!BaseInfo.IsPaused)
            {
                float way = WayAt(elapsed);
                var ahead = Vector3.Lerp(Context.Start, target.Position, Math.Min(way + AheadOfItself, 1));
                Transform.Position = Vector3.Lerp(Context.Start, target.Position, way);
                if (ahead != Transform.Position) Transform.Rotation = Space.Look(ahead - Transform.Position);
                elapsed += Host.Clock.DeltaTime;
            }

            yield return null;
        }

        Release();
    }

    private static bool IsThere(Transform target) => !target.IsGone() && target.SceneObject.ActiveInHierarchy;

    private float WayAt(float elapsed) => Math.Clamp(MoveCurve.Evaluate(elapsed / Context.Duration), 0, 1);
}
