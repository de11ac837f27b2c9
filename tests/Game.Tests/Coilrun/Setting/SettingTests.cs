/*
 * Changes sound, haptics and language in the settings view and checks that they hold at once and
 * in a second run on the same folder. Check compares the saved choice with what audio, haptics and
 * language really use.
 */
using Coilrun.Setting;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Engine.UI;
using Ostrel.Core;
using Ostrel.Core.Audio;
using Players;

namespace Game.Tests.Coilrun.Setting;

public sealed class SettingTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("settings-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void What_a_player_chooses_holds_at_once_and_after_a_restart()
    {
        using (var run = new GameRun(dataFolder: _folder))
        {
            SettingManager.Instance.ShowSettingView();
            run.Press("Sound");
            run.Press("Haptic");
            // The third entry is German, which Check expects as the language.
            run.Host.FindAll<Dropdown>().Single().Index = 2;
            run.Press("BTN_Close");
            run.Run(1);
            Assert.False(run.IsShown("BTN_Close"));
            Check();
        }

        using (var run = new GameRun(dataFolder: _folder))
        {
            // Checked before the view is opened, because the choices must apply from the start.
            // The check after opening shows that filling the controls changes nothing.
            Check();
            SettingManager.Instance.ShowSettingView();
            run.Run(1);
            Check();
            Assert.Equal((false, 2), (run.Host.FindAll<Toggle>().First().IsOn, run.Host.FindAll<Dropdown>().Single().Index));
        }
    }

    private static void Check()
    {
        // One press on the sound toggle mutes effects and music together.
        Assert.Equal((true, true), (AudioManager.IsMuteSFX, AudioManager.IsMuteBGM));
        Assert.Equal((false, false), (UserDataManager.Setting.HapticActive, SensoryFeedbackManager.Instance.Haptics.IsOn));
        Assert.Equal(ELanguage.German, App.Language);
    }
}
