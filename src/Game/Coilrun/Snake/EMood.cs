namespace Coilrun.Snake;

/// <summary>What a face tells the player.</summary>
public enum EMood
{
    Calm = 0,

    /// <summary>It would eat him.</summary>
    Hungry = 1,

    /// <summary>He would eat it.</summary>
    Worried = 2,
}
