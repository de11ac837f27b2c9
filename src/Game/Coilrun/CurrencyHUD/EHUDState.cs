namespace Coilrun.CurrencyHUD;

/// <summary>
/// What shows of the counters at the top: "shortcut" are their plus buttons, "setting" is the button beside them.
/// </summary>
public enum EHUDState
{
    Show_Shortcut_Off_Setting_Off = 0,
    Show_Shortcut_On_Setting_Off = 1,
    Hide = 2,
    Show_Shortcut_Off_Setting_On = 3,
    Show_Shortcut_On_Setting_On = 4,
}
