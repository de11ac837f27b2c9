namespace Engine.Drawing;

/// <summary>Rows of a texture that were written to.</summary>
public readonly record struct ChangedRows(int First, int End)
{
    public bool IsNothing => End == 0;

    public ChangedRows With(ChangedRows others) =>
        IsNothing ? others : new ChangedRows(Math.Min(First, others.First), Math.Max(End, others.End));
}
