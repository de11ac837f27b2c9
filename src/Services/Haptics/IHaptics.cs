namespace Services.Haptics;

/// <summary>Lets a device be felt in the hand.</summary>
public interface IHaptics
{
    /// <summary>Off, no preset plays.</summary>
    bool IsOn { get; set; }

    void Play(EHapticPreset preset);
}
