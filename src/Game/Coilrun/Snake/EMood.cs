namespace Coilrun.Snake;

/// <summary>What a face tells the player.</summary>
public enum EMood
{
    Calm = 0,

    /// <summary>It is strong enough to eat the player.</summary>
    Hungry = 1,

    /// <summary>The player is strong enough to eat it.</summary>
    Worried = 2,
}
