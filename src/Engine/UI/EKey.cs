namespace Engine.UI;

/// <summary>Keys that do something besides typing.</summary>
public enum EKey
{
    Enter,
    Escape,
    Backspace,
    Delete,
    Left,
    Right,
    Home,
    End,
    Space,

    /// <summary>Opens what helps developers.</summary>
    F1,

    /// <summary>A digit with the left shift key held. They are for developers too.</summary>
    Shift1,
    Shift2,
    Shift3,

    /// <summary>Leads designers from one step to the next.</summary>
    V,
}
