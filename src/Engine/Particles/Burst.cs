namespace Engine.Particles;

/// <summary>Particles that come all at once, so many seconds after the beginning.</summary>
public readonly record struct Burst(float Time, int Least, int Most);
