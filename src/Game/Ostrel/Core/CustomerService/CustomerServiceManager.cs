using Engine;
using Engine.Device;
using Ostrel.BuildTools;
using Ostrel.Util;

namespace Ostrel.Core.Common.CS;

/// <summary>
/// Prepares a mail to the makers, with what they need to know of the device. The player reads and sends it himself.
/// </summary>
public static class CustomerServiceManager
{
    private const string APPLE_REFUND_HELP_POPUP_PATH = "AppleRefundHelpPopup/AppleRefundHelpPopupView";
    private const string LogPrefix = "[CustomerServiceManager.OpenAppleRefundHelpPopup]";
    private const string Separator = "\n\n\n\n======================================";

    /// <param name="userID">Tells the makers whom to help; none leaves it out.</param>
    public static Mail Compose(ECustomerServiceMessageType type, string? userID = null)
    {
        string guide = type == ECustomerServiceMessageType.Refund
            ? $"{Separator}\n{CustomerServiceMessageDB.GetReceiptCheckGuide()}"
            : "";
        string body = CustomerServiceMessageDB.GetBody(type) + guide + Separator
            + $"\nDevice OS : {Host.Current.Device.OperatingSystem}"
            + $"\nDevice Model : {Host.Current.Device.Model}"
            + $"\nApp Version : {BuildSetting.Version}"
            + $"\nGame Name : {BuildSetting.ProductName}";
        return new Mail(
            BuildSetting.SUPPORT_ADDRESS, CustomerServiceMessageDB.GetTitle(type), userID is null ? body : $"{body}\nUser ID : {userID}");
    }

    /// <returns>Whether a mail program took it.</returns>
    public static bool SendEmail(ECustomerServiceMessageType type, string? userID = null) =>
        BuildSetting.SUPPORT_ADDRESS.Length > 0 && Host.Current.Device.OpenMail(Compose(type, userID));

    /// <summary>Explains how Apple's store gives money back, for whoever bought there.</summary>
    /// <returns>Whether it shows.</returns>
    public static bool TryOpenAppleRefundHelpPopup()
    {
        var holder = Host.Current.Get<Holder>();
        if (holder.View.IsGone())
            holder.View = ObjectUtil.LoadAndInstantiate<AppleRefundHelpPopupView>(APPLE_REFUND_HELP_POPUP_PATH, null);
        if (holder.View is not { } view)
        {
            Host.Current.Log.Error($"{LogPrefix} 팝업 로드에 실패했습니다.");
            return false;
        }

        string address = BuildSetting.APPLE_REFUND_URL;
        view.Show(address, static () => Host.Current.Log.Info($"{LogPrefix} 팝업 표시 완료"), () =>
        {
            Host.Current.Log.Info($"{LogPrefix} 애플 환불 도움말 페이지 열기");
            Host.Current.Device.OpenLink(address);
        });
        return true;
    }

    private sealed class Holder
    {
        public AppleRefundHelpPopupView? View { get; set; }
    }
}
