using System.Numerics;

namespace Engine.Sound;

/// <summary>How a sound depends on where it is and where the player listens.</summary>
public readonly record struct SoundSpace
{
    private const float SpeedOfSound = 343; // units a second

    // The pitch of nothing that passes by changes more.
    private const float MostDoppler = 2;

    /// <summary>From 0, heard everywhere alike, to 1.</summary>
    public float Blend { get; init; }

    /// <summary>How much its pitch changes when it comes nearer or goes away; 1 is natural.</summary>
    public float Doppler { get; init; }

    /// <summary>Degrees around the player from which it comes: 0 is one point, 180 all sides.</summary>
    public float Spread { get; init; }

    public ERolloff Rolloff { get; init; }

    /// <summary>Nearer than this it gets no louder.</summary>
    public float MinDistance { get; init; }

    /// <summary>Further than this it gets no quieter.</summary>
    public float MaxDistance { get; init; }

    public float VolumeAt(float distance)
    {
        float way = Math.Clamp(distance, MinDistance, MathF.Max(MinDistance, MaxDistance));
        float heard = Rolloff switch
        {
            ERolloff.Logarithmic when way > 0 => MinDistance / way,
            ERolloff.Linear when MaxDistance > MinDistance => (MaxDistance - way) / (MaxDistance - MinDistance),
            _ => 1,
        };
        return float.Lerp(1, heard, Blend);
    }

    /// <summary>From -1, only on the left, to 1, only on the right.</summary>
    /// <param name="place">Of the sound, seen from the player's ears.</param>
    public float BalanceAt(Vector3 place) => place == default ? 0 : Vector3.Normalize(place).X * Blend * (1 - (Spread / 180));

    /// <param name="speed">At which it comes nearer, in units a second.</param>
    public float PitchAt(float speed) =>
        Math.Clamp(SpeedOfSound / MathF.Max(1, SpeedOfSound - (speed * Doppler * Blend)), 1 / MostDoppler, MostDoppler);
}
