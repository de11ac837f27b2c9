/*
 * Names the shot patterns; each fan or circle has an even number and its Twice form the next one.
 */
namespace Ostrel.Statics;

/// <summary>How shots spread.</summary>
public enum EShootType
{
    Forward = 1,
    Fan_Narrow = 2,
    Fan_Narrow_Twice = 3,
    Fan_Wide = 4,
    Fan_Wide_Twice = 5,
    Circle_Half = 6,
    Circle_Half_Twice = 7,
    Circle_Full = 8,
    Circle_Full_Twice = 9,
}
