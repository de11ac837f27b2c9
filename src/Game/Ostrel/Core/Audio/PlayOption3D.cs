using System.Numerics;
using Engine;
using Engine.Sound;

namespace Ostrel.Core.Audio;

/// <summary>Where in the world a sound plays, and how one hears that.</summary>
public readonly record struct PlayOption3D
{
    private const float HighestDoppler = 5;
    private const float WidestSpread = 360; // degrees
    private const float SamePlace = 1e-10f; // squared distance

    /// <summary>Says nothing: the sound is heard everywhere alike.</summary>
    public static PlayOption3D Empty => default;

    public Vector3 WorldPosition { get; init; }

    /// <summary>From 0, everywhere alike, to 1.</summary>
    public float SpatialBlend { get; init; }

    public float DopplerLevel { get; init; }

    public int Spread { get; init; }

    public ERolloff RolloffMode { get; init; }

    public float MinDistance { get; init; }

    public float MaxDistance { get; init; }

    private (float, float, int, ERolloff, float, float) Rest =>
        (SpatialBlend, DopplerLevel, Spread, RolloffMode, MinDistance, MaxDistance);

    public static PlayOption3D GenerateDefaultOption() => new() { DopplerLevel = 1, MinDistance = 1, MaxDistance = 500 };

    public bool Equals(PlayOption3D other) =>
        Vector3.DistanceSquared(WorldPosition, other.WorldPosition) < SamePlace && Rest == other.Rest;

    // Places that count as one may differ a little.
    public override int GetHashCode() => Rest.GetHashCode();

    /// <returns>Whether there is a source.</returns>
    public bool ApplyOption(SoundSource? source)
    {
        if (source.IsGone()) return false;
        source.Transform.Position = WorldPosition;
        source.Space = new SoundSpace
        {
            Blend = SpatialBlend,
            Doppler = Math.Clamp(DopplerLevel, 0, HighestDoppler),
            Spread = Math.Clamp(Spread, 0, WidestSpread),
            Rolloff = RolloffMode,
            MinDistance = MinDistance,
            MaxDistance = MaxDistance,
        };
        return true;
    }
}
