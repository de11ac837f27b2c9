namespace Services.Haptics;

/// <summary>The ways in which a device can shake. Tables name them by number.</summary>
public enum EHapticPreset
{
    Selection = 0,
    Success = 1,
    Warning = 2,
    Failure = 3,
    LightImpact = 4,
    MediumImpact = 5,
    HeavyImpact = 6,
    RigidImpact = 7,
    SoftImpact = 8,
}
