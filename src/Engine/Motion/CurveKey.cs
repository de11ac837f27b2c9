namespace Engine.Motion;

/// <summary>
/// A point of a curve. The slopes (value per second, or per unit of time) say how steeply the curve arrives and leaves;
/// an infinite one holds the value up to the next key.
/// </summary>
public readonly record struct CurveKey(float Time, float Value, float SlopeIn = 0, float SlopeOut = 0);
