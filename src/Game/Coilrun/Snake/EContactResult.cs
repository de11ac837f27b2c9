namespace Coilrun.Snake;

/// <summary>What a head comes to that touches another snake.</summary>
public enum EContactResult
{
    Nothing,

    /// <summary>Thrown back by a protected snake, whose shield lights up.</summary>
    ReflectedByShield,

    Reflected,
    EatsHead,
    EatsBody,

    /// <summary>Would have died, but who would have killed it was dead before.</summary>
    EatsDeadHead,

    Dies,
}
