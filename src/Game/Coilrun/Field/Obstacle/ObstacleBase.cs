using System.Collections;
using System.Numerics;
using Coilrun.Snake;
using Coilrun.Util;
using Engine;
using Engine.Contacts;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>Something on the arena that snakes bump into, or that does something with them.</summary>
public abstract class ObstacleBase : BehaviourBase
{
    /// <summary>The side of a footprint of 1, at scale 1.</summary>
    public const float BASE_UNIT_LENGTH = 10;

    protected const float ADAPT_SCALE_ATTENUATION_RATE = 0.5f;

    private static readonly Wait ADAPT_SCALE_INTERVAL = Wait.Seconds(0.2);

    private ColliderInvoker[] _invokers = [];
    private Func<bool>? _isPaused;
    private Func<Vector3>? _getPlayerScale;

    /// <summary>The only theme in which it stands, set by the template. Without one it wears the colours of any.</summary>
    public EObstacleConcept? Concept { get; init; }

    /// <summary>Its footprint along x and z, in units of <see cref="BASE_UNIT_LENGTH"/>. Set by the template.</summary>
    public Vector2 Size { get; init; } = Vector2.One;

    public abstract EObstacleType Type { get; }

    protected bool IsPaused => _isPaused?.Invoke() ?? false;

    /// <summary>How large the player is, by the measure of the arena as it began.</summary>
    protected Vector3 PlayerScale => _getPlayerScale?.Invoke() ?? Vector3.One;

    /// <param name="isPaused">Whether the match stands still.</param>
    /// <param name="getPlayerScale">By the measure of the arena as it began.</param>
    public void Init(Func<bool> isPaused, Func<Vector3> getPlayerScale)
    {
        (_isPaused, _getPlayerScale) = (isPaused, getPlayerScale);
        foreach (var invoker in _invokers) invoker.Init(OnEnter, OnExit);
        OnInit();
    }

    /// <summary>Whether it may stand in a theme.</summary>
    public bool Stands(EObstacleConcept concept) => Concept is null || Concept == concept;

    /// <summary>Takes on the colours of a theme.</summary>
    public void Wear(EObstacleConcept concept)
    {
        foreach (var look in SceneObject.GetAllInChildren<ObstacleLook>()) look.Wear(concept);
    }

    /// <summary>Whether a place lies on its footprint. Height and turn don't count, edges do.</summary>
    public bool IsOverlap(Vector3 pos)
    {
        var distance = Vector3.Abs(pos - Transform.Position);
        var scale = Transform.WorldScale;
        const float Half = BASE_UNIT_LENGTH / 2;
        return distance.X <= scale.X * Size.X * Half && distance.Z <= scale.Z * Size.Y * Half;
    }

    public void EnableInvokers(bool isEnable)
    {
        foreach (var invoker in _invokers) invoker.Enable = isEnable;
    }

    protected abstract void OnInit();

    /// <summary>Something came to touch one of its colliders.</summary>
    protected abstract void OnEnter(Collider my, Collider other);

    protected virtual void OnExit(Collider my, Collider other)
    {
    }

    /// <summary>The part to which a collider belongs, if it is the head of the player in a match that goes on.</summary>
    protected SnakePart? FindPlayerHead(Collider other) =>
        !IsPaused && SnakePart.Identify(other) is { Type: EPartType.Head, BaseType: ESnakeType.Player } head ? head : null;

    /// <summary>Keeps it at half of the player's size.</summary>
    protected IEnumerator Co_AdaptPlayerScale()
    {
        while (true)
        {
            yield return ADAPT_SCALE_INTERVAL;
            Transform.LocalScale = PlayerScale * ADAPT_SCALE_ATTENUATION_RATE;
        }
    }

    protected override void OnCreated() => _invokers = [.. SceneObject.GetAllInChildren<ColliderInvoker>()];
}
