/*
 * Shows the settings with sound on and haptics off, so both switch positions can be seen.
 */
using Coilrun.Setting;
using Engine;
using Engine.Overlay;
using Ostrel.Statics;

namespace Samples.Coilrun.Setting;

internal class SettingViewSample() : Sample<SettingView>("Setting/SettingView")
{
    protected override void Fill(SettingView view)
    {
        // The names are also the picture names under Icon/Language, and their order is that of the
        // flags.
        string[] languages = ["English", "French", "German", "Japanese", "Korean", "Portuguese", "ChineseTraditional", "ChineseSimplified", "Russian"];
        // Each platform has a channel, but only one counts as completed, so both looks appear.
        view.Init(new SettingViewContext
        {
            IsSoundActive = static () => true,
            IsHapticActive = static () => false,
            ActiveSound = static _ => { },
            ActiveHaptic = static _ => { },
            Flags = [.. languages.Select(static language => Host.Current.Content.Get<Picture>($"Icon/Language/{language}"))],
            ChangeLanguage = static _ => { },
            Support = static () => { },
            HasChannel = static _ => true,
            CheckSnsCompleted = static type => type == ESocialPlatform.Tiktok,
            ClickSNS = static (_, _) => { },
            HideView = static () => { },
            Version = "1.0.0",
        });
        // 0 matches English, the first flag; the flags come with Init, so this has to follow it.
        view.UpdateLanguage(0);
        view.Show();
    }
}
