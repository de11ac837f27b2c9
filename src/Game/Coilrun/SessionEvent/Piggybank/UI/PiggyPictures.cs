using Engine;
using Engine.Overlay;

namespace Coilrun.SessionEvent.Piggybank.UI;

/// <summary>What piggies look like, whole and in pieces.</summary>
internal static class PiggyPictures
{
    /// <param name="grade">Whose metal it has.</param>
    /// <param name="part">A recipe of the metal's file: the pig, its eyes or a piece of it.</param>
    public static Picture? Find(PiggybankModel.ERewardGrade grade, string part) =>
        Host.Current.Content.Get<Picture>($"Models/Piggybank/{grade}/{part}");
}
