using System.Numerics;
using Engine;

namespace Coilrun.Skits;

/// <summary>When a thing in a skit is there, and how it moves.</summary>
public sealed class Cue : Component, IActor
{
    /// <summary>It comes at this second.</summary>
    public float From { get; init; }

    /// <summary>It goes at this second.</summary>
    public float Until { get; init; } = float.MaxValue;

    /// <summary>Where it is; without any, where the template puts it.</summary>
    public IReadOnlyList<Moment> Place { get; init; } = [];

    /// <summary>In degrees.</summary>
    public IReadOnlyList<Moment> Turn { get; init; } = [];

    public IReadOnlyList<Moment> Size { get; init; } = [];

    public void Act(float before, float now)
    {
        SceneObject.SetActive(now >= From && now < Until);
        if (Place.Count > 0) Transform.LocalPosition = Moment.At(Place, now, Vector3.Zero);
        if (Turn.Count > 0) Transform.LocalRotation = Space.FromEuler(Moment.At(Turn, now, Vector3.Zero));
        if (Size.Count > 0) Transform.LocalScale = Moment.At(Size, now, Vector3.One);
    }
}
