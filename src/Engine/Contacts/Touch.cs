namespace Engine.Contacts;

/// <summary>What a collider touches. Switched off and on again it has another number, so it counts as new.</summary>
internal readonly record struct Touch(Collider Other, long Number)
{
    public static readonly Comparison<Touch> ByNumber = static (a, b) => a.Number.CompareTo(b.Number);
}
