using Engine.Contacts;
using Ostrel.Statics;

namespace Coilrun.Snake.Behavior;

/// <summary>Finds out what to do about a contact, by the layer of the other side or the kind of obstacle.</summary>
public sealed class SnakeBehavior_Collision(
    Dictionary<int, Action<Collider, Collider>?> onHeadEnterSelfDict,
    Dictionary<EObstacleType, Action<object?>> onHeadEnterObstacleDict,
    Dictionary<EObstacleType, Action<object?>> onHeadExitObstacleDict,
    Dictionary<int, Action<Collider, Collider>?> onBodyEnterSelfDict) : ISnakeBehavior
{
    public void OnHeadEnterSelf(Collider my, Collider other) =>
        onHeadEnterSelfDict.GetValueOrDefault(other.SceneObject.Layer)?.Invoke(my, other);

    public void OnBodyEnterSelf(Collider my, Collider other) =>
        onBodyEnterSelfDict.GetValueOrDefault(other.SceneObject.Layer)?.Invoke(my, other);

    public void OnHeadEnterObstacle(EObstacleType obstacleType, object? argument) =>
        onHeadEnterObstacleDict.GetValueOrDefault(obstacleType)?.Invoke(argument);

    public void OnHeadExitObstacle(EObstacleType obstacleType, object? argument) =>
        onHeadExitObstacleDict.GetValueOrDefault(obstacleType)?.Invoke(argument);

    /// <summary>Lets the head hear of one more kind of obstacle.</summary>
    public void AddOnEnterObstacle(EObstacleType obstacleType, Action<object?> onEnter) =>
        onHeadEnterObstacleDict[obstacleType] = onEnter;

    /// <summary>Changes what a head does about a layer that it knows; none makes it ignore the layer.</summary>
    public void ReplaceOnEnterSelf(int layer, Action<Collider, Collider>? onEnterSelf)
    {
        if (onHeadEnterSelfDict.ContainsKey(layer)) onHeadEnterSelfDict[layer] = onEnterSelf;
    }

    public void Release()
    {
    }
}
