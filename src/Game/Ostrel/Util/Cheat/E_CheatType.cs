/*
 * Lists the same kinds in the same order as Context.E_CheatType, which is the one ICheatContext
 * uses.
 */
namespace Ostrel.Util.Cheat;

public enum E_CheatType
{
    Button,
    CheckBox,
    InputField,
    Slider,
    Label,
    Dropdown,
}
