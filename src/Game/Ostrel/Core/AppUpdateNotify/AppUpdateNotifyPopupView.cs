using Engine;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.BuildTools;
using Ostrel.Util.STM;

namespace Ostrel.Core.AppUpdateNotify;

/// <summary>
/// The notice that there is a newer version. It speaks more languages than the game, for it must be understood.
/// </summary>
public sealed class AppUpdateNotifyPopupView : AppUpdateNotifyPopupView_Base, IAutoPlayable
{
    private const int ToastOrder = 3500;

    private Action<AppUpdateNotifyManager.EResult>? _onHideCallback;
    private bool _mvfOn;

    Button IAutoPlayable.NextButton => BTN_NotNow;

    public void Show(bool mvfOn, Action<AppUpdateNotifyManager.EResult> onHide)
    {
        (_mvfOn, _onHideCallback) = (mvfOn, onHide);
        if (LocalizeText.Find() is not { } text)
        {
            SceneObject.SetActive(false);
            onHide(AppUpdateNotifyManager.EResult.FailedToShow);
            return;
        }

        TXT_Title.Value = text.Title;
        TXT_Message.Value = mvfOn ? text.Forced : text.Message;
        TXT_UpdateCaption.Value = mvfOn && text.ForcedUpdate is { } caption ? caption : text.Update;
        TXT_NotNowCaption.Value = text.NotNow;
        TXT_DeviceId.Value = Host.Device.UniqueId;
        BTN_NotNow.SceneObject.SetActive(!mvfOn);
        BTN_DeviceId.SceneObject.SetActive(BuildSetting.IS_DEV);
        SceneObject.SetActive(true);
    }

    public override void OnButtonEvent(Button button)
    {
        if (button == BTN_Update) Answer(AppUpdateNotifyManager.EResult.Update);
        else if (button == BTN_NotNow) Answer(AppUpdateNotifyManager.EResult.NotNow);
        else if (button == BTN_DeviceId) CopyDeviceId();
    }

    private void Answer(AppUpdateNotifyManager.EResult result)
    {
        var callback = _onHideCallback;
        if (!_mvfOn)
        {
            _onHideCallback = null;
            SceneObject.SetActive(false);
        }

        callback?.Invoke(result);
    }

    private void CopyDeviceId()
    {
        Host.Device.Clipboard = TXT_DeviceId.Value;
        SimpleToastMessage.Show("Copied to clipboard", null, ToastOrder);
    }

    /// <param name="Message">When one may also go on without.</param>
    /// <param name="Forced">When one may not.</param>
    /// <param name="ForcedUpdate">The button's caption then, where it differs.</param>
    internal sealed record LocalizeText(
        string Title, string Message, string Forced, string Update, string NotNow, string? ForcedUpdate = null)
    {
        private const string Path = "text/update-notice";

        /// <summary>By language; none when they can't be read.</summary>
        public static Dictionary<string, LocalizeText>? All => Host.Current.Content.GetJson<Dictionary<string, LocalizeText>>(Path);

        /// <summary>In the player's language, or else in English.</summary>
        public static LocalizeText? Find() =>
            All?.GetValueOrDefault(App.Language.ToString()) ?? All?.GetValueOrDefault(nameof(ELanguage.English));
    }
}
