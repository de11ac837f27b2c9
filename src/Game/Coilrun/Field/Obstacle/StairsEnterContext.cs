using Engine;

namespace Coilrun.Field;

/// <summary>Stairs that a snake climbs.</summary>
/// <param name="StairsPoints">From the foot to the end.</param>
/// <param name="CameraPoints">From where the camera looks at each of them.</param>
/// <param name="LandingPoint">Where the stairs lead.</param>
/// <param name="Duration">In seconds, for all of them.</param>
/// <param name="WaveAmplitude">How far the snake sways to the side.</param>
/// <param name="WaveFrequency">How often it does from point to point.</param>
/// <param name="DoneCallback">Told once, at the end or when the way was cut off.</param>
public sealed record StairsEnterContext(
    IReadOnlyList<Transform> StairsPoints,
    IReadOnlyList<Transform> CameraPoints,
    Transform LandingPoint,
    float Duration,
    float WaveAmplitude,
    float WaveFrequency,
    Action? DoneCallback);
