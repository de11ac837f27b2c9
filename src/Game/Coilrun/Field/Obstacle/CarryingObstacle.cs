using Engine.Contacts;

namespace Coilrun.Field;

/// <summary>Takes the head of the player along a way of its own, and no other before that one is through.</summary>
public abstract class CarryingObstacle : ObstacleBase
{
    private readonly HashSet<Collider> _carried = [];

    /// <summary>Somebody reached the end.</summary>
    protected event Action? Done;

    // It fits the snake that it carries: late in a match that one is many times as large.
    protected override void OnInit() => StartRoutine(Co_AdaptPlayerScale());

    protected sealed override void OnEnter(Collider my, Collider other)
    {
        if (_carried.Contains(other) || FindPlayerHead(other) is not { } head) return;
        _carried.Add(other);
        head.OnEnterObstacle(Type, CreateContext(() =>
        {
            _carried.Remove(other);
            Done?.Invoke();
        }));
    }

    /// <summary>Describes the way to the snake.</summary>
    protected abstract object CreateContext(Action done);
}
