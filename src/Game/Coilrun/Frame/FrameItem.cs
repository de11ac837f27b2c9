/*
 * Turns one table row into a read-only frame, copying its values and looking up its picture once,
 * on construction.
 */
using Coilrun.Profile;
using Engine;
using Engine.Overlay;
using Ostrel.Statics;

namespace Coilrun.Frame;

/// <summary>A frame around the profile picture.</summary>
public sealed class FrameItem
{
    public FrameItem(FrameData row)
    {
        (ID, IsHidden, Grade, Type) = (row.id, row.IsHidden, row.Grade, row.Type);
        FrameSprite = ProfileUtil.GetFrameSprite(row.FramePath);
        if (FrameSprite is null) Host.Current.Log.Error($"FrameItem.FrameSprite is null: {row.FramePath}");
    }

    public int ID { get; }

    public bool IsHidden { get; }

    public EFrameGrade Grade { get; }

    public EFrameType Type { get; }

    /// <summary>
    /// Null when no picture was found for the row's path; the item exists all the same.
    /// </summary>
    public Picture? FrameSprite { get; }
}
