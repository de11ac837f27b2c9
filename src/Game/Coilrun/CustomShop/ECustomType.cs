namespace Coilrun.CustomShop;

/// <summary>What there is to choose for the snake.</summary>
public enum ECustomType
{
    Unknown = 0,
    Skin = 1,
    Feed = 2,
}
