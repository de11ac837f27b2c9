using Engine.Overlay;
using Ostrel.Statics;

namespace Coilrun.Profile;

/// <summary>Something whose picture a player can choose as his own.</summary>
public interface IProfileItem
{
    ESkinGrade GetGrade();

    Picture? GetSkinSprite();

    int GetID();

    EProfileItemType GetItemType();
}
