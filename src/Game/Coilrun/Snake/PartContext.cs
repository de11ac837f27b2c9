using Engine;
using Engine.Contacts;
using Ostrel.Statics;

namespace Coilrun.Snake;

/// <summary>What a part knows of the snake that it belongs to, and whom it tells of contacts.</summary>
public sealed class PartContext(
    BaseInfo baseInfo,
    Action<Collider, Collider>? onEnterSelf,
    Action<EObstacleType, object?>? onEnterObstacle = null,
    Action<EObstacleType, object?>? onExitObstacle = null)
{
    public Transform BaseTF => baseInfo.BaseTF;

    public ESnakeType BaseType => baseInfo.Type;

    public string BaseName => baseInfo.Name;

    public int BaseLevel => baseInfo.Level;

    public bool IsDead => baseInfo.IsDead;

    public ContactState ContactState => baseInfo.ContactState;

    /// <summary>What both sides of a contact came to, judged by the one that was told first.</summary>
    public ContactVerdict Verdict { get; } = new();

    public bool IsActiveState(ESnakeState state) => baseInfo.IsActiveState(state);

    public void OnEnterSelf(Collider my, Collider other) => onEnterSelf?.Invoke(my, other);

    public void OnEnterObstacle(EObstacleType obstacleType, object? argument) => onEnterObstacle?.Invoke(obstacleType, argument);

    public void OnExitObstacle(EObstacleType obstacleType, object? argument) => onExitObstacle?.Invoke(obstacleType, argument);
}
