using Coilrun.GlobalReward;
using Engine.Overlay;
using Engine.UI;

namespace Coilrun.Progress;

/// <summary>What the track asks for.</summary>
/// <param name="OnClickBox">The player takes a reward.</param>
/// <param name="ShowInfo">He wants to know what one holds: at which place, and in which view.</param>
/// <param name="HideInfo">Nobody looks any more.</param>
/// <param name="GetBossFace">The picture of a boss, by the id of his skin.</param>
public sealed record ProgressViewContext(
    Action<ProgressRewardGroup> OnClickBox,
    Action<IReadOnlyList<GlobalRewardInst>, RectTransform, RectTransform> ShowInfo,
    Action HideInfo,
    Func<int, Picture?> GetBossFace);
