namespace Engine.UI;

/// <summary>Places its children from left to right.</summary>
public class Row : Line
{
    private protected override int Along => 0;

    private protected override bool IsReversed => false;
}
