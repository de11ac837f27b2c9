namespace Services.Haptics;

/// <summary>This computer can't be felt: every call is taken and nothing happens.</summary>
public sealed class NoHaptics : IHaptics
{
    public bool IsOn { get; set; } = true;

    public void Play(EHapticPreset preset)
    {
    }
}
