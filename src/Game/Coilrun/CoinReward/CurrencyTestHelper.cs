using System.Globalization;
using Engine;
using Ostrel.Core;
using Ostrel.Statics;

namespace Coilrun.CoinReward;

/// <summary>Whether this player earns coins by the rules that are being tried out.</summary>
public static class CurrencyTestHelper
{
    private const string DATE_FORMAT = "yyyy/MM/dd/HH/mm";

    /// <summary>Only players that came after the cut-off date take part.</summary>
    public static bool IsTestGroup => Host.Current.Get<Answer>().IsTestGroup;

    private sealed class Answer
    {
        // Asked at every bite, but settled for the whole run.
        private readonly Lazy<bool> _isTestGroup = new(static () =>
        {
            if (RemoteConfig.AB_CT.RemoteConfigAsInt() != 1) return false;
            DateTime.TryParseExact(
                RemoteConfig.CT_CUTOF_DATE.RemoteConfigAsString(), DATE_FORMAT, CultureInfo.InvariantCulture, DateTimeStyles.None, out var cutOff);
            return User.CreateTime >= cutOff;
        });

        public bool IsTestGroup => _isTestGroup.Value;
    }
}
