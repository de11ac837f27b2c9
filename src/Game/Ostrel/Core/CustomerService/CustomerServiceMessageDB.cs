using Engine;
using Ostrel.BuildTools;

namespace Ostrel.Core.Common.CS;

/// <summary>
/// What support mails and the guide to refunds say. They speak more languages than the game; whoever needs another one can at
/// least read English.
/// </summary>
public static class CustomerServiceMessageDB
{
    public const string TOKEN_GAME_NAME = "$GAME_NAME$";
    public const string TOKEN_DEVICE_OS = "$DEVICE_OS$";
    public const string TOKEN_DEVICE_MODEL = "$DEVICE_MODEL$";
    public const string TOKEN_APP_VERSION = "$APP_VERSION$";

    private const string TextPath = "text/support-mail";

    public static ELanguage CurrentLanguage => App.Language;

    private static string Platform => Host.Current.Device.OperatingSystem;

    /// <summary>The same in all languages, so that the makers can sort by it.</summary>
    public static string GetTitle(ECustomerServiceMessageType type) =>
        Fill(type == ECustomerServiceMessageType.Refund ? $"[REFUND] {TOKEN_GAME_NAME}" : $"[CS] {TOKEN_GAME_NAME}");

    public static string GetBody(ECustomerServiceMessageType type) => Fill(Find(type.ToString()));

    /// <summary>How to find the receipt of the store that belongs to this device. All computers share one guide.</summary>
    public static string GetReceiptCheckGuide() =>
        Find($"Receipt_{Platform.Split(' ')[0]}") is { Length: > 0 } guide ? guide : Find("Receipt_Computer");

    public static string GetiOSRefundTitle() => Find("iOSRefundTitle");

    public static string GetiOSRefundMessage() => Find("iOSRefundMessage");

    public static string GetiOSRefundWebsiteLine() => Find("iOSRefundWebsiteLink");

    public static string GetiOSRefundBtnOKCaption() => Find("iOSRefundBtnOKCaption");

    private static string Find(string name)
    {
        var texts = Host.Current.Content.GetJson<Dictionary<string, Dictionary<string, string>>>(TextPath);
        var own = texts?.GetValueOrDefault(CurrentLanguage.ToString()) ?? texts?.GetValueOrDefault(nameof(ELanguage.English));
        return own?.GetValueOrDefault(name) ?? "";
    }

    private static string Fill(string text) => text
        .Replace(TOKEN_GAME_NAME, BuildSetting.ProductName)
        .Replace(TOKEN_DEVICE_OS, Platform)
        .Replace(TOKEN_DEVICE_MODEL, Host.Current.Device.Model)
        .Replace(TOKEN_APP_VERSION, BuildSetting.Version);
}
