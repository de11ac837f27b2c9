using Engine;
using Ostrel.BuildTools;

namespace Ostrel.LaunchOps.Ads;

/// <summary>
/// The one place where features ask for ads. Whoever asks is answered exactly once, while the game's frames run, and may ask
/// again from inside the answer; while a full screen is on its way, every other request is refused at once.
/// </summary>
public static partial class AdsHelper
{
    // For developers, who can't watch everything.
    private static bool IsSkipped(string key) => BuildSetting.IS_DEV && Host.Current.Preferences.GetInt(key) == 1;

    private static void SetSkipped(string key, bool isSkipped)
    {
        Host.Current.Preferences.Set(key, isSkipped ? 1 : 0);
        Host.Current.Preferences.Flush();
    }
}
