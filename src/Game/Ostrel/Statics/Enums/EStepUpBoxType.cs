namespace Ostrel.Statics;

/// <summary>The boxes at the top of a step-up offer.</summary>
public enum EStepUpBoxType
{
    Unknown = 0,
    BigBox = 1,
    EpicBox = 2,
    MegaBox = 3,
}
