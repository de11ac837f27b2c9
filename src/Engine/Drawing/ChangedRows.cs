namespace Engine.Drawing;

/// <summary>Rows of a texture that were written to.</summary>
public readonly record struct ChangedRows(int First, int End)
{
    public bool IsNothing => End == 0;
}
