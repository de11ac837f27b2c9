namespace Ostrel.WebIndexing;

/// <summary>
/// A service that would let others look at the web through the player's device. Computers have none, so nobody is ever asked.
/// </summary>
public static class WebIndexingHelper
{
    public enum EDeviceStatus
    {
        NoSelections = 0,
        Agreed = 1,
        Disagreed = 2,
        NotSupportedDevice = 3,
    }

    public static bool IsSupportedDevice => false;

    public static EDeviceStatus DeviceStatusEnum => EDeviceStatus.NotSupportedDevice;

    public static void TryInit(Action<bool> done) => done(false);

    public static void TryOptIn(Action<bool> done) => done(false);

    public static void TryOptOut(Action<bool> done) => done(false);
}
