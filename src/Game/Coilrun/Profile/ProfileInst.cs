using Coilrun.Frame;

namespace Coilrun.Profile;

/// <summary>How somebody shows himself: a picture in a frame. The player's own is one object for the whole run.</summary>
public sealed class ProfileInst(IProfileItem? profileItem, FrameItem? frameItem)
{
    public IProfileItem? ProfileItem { get; private set; } = profileItem;

    public FrameItem? FrameItem { get; private set; } = frameItem;

    public void SetProfileItem(IProfileItem profileItem) => ProfileItem = profileItem;

    public void SetFrameItem(FrameItem frameItem) => FrameItem = frameItem;
}
