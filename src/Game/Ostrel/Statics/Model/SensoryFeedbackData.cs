using Coilrun.Audio;
using Coilrun.Util;

namespace Ostrel.Statics;

/// <summary>What a moment sounds and feels like. A moment may have several rows.</summary>
public sealed class SensoryFeedbackData : Data
{
    public int moment;
    public int sfx_type;
    public int play_type;
    public float pitch;
    public float volume;
    public int haptic_type;
    public bool haptic_by_remote;

    public ESensoryFeedbackMoment Moment => (ESensoryFeedbackMoment)moment;

    public AudioHelper.ESfxType SfxType => (AudioHelper.ESfxType)sfx_type;

    public AudioHelper.EPlayType PlayType => (AudioHelper.EPlayType)play_type;

    /// <summary>The number of a preset; -1 is none.</summary>
    public int HapticType => haptic_type;
}
