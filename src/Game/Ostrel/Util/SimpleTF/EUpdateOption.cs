namespace Ostrel.Util.SimpleTF;

/// <summary>When something moves on.</summary>
public enum EUpdateOption
{
    /// <summary>With the routines of each frame.</summary>
    Update,

    /// <summary>After each pass over all contacts.</summary>
    FixedUpdate,
}
