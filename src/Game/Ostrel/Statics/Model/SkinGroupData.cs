namespace Ostrel.Statics;

/// <summary>A skin that belongs to a group.</summary>
public sealed class SkinGroupData : Data
{
    public int group_type;
    public int skin_id;

    public ESkinGroupType GroupType => (ESkinGroupType)group_type;
}
