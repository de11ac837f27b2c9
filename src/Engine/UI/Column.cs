namespace Engine.UI;

/// <summary>Places its children from top to bottom.</summary>
public sealed class Column : Line
{
    private protected override int Along => 1;

    private protected override bool IsReversed => true;
}
