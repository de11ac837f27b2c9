namespace Ostrel.Statics;

/// <summary>Columns by which a row is found: no two rows of the table are the same in all of them.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class DistinctAttribute(params string[] columns) : Attribute
{
    public IReadOnlyList<string> Columns => columns;
}
