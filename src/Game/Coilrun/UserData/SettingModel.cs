/*
 * Keeps three switches, each written to the model's file as soon as its setter is called. Exchange
 * serves loading and saving alike, by passing the current value in and taking the result back.
 */
using Ostrel.Core;

namespace Coilrun.UserData;

/// <summary>What the player switched on and off.</summary>
public sealed class SettingModel() : BaseModel("model_setting")
{
    /// <summary>The reward for the web-indexing choice was paid.</summary>
    public bool BrightBonusEarn { get; private set; }

    public bool SoundActive { get; private set; } = true;

    public bool HapticActive { get; private set; } = true;

    public void SetSoundActive(bool active)
    {
        SoundActive = active;
        TrySaveData();
    }

    public void SetHapticActive(bool active)
    {
        HapticActive = active;
        TrySaveData();
    }

    public void SetBrightBonusEarn(bool earn)
    {
        // Only records the payment; granting the reward is up to the caller.
        BrightBonusEarn = earn;
        TrySaveData();
    }

    protected override void Exchange(SaveText text)
    {
        // The keys name the stored values: renaming one would lose the player's choice.
        BrightBonusEarn = text.Value("bright_bonus_earn", BrightBonusEarn);
        SoundActive = text.Value("sound_active", SoundActive);
        HapticActive = text.Value("haptic_active", HapticActive);
    }

    protected override void CreateDefaultData() => (BrightBonusEarn, SoundActive, HapticActive) = (false, true, true);

    protected override void MigrateData(PlayerData playerData)
    {
        // An absent or empty entry gives the fallback: bonus not yet paid, sound and haptics on.
        BrightBonusEarn = playerData.Flag("Brd_Bonus_Earn", false);
        SoundActive = playerData.Flag("Sound_Active", true);
        HapticActive = playerData.Flag("Haptic_Active", true);
    }
}
