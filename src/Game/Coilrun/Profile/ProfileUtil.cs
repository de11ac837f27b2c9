using Engine;
using Engine.Overlay;
using Ostrel.Statics;

namespace Coilrun.Profile;

/// <summary>Finds what surrounds a profile's picture.</summary>
public static class ProfileUtil
{
    private const string PATH_BG = "Icon/SkinFrame/Frame_Bg_";

    private static readonly string[] FRAME_FOLDERS = ["Frame/Common", "Frame/Rare", "Frame/Epic", "Frame/Legendary", "Frame/VIP"];

    /// <summary>Lies behind a picture of this grade. None for one without a grade.</summary>
    public static Picture? GetBgSprite(ESkinGrade grade) => grade switch
    {
        ESkinGrade.Unknown => null,
        ESkinGrade.Legend => Host.Current.Content.Get<Picture>($"{PATH_BG}Legendary"),
        _ => Host.Current.Content.Get<Picture>(PATH_BG + grade),
    };

    /// <param name="name">Unique among all folders of frames.</param>
    public static Picture? GetFrameSprite(string name) =>
        FRAME_FOLDERS.Select(folder => Host.Current.Content.Get<Picture>($"{folder}/{name}")).FirstOrDefault(static found => found is not null);
}
