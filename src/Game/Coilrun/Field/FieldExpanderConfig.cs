using Engine;
using Engine.Motion;

namespace Coilrun.Field;

/// <summary>
/// The timing of a growing arena, in seconds. "Case_2" is the long form, which shows the whole arena; all of its times run by
/// <see cref="LongFormPace"/>.
/// </summary>
public sealed class FieldExpanderConfig : Component
{
    public const float LongFormPace = 0.7f;

    private const string Path = "Field/FieldExpanderConfig";

    private static readonly FieldExpanderConfig Defaults = new();

    public static FieldExpanderConfig Instance
    {
        get
        {
            if (Host.Current.Content.Get<FieldExpanderConfig>(Path) is { } config) return config;
            Host.Current.Log.Error("FieldExpanderConfig이 존재하지 않습니다!");
            return Defaults;
        }
    }

    public float StartExpandWaitTime_Case_2 { get; init; } = 0.1f;

    public float ZoomOutDelay_Case_2 { get; init; } = 0.5f;

    public float ZoomOutDuration_Case_2 { get; init; } = 1;

    public EEase ZoomOutEaseType_Case_2 { get; init; } = EEase.Linear;

    public float ExpandFXSpawnPosY_Case_2 { get; init; } = 8;

    public float ExpandDelay_Case_2 { get; init; } = 0.5f;

    public float ExpandDuration_Case_2 { get; init; } = 2;

    public EEase ExpandEaseType_Case_2 { get; init; } = EEase.Linear;

    public float FocusToPlayerDelay_Case_2 { get; init; } = 0.5f;

    public float FocusToPlayerDuration_Case_2 { get; init; } = 1;

    public float ZoomInDelay_Case_2 { get; init; } = 0.5f;

    public float ZoomInDuration_Case_2 { get; init; } = 1;

    public EEase ZoomInEaseType_Case_2 { get; init; } = EEase.Linear;

    /// <summary>The short form waits before each of its steps until a designer presses V.</summary>
    public bool IsDebug { get; init; }

    /// <summary>From the announcement until the match holds its breath.</summary>
    public float PreDelay { get; init; } = 1;

    public float ExpandDuration { get; init; } = 1;

    public EEase ExpandEaseType { get; init; } = EEase.OutQuad;

    public float CameraLockDuration { get; init; } = 1;

    public float TextDuration { get; init; } = 0.5f;

    public float TextInterval1 { get; init; } = 0.5f;

    public float TextInterval2 { get; init; } = 0.5f;
}
