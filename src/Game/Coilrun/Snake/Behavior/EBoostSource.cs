/*
 * Tells which buff table a boost takes its value and duration from.
 */
namespace Coilrun.Snake.Behavior;

public enum EBoostSource
{
    RV = 0,
    BoostItem = 1,
}
