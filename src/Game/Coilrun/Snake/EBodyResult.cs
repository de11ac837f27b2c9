namespace Coilrun.Snake;

/// <summary>What a body comes to that another head touches.</summary>
public enum EBodyResult
{
    Untouched,
    Cut,

    /// <summary>Held against a weaker head.</summary>
    Holds,
}
