/*
 * Supplies player looks and the whole profile page to other samples. Both lists load their static
 * data when read, so callers need no set-up. Of picks a look by number, while Page wires choices
 * to one shared profile.
 */
using Coilrun.Frame;
using Coilrun.Profile;
using Coilrun.Skin;
using Ostrel.Statics;

namespace Samples.Coilrun.Profile;

/// <summary>Players' looks, each another one, and all that there is to choose from.</summary>
internal static class SampleProfile
{
    private static List<SkinItem> Skins
    {
        get
        {
            SkinManager.Instance.Init();
            return SkinManager.Instance.GetAllSkinItems();
        }
    }

    /// <summary>
    /// Each read fills the frame table again before listing it.
    /// </summary>
    private static List<FrameItem> Frames
    {
        get
        {
            FrameData.Init(DataBase.GetValuesToList<FrameData>(DataBase.TYPE_BY.ID));
            return FrameData.GetFrameList();
        }
    }

    /// <summary>
    /// The factors spread neighbouring numbers over the lists, and the remainder keeps them in
    /// range: with 20 frames, number 5 would wrap to frame 5. Numbers must not be negative.
    /// </summary>
    public static ProfileInst Of(int number) => new(Skins[number * 7 % Skins.Count], Frames[number * 5 % Frames.Count]);

    /// <param name="count">Of the pictures that the player owns.</param>
    public static ProfileSettingViewContext Page(int count)
    {
        // Read once, so that the equality checks below compare items of the same lists as the
        // profile's.
        var (skins, frames) = (Skins, Frames);
        // Needs at least 29 skins and 9 frames; a count of 28 or less leaves the chosen skin off
        // the page.
        var profile = new ProfileInst(skins[28], frames[8]);
        return new ProfileSettingViewContext
        {
            ProfileInst = profile,
            PlayerName = "WWWWWWWWWWWW",
            IsUnnamed = true,
            SetPlayerName = static _ => { },
            GetProfileItems = () =>
            [
                .. skins.Take(count).Select((skin, i) => new ProfileChoice(
                    skin.Portrait, skin.Grade, i % 9 == 5, skin == profile.ProfileItem, () => profile.SetProfileItem(skin))),
            ],
            GetFrames = () =>
            [
                .. frames.Select((frame, i) => new ProfileChoice(
                    frame.FrameSprite, (ESkinGrade)frame.Grade, i == 7, frame == profile.FrameItem, () => profile.SetFrameItem(frame))),
            ],
            IsFrameUnlocked = static () => true,
            NeedsFrameGuide = static () => false,
            OnEndOnboarding = static () => { },
        };
    }
}
