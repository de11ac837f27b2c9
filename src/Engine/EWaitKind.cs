namespace Engine;

internal enum EWaitKind
{
    /// <summary>A later frame.</summary>
    Frame,

    Contacts,
    EndOfFrame,

    /// <summary>The end of another routine.</summary>
    Routine,
}
