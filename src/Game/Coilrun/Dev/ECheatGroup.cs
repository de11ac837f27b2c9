namespace Coilrun.Dev;

/// <summary>The groups of the console, as it names them.</summary>
public enum ECheatGroup
{
    PlayerData = 0,
    PlayerDataPreset = 1,
    RemoteConfig = 2,
    RemoteConfigPreset = 3,
    UserPlayPreset = 4,
}
