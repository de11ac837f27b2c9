namespace Coilrun.Luckyspin;

/// <summary>Whether a wheel can be turned now.</summary>
public enum ELuckyspinResult
{
    /// <summary>There is no such wheel.</summary>
    Unknown = -1,

    Success = 0,
    Cooling = 1,
    NotEnoughCount = 2,
}
