namespace Coilrun.Snake;

/// <summary>One side of a snake's life. It gets what it needs as values and functions, never the snake itself.</summary>
public interface ISnakeBehavior
{
    void Release();
}
