namespace Ostrel.Statics;

/// <summary>The kind of a profile frame.</summary>
public enum EFrameType
{
    Unknown = 0,
    Normal = 1,
}
