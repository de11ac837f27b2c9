using Engine.Overlay;
using Ostrel.Statics;

namespace Coilrun.Profile;

/// <summary>Something whose picture a player can choose as his own.</summary>
public interface IProfileItem
{
    ESkinGrade GetGrade();

    Picture? GetSkinSprite();

    /// <summary>What follows the face when it is the head of a snake, as a strip that leads to the right.</summary>
    Picture? GetBodySprite();

    int GetID();

    EProfileItemType GetItemType();
}
