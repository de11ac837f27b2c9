namespace Engine.Contacts;

/// <summary>One side of a contact. Switched off and on again, a collider has another number, so it counts as new.</summary>
internal readonly record struct Touch(Collider Other, long Number)
{
    public static readonly Comparison<Touch> ByNumber = static (a, b) => a.Number.CompareTo(b.Number);

    /// <summary>Whether it has been on without a break since it was found, and isn't paused.</summary>
    public bool CanMeet => Other.ContactLayer is not null && Other.Number == Number && !Other.IsPaused;

    public static Touch Of(Collider collider) => new(collider, collider.Number);
}
