namespace Ostrel.Util.Cheat.Context;

/// <summary>The kinds of cheats, each with a view of its own.</summary>
public enum E_CheatType
{
    Button = 0,
    CheckBox = 1,
    InputField = 2,
    Slider = 3,
    Label = 4,
    Dropdown = 5,
}
