using System.Runtime.InteropServices;
using System.Text.Json;
using Engine;
using Engine.Device;
using Ostrel.BuildTools;

namespace Ostrel.Core.Common.CS;

/// <summary>
/// Prepares a mail to the makers, with what they need to know of the device. The player reads and sends it himself.
/// </summary>
public static class CustomerServiceManager
{
    private const string TextPath = "text/support-mail";
    private const string Separator = "\n\n\n\n======================================";

    /// <param name="userID">Tells the makers whom to help; none leaves it out.</param>
    public static Mail Compose(ECustomerServiceMessageType type, string? userID = null)
    {
        string subject = type == ECustomerServiceMessageType.Refund
            ? $"[REFUND] {BuildSetting.ProductName}"
            : $"[CS] {BuildSetting.ProductName}";
        // The guide to a store's receipts stands between two lines. Here no store writes any.
        string guide = type == ECustomerServiceMessageType.Refund ? $"{Separator}\n" : "";
        string body = GetBody(type) + guide + Separator
            + $"\nDevice OS : {RuntimeInformation.OSDescription}"
            + $"\nDevice Model : {Host.Current.Device.Model}"
            + $"\nApp Version : {BuildSetting.Version}"
            + $"\nGame Name : {BuildSetting.ProductName}";
        return new Mail(BuildSetting.SUPPORT_ADDRESS, subject, userID is null ? body : $"{body}\nUser ID : {userID}");
    }

    /// <returns>Whether a mail program took it.</returns>
    public static bool SendEmail(ECustomerServiceMessageType type, string? userID = null) =>
        BuildSetting.SUPPORT_ADDRESS.Length > 0 && Host.Current.Device.OpenMail(Compose(type, userID));

    // Whoever speaks another language than these can at least read English.
    private static string GetBody(ECustomerServiceMessageType type)
    {
        string json = Host.Current.Content.Get<string>(TextPath) ?? "{}";
        var texts = JsonSerializer.Deserialize<Dictionary<string, Dictionary<string, string>>>(json)!;
        var bodies = texts.GetValueOrDefault(App.Language.ToString()) ?? texts.GetValueOrDefault(nameof(ELanguage.English));
        return bodies?.GetValueOrDefault(type.ToString()) ?? "";
    }
}
