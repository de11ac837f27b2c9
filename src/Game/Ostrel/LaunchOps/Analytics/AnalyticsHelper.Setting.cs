/*
 * Reports the sound, haptic and web indexing switches, each as its own event; the bool becomes 1
 * or 0 and so travels among the numbers, not the texts.
 */
namespace Ostrel.LaunchOps.Analytics;

public static partial class AnalyticsHelper
{
    /// <summary>What players switch on and off.</summary>
    public static class Setting
    {
        public static void SendEvent_SoundToggleStatus(bool isOn) => Send("SoundToggle_STATUS", ("Toggle_Sound", isOn));

        public static void SendEvent_HapticToggleStatus(bool isOn) => Send("HapticToggle_STATUS", ("Toggle_Haptic", isOn));

        public static void SendEvent_WebindexingToggleStatus(bool isOn) =>
            Send("WebindexingToggle_STATUS", ("Toggle_WebIndexing", isOn));
    }
}
