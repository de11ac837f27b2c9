/*
 * Tells three kinds of wall reflection apart by explicitly set numbers.
 */
namespace Coilrun.Field;

public enum EWallReflectionType
{
    Opposite = 0,
    Refraction = 1,
    ToOrigin = 2,
}
