/*
 * Picks a part's mesh; the skin dresses the last as Tail.
 */
namespace Coilrun.Snake;

public enum EPartType
{
    Head = 0,
    Body = 1,
    Tail = 2,
}
