/*
 * Builds the settings and support screens on request, keeps them for later calls, and carries out
 * what the player does there. The views reach saves, audio and analytics through delegates in a
 * context object, so a press travels from view to context and back to a method here. Each toggle
 * stores the setting, applies it and reports it. A language change goes to FontManager, after
 * which the dropdown is set from App.Language.
 */
using System.Numerics;
using Coilrun.Social;
using Coilrun.UserData;
using Coilrun.Util;
using Coilrun.WebIndexing;
using Engine;
using Engine.Overlay;
using Ostrel.BuildTools;
using Ostrel.Core;
using Ostrel.Core.Audio;
using Ostrel.Core.Common.CS;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Localize;
using Ostrel.Statics;
using Ostrel.Util;
using Ostrel.WebIndexing;

namespace Coilrun.Setting;

/// <summary>The settings screen and the one for help. Each is made when it is first asked for, and kept.</summary>
public sealed class SettingManager : SingletonBase<SettingManager>
{
    private const string PATH_SETTING_VIEW = "Setting/SettingView";
    private const string PATH_SUPPORT_VIEW = "Setting/SupportView";

    /// <summary>In the order in which they can be chosen.</summary>
    private static readonly ELanguage[] AVAILABLE_LANGUAGE_LIST =
    [
        ELanguage.English, ELanguage.French, ELanguage.German, ELanguage.Japanese, ELanguage.Korean, ELanguage.Portuguese,
        ELanguage.ChineseTraditional, ELanguage.ChineseSimplified, ELanguage.Russian,
    ];

    private SettingView? _settingView;
    private SupportView? _supportView;

    public void ShowSettingView()
    {
        if (_settingView.IsGone()) _settingView = CreateSettingView();
        // The language is passed on at every opening, since a kept view would otherwise show the
        // flag of an earlier one. CreateSettingView has run Init by now, which UpdateLanguage
        // needs for its flags.
        _settingView?.UpdateLanguage(IndexOfLanguage());
        _settingView?.Show();
    }

    public void HideSettingView() => _settingView?.Hide();

    public void ShowSupportView()
    {
        // If OpenView returns null the field stays empty, so the next call tries again.
        if (_supportView.IsGone())
        {
            _supportView = ObjectUtil.OpenView<SupportView>(PATH_SUPPORT_VIEW);
            _supportView?.Init(new SupportViewContext(ClickContactUs, ClickRefund, HideSupportView));
        }

        _supportView?.Show();
    }

    public void HideSupportView() => _supportView?.Hide();

    private static void ClickContactUs() => SendEmail(ECustomerServiceMessageType.General);

    private static void ClickRefund() => SendEmail(ECustomerServiceMessageType.Refund);

    private static void SendEmail(ECustomerServiceMessageType type) =>
        CustomerServiceManager.SendEmail(type, UserDataManager.UserDeviceId);

    // One switch for music and effects.
    private static void ActiveSound(bool isOn)
    {
        UserDataManager.Setting.SetSoundActive(isOn);
        // Mute is the opposite of on: isOn true sets both flags to false.
        AudioManager.IsMuteSFX = AudioManager.IsMuteBGM = !isOn;
        AnalyticsHelper.Setting.SendEvent_SoundToggleStatus(isOn);
    }

    private static void ActiveHaptic(bool isOn)
    {
        UserDataManager.Setting.SetHapticActive(isOn);
        SensoryFeedbackManager.Instance.Haptics.IsOn = isOn;
        AnalyticsHelper.Setting.SendEvent_HapticToggleStatus(isOn);
    }

    private static void ClickSNS(ESocialPlatform type, Vector3 rewardFxPosition) =>
        SocialManager.Instance.TryGetReward(type, ESocialPlacement.Setting, rewardFxPosition);

    private SettingView? CreateSettingView()
    {
        var view = ObjectUtil.OpenView<SettingView>(PATH_SETTING_VIEW);
        // Init must come before anything else is called on the view, because its other methods
        // read this context. The two state getters are functions, so that a kept view reads the
        // current setting each time it is shown.
        view?.Init(new SettingViewContext
        {
            IsSoundActive = static () => UserDataManager.Setting.SoundActive,
            IsHapticActive = static () => UserDataManager.Setting.HapticActive,
            ActiveSound = ActiveSound,
            ActiveHaptic = ActiveHaptic,
            Flags = [.. AVAILABLE_LANGUAGE_LIST.Select(static language => Host.Current.Content.Get<Picture>($"Icon/Language/{language}"))],
            ChangeLanguage = ChangeLanguage,
            Support = BuildSetting.SUPPORT_ADDRESS.Length > 0 ? ShowSupportView : null,
            HasChannel = SocialManager.HasChannel,
            CheckSnsCompleted = SocialManager.Instance.IsCompleted,
            ClickSNS = ClickSNS,
            HideView = HideSettingView,
            Version = BuildSetting.Version,
        });
        var web = WebIndexingManager.Instance;
        if (WebIndexingHelper.IsSupportedDevice)
            view?.ShowWebIndexing(static () => WebIndexingManager.IsWebIndexingOptIn, web.ShowAgreeView, web.CancelAgree);
        return view;
    }

    /// <summary>
    /// The index is a position in AVAILABLE_LANGUAGE_LIST, from which the flags were made in the
    /// same order: 0 is English, 3 Japanese, 8 Russian. Anything outside 0 to 8 throws here.
    /// </summary>
    private void ChangeLanguage(int index)
    {
        FontManager.Instance.ChangeLanguage(AVAILABLE_LANGUAGE_LIST[index]);
        // Not the chosen one where this computer lacks its letters.
        _settingView?.UpdateLanguage(IndexOfLanguage());
    }

    /// <summary>
    /// Array.IndexOf gives -1 for a language that isn't in the list, and Max turns that into 0, the
    /// place of English.
    /// </summary>
    private static int IndexOfLanguage() => Math.Max(0, Array.IndexOf(AVAILABLE_LANGUAGE_LIST, App.Language));
}
