namespace Ostrel.Core.AnalyticsCommon;

/// <summary>When a milestone is reached.</summary>
public enum ESpecificActionStyle
{
    Unknown = 0,
    Start = 1,
    End = 2,
    Allways = 3,
}
