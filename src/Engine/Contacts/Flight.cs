using System.Numerics;

namespace Engine.Contacts;

/// <summary>Throws its object through the air: it falls, bounces on the ground and comes to rest.</summary>
public sealed class Flight : Component
{
    private const float SlowestBounce = 1; // units a second; slower than that it lies

    /// <summary>The height at which the object's middle touches the ground.</summary>
    public float GroundHeight { get; set; }

    /// <summary>How fast it gains speed downwards, in units a second, each second.</summary>
    public float Gravity { get; set; } = 9.81f;

    /// <summary>What a bounce leaves of the speed, upwards and along the ground.</summary>
    public float Bounciness { get; set; } = 0.5f;

    public Vector3 Velocity { get; private set; }

    public bool IsFlying { get; private set; }

    /// <summary>It touched the ground; told at every bounce.</summary>
    public event Action? Landed;

    public void Throw(Vector3 velocity)
    {
        Velocity = velocity;
        IsFlying = true;
    }

    /// <summary>Lets it lie where it is.</summary>
    public void Stop()
    {
        Velocity = Vector3.Zero;
        IsFlying = false;
    }

    protected override void Update()
    {
        if (IsFlying) Fly((float)Host.Clock.DeltaTime);
    }

    protected override void OnDisabled() => Stop();

    private void Fly(float seconds)
    {
        // The middle of the frame's speeds: the same throw flies equally far at any frame rate.
        var fall = new Vector3(0, -Gravity * seconds, 0);
        var place = Transform.Position + (Velocity + fall / 2) * seconds;
        Velocity += fall;
        if (place.Y > GroundHeight || Velocity.Y > 0)
        {
            Transform.Position = place;
            return;
        }

        Transform.Position = place with { Y = GroundHeight };
        BounceOff();
        Landed?.Invoke();
    }

    private void BounceOff()
    {
        Velocity = new Vector3(Velocity.X, -Velocity.Y, Velocity.Z) * Bounciness;
        if (Velocity.Y < SlowestBounce) Stop();
    }
}
