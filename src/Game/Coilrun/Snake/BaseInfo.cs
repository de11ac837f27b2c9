using System.Collections;
using System.Numerics;
using Engine;
using Ostrel.Statics;

namespace Coilrun.Snake;

/// <summary>What a snake's parts and behaviours see of it.</summary>
public sealed class BaseInfo(BaseSnake owner, Transform headTF, string name)
{
    public SceneObject BaseGO => owner.SceneObject;

    /// <summary>Tells one snake from another in a contact.</summary>
    public Transform BaseTF => owner.Transform;

    public Transform HeadTF { get; } = headTF;

    public ESnakeType Type => owner.Type;

    public string Name { get; private set; } = name;

    public int Level => owner.BaseStat.Level;

    public float Speed => owner.BaseStat.SpeedOutput;

    public Vector3 Scale => owner.BaseStat.Scale;

    public bool IsDead => owner.IsDead;

    public bool IsPaused => owner.IsPaused;

    public Vector3 HeadPos => owner.HeadPosition;

    public bool IsFrozen => IsActiveState(ESnakeState.Frozen);

    /// <summary>What counts of the snake in a contact.</summary>
    public ContactState ContactState => new(
        Type, Level, IsActiveState(ESnakeState.Invincible), IsFrozen, IsDead, IsPaused);

    public void SetName(string name) => Name = name;

    public bool IsActiveState(ESnakeState state) => owner.IsActiveState(state);

    public void SetHeadPosition(Vector3 position) => owner.SetHeadPosition(position);

    public void SetHeadRotation(Quaternion rotation) => owner.SetHeadRotation(rotation);

    public bool IsActiveInHierarchy() => !owner.IsGone() && owner.SceneObject.ActiveInHierarchy;

    /// <summary>Runs a routine on the snake; it ends with the snake's other routines.</summary>
    public Routine? StartRoutine(IEnumerator routine) => owner.IsGone() ? null : owner.StartRoutine(routine);
}
