using Engine.Overlay;
using Engine.UI;
using Ostrel.Statics;

namespace Coilrun.Mission;

/// <summary>What players see of a chapter.</summary>
/// <param name="Number">None for a bonus chapter.</param>
/// <param name="RewardType">A skin or a box.</param>
/// <param name="Picture">The picture of the reward.</param>
/// <param name="Grade">The grade of the skin.</param>
/// <param name="ShowInfo">Tells what the box holds: in a bubble that points at the first place, and hangs in the second.</param>
public sealed record ChapterFace(
    int? Number, EMissionRewardType RewardType, Picture? Picture, ESkinGrade Grade, Action<RectTransform, RectTransform>? ShowInfo);
