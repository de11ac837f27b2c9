namespace Ostrel.Statics;

/// <summary>How a condition compares the statistic with its number.</summary>
public enum EComparisonType
{
    Unknown = 0,
    Greater = 1,
    Less = 2,
    Greater_Equal = 3,
    Less_Eqaul = 4,
    Equal = 5,
}
