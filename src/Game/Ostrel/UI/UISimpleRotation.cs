using Engine;

namespace Ostrel.UI;

/// <summary>Turns its object without end. Switched off, it stands still where it is.</summary>
public sealed class UISimpleRotation : Component
{
    private float _rot;

    /// <summary>Degrees a second, anticlockwise.</summary>
    public float RotationSpeed { get; set; }

    protected override void Update()
    {
        _rot = Space.Turn(_rot + (RotationSpeed * Host.Clock.DeltaTime));
        Transform.LocalRotation = Space.FromEuler(0, 0, _rot);
    }
}
