/*
 * Shows a mesh from From until Until, growing and shrinking it over PopTime while it sways about
 * the place that OnCreated has stored.
 */
using System.Numerics;
using Engine;
using Engine.Content;
using Engine.Drawing;
using Engine.Motion;

namespace Coilrun.Skits;

/// <summary>What somebody feels or thinks, as a sign that pops up above the head and always faces the camera.</summary>
[OwnPlace(typeof(Transform))]
public sealed class Sign : Component, IActor
{
    private const float PopTime = 0.25f; // seconds
    private const float Sway = 0.18f;

    private Vector3 _place;

    public Mesh Mesh { get; init; } = null!;

    public float From { get; init; }

    public float Until { get; init; } = float.MaxValue;

    public float Size { get; init; } = 1;

    public void Act(float before, float now)
    {
        SceneObject.SetActive(now >= From && now < Until);
        // The second factor shrinks it at the end: 0.125 seconds before Until it is 0.5.
        float grown = EEase.OutBack.Evaluate((now - From) / PopTime) * Math.Clamp((Until - now) / PopTime, 0, 1);
        Transform.LocalPosition = _place + new Vector3(0, Sway * MathF.Sin((now - From) * 5), 0);
        // The floor keeps the scale above zero, as grown is 0 at both ends.
        Transform.LocalScale = new Vector3(Size * MathF.Max(grown, 0.01f));
    }

    protected override void OnCreated()
    {
        // A place of zero counts as none given and becomes 4.4 above the parent.
        _place = Transform.LocalPosition == Vector3.Zero ? new Vector3(0, 4.4f, 0) : Transform.LocalPosition;
        SceneObject.Add<Model>().Mesh = Mesh;
    }

    /// <summary>
    /// Set anew each frame, so that a turning parent doesn't tilt it.
    /// </summary>
    protected override void LateUpdate() => Transform.Euler = new Vector3(45, 0, 0);
}
