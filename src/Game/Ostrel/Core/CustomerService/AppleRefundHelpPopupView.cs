using Engine.UI;
using Ostrel.UI;

namespace Ostrel.Core.Common.CS;

/// <summary>A guide to refunds in Apple's store, with a link to its page.</summary>
public sealed class AppleRefundHelpPopupView : AppleRefundHelpPopupView_Base
{
    private Action? _onClickBtnOK;
    private Action? _onClickBtnAppleLink;

    public ScreenFrame Frame { get; init; } = null!;

    /// <param name="address">Of the page; without one there is no link.</param>
    /// <param name="onClickBtnOK">Told before the popup leaves.</param>
    /// <param name="onClickBtnAppleLink">Told each time.</param>
    public void Show(string address, Action onClickBtnOK, Action onClickBtnAppleLink)
    {
        (_onClickBtnOK, _onClickBtnAppleLink) = (onClickBtnOK, onClickBtnAppleLink);
        TXT_Title.Value = CustomerServiceMessageDB.GetiOSRefundTitle();
        TXT_Message.Value = CustomerServiceMessageDB.GetiOSRefundMessage();
        TXT_BtnOKCaption.Value = CustomerServiceMessageDB.GetiOSRefundBtnOKCaption();
        bool hasPage = Uri.TryCreate(address, UriKind.Absolute, out var page);
        BTN_AppleLink.SceneObject.SetActive(hasPage);
        TXT_AppleLink.Value = $"<color=#323232>{CustomerServiceMessageDB.GetiOSRefundWebsiteLine()}</color> {page?.Host}";
        Frame.Show();
    }

    public override void OnButtonEvent(Button button)
    {
        if (button == BTN_OK)
        {
            _onClickBtnOK?.Invoke();
            Frame.Close();
        }
        else if (button == BTN_AppleLink)
        {
            _onClickBtnAppleLink?.Invoke();
        }
    }
}
