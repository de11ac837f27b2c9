/*
 * Returns the identifier kept in the preferences, or makes one from the device's id and the
 * current time and stores it, so that later calls give the same text.
 */
using System.Security.Cryptography;
using System.Text;
using Engine;

namespace Coilrun.UserData;

/// <summary>The number under which reports and support mails know this installation.</summary>
public static class DeviceIdHelper
{
    private const string KEY = "userdata_device_id";
    private const string DIGITS = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ";
    private const int BASE_LENGTH = 16;
    private const int LEAST_TIME_LENGTH = 7;

    public static string LoadOrGenerate()
    {
        var host = Host.Current;
        if (host.Preferences.GetText(KEY) is { Length: > 0 } known) return known;
        string start = Convert.ToHexString(MD5.HashData(Encoding.UTF8.GetBytes(host.Device.UniqueId)))[..BASE_LENGTH];
        string made = $"{start}_{ConvertToBase36(new DateTimeOffset(host.Clock.UtcNow, TimeSpan.Zero).ToUnixTimeSeconds())}";
        host.Preferences.Set(KEY, made);
        host.Preferences.Flush();
        return made;
    }

    public static string ConvertToBase36(long value)
    {
        string text = "";
        // Takes the lowest digit first and puts each next one in front: 71 gives Z, then 1, padded
        // to 000001Z. Zero or less skips the loop and gives seven zeros.
        for (; value > 0; value /= DIGITS.Length) text = DIGITS[(int)(value % DIGITS.Length)] + text;
        return text.PadLeft(LEAST_TIME_LENGTH, '0');
    }
}
