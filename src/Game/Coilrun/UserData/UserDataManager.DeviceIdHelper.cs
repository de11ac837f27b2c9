/*
 * Makes an id once and keeps it in the preferences, so later starts return the same text. It joins
 * a shortened hash of the device's id to the time of generation in base 36.
 */
using System.Security.Cryptography;
using System.Text;
using Engine;
using Ostrel.Core;

namespace Coilrun.UserData;

public static partial class UserDataManager
{
    /// <summary>The number under which reports and support mails know this installation.</summary>
    public static class DeviceIdHelper
    {
        private const string KEY = "userdata_device_id";
        private const string Digits = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ";
        private const int BaseLength = 16;
        private const int LeastTimeLength = 7;

        public static string LoadOrGenerate()
        {
            var saved = Host.Current.Preferences;
            if (saved.GetText(KEY).Length == 0)
            {
                saved.Set(KEY, Generate());
                // Written out at once, or a crash could lose the id and the next start would make
                // another.
                saved.Flush();
            }

            Host.Current.Log.Info($"[UserDataManager.DeviceIdHelper] 유저 디바이스 ID: {saved.GetText(KEY)}");
            return saved.GetText(KEY);
        }

        public static string ConvertToBase36(long value)
        {
            string text = "";
            // Takes the lowest digit first and puts it in front: 36 gives "10", padded to
            // "0000010". 0 or less gives seven zeros.
            for (; value > 0; value /= Digits.Length) text = Digits[(int)(value % Digits.Length)] + text;
            return text.PadLeft(LeastTimeLength, '0');
        }

        private static string Generate()
        {
            // MD5 gives 32 hex digits, of which the first 16 are used.
            string device = Convert.ToHexString(MD5.HashData(Encoding.UTF8.GetBytes(Host.Current.Device.UniqueId)));
            long seconds = new DateTimeOffset(User.UtcNow, TimeSpan.Zero).ToUnixTimeSeconds();
            return $"{device[..BaseLength]}_{ConvertToBase36(seconds)}";
        }
    }
}
