/*
 * Offers templates settings of many types to fill, and records in OnCreated what was set by then,
 * so that a test can tell a value given before waking from one that came later.
 */
using System.Numerics;
using Engine.Motion;

namespace Engine.Tests.Content;

/// <summary>A component with a setting of every sort, which notes what it knew when it woke.</summary>
internal sealed class Probe : Component
{
    public float Radius { get; init; } = 1;

    public Vector3 Size { get; set; }

    public Color Tint { get; init; }

    public EEase Ease { get; init; }

    public EMoment Moment { get; init; }

    public bool IsOpen { get; init; }

    public IReadOnlyList<float> Steps { get; init; } = [];

    public Curve? Way { get; init; }

    public SceneObject? Target { get; init; }

    public Probe? Partner { get; init; }

    public Transform[] Points { get; init; } = [];

    public string? NameOfParentAtWaking { get; private set; }

    /// <summary>
    /// Stays 0 until OnCreated has run, while Radius starts at 1, so 0 shows a Probe that hasn't
    /// woken.
    /// </summary>
    public float RadiusAtWaking { get; private set; }

    public enum EMoment
    {
        None,
        Button_Click,
    }

    protected override void OnCreated()
    {
        RadiusAtWaking = Radius;
        NameOfParentAtWaking = Transform.Parent?.Name;
    }
}
