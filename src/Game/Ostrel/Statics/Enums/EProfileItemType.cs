/*
 * Tells a skin from a feed; a value left unset reads as Unknown.
 */
namespace Ostrel.Statics;

public enum EProfileItemType
{
    Unknown = 0,
    Skin = 1,
    Feed = 2,
}
