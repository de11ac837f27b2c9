using System.Globalization;
using Ostrel.Statics;

namespace Ostrel.LaunchOps.Analytics;

/// <summary>Skins that are drawn, and skins that are lent for a match.</summary>
public static partial class AnalyticsHelper
{
    /// <param name="skinID">The one that was drawn.</param>
    /// <param name="rerollCount">Further draws that videos paid for.</param>
    public static void SendCustomEvent_SlotMachineRVStatus(int skinID, int rerollCount) =>
        Send("SlotMachineRV_STATUS", ("SkinGet_ID", TextOf(skinID)), ("RerollRV_count", rerollCount));

    /// <summary>The player may keep a skin that he was lent, for a price.</summary>
    public static void SendCustomEvent_PreviewSkinPopup_Count(int skinID, ECurrencyType currency, long amount) =>
        Send("PreviewSkinPopup_Count", DescribeOffer(skinID, currency, amount));

    /// <summary>The player keeps a skin that he was lent.</summary>
    /// <param name="skinID">The skin.</param>
    /// <param name="currency">What he paid in.</param>
    /// <param name="amount">What he paid.</param>
    /// <param name="trialsToday">How many skins he was lent today.</param>
    /// <param name="offersShown">How many he was offered, ever.</param>
    public static void SendCustomEvent_PreviewSkinPopup_Get(
        int skinID, ECurrencyType currency, long amount, int trialsToday, int offersShown) => Send(
        "PreviewSkinPopup_Get",
        [.. DescribeOffer(skinID, currency, amount), ("popup_count_day", trialsToday), ("popup_count_total", offersShown)]);

    public static void SendCustomEvent_PreviewSkinPopup_Close(int skinID, ECurrencyType currency, long amount) =>
        Send("PreviewSkinPopup_Close", DescribeOffer(skinID, currency, amount));

    /// <summary>He gives up a skin that takes several videos.</summary>
    public static void SendCustomEvent_PreviewSkinPopup_Close_RV(int skinID, long amount, int watched, int left) => Send(
        "PreviewSkinPopup_Close_RV",
        ("SkinGet_ID", TextOf(skinID)), ("currency_amount", amount), ("Watched_RV_Count", watched), ("Left_RV_Count", left));

    private static (string Key, EventValue Value)[] DescribeOffer(int skinID, ECurrencyType currency, long amount) =>
        [("SkinGet_ID", TextOf(skinID)), ("currency", currency.ToString()), ("currency_amount", amount)];

    private static string TextOf(int id) => id.ToString(CultureInfo.InvariantCulture);
}
