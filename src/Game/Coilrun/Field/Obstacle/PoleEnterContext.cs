using System.Numerics;

namespace Coilrun.Field;

/// <summary>A pole that a snake winds up.</summary>
/// <param name="CenterPos">Its foot.</param>
/// <param name="ExitPos">Where the snake lets go of it.</param>
/// <param name="Radius">From its middle to the snake.</param>
/// <param name="Duration">In seconds.</param>
/// <param name="RotationCount">How often the snake goes around it.</param>
/// <param name="DoneCallback">Told once, at the end or when the way was cut off.</param>
public sealed record PoleEnterContext(
    Vector3 CenterPos, Vector3 ExitPos, float Radius, float Duration, int RotationCount, Action? DoneCallback);
