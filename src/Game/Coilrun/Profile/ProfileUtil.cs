using Engine;
using Engine.Overlay;
using Ostrel.Statics;

namespace Coilrun.Profile;

/// <summary>Finds what surrounds a profile's picture.</summary>
public static class ProfileUtil
{
    private const string PATH_BG = "Icon/SkinFrame/Frame_Bg_";
    private const string PATH_CHECK_BOX = "Icon/CheckBox/Box_In_EmptyCheck_";

    private static readonly string[] FRAME_FOLDERS = ["Frame/Common", "Frame/Rare", "Frame/Epic", "Frame/Legendary", "Frame/VIP"];

    /// <summary>Lies behind a picture of this grade. None for one without a grade.</summary>
    public static Picture? GetBgSprite(ESkinGrade grade) => Find(PATH_BG, grade);

    /// <summary>Where a picture of this grade can be ticked. None for one without a grade.</summary>
    public static Picture? GetCheckBoxSprite(ESkinGrade grade) => Find(PATH_CHECK_BOX, grade);

    /// <param name="name">Unique among all folders of frames.</param>
    public static Picture? GetFrameSprite(string name) =>
        FRAME_FOLDERS.Select(folder => Host.Current.Content.Get<Picture>($"{folder}/{name}")).FirstOrDefault(static found => found is not null);

    private static Picture? Find(string path, ESkinGrade grade) => grade switch
    {
        ESkinGrade.Unknown => null,
        ESkinGrade.Legend => Host.Current.Content.Get<Picture>($"{path}Legendary"),
        _ => Host.Current.Content.Get<Picture>(path + grade),
    };
}
