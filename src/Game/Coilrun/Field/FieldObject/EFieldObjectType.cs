namespace Coilrun.Field;

public enum EFieldObjectType
{
    /// <summary>Around a frozen part.</summary>
    Ice = 0,

    Speed_Down = 1,
    Speed_Up = 2,
    Flag = 3,
}
