/*
 * Builds one boss track for the progress samples: reward groups, the standing on the track and the
 * view's callbacks. Groups is shared by all of them and never changed here, while Track and
 * Context make a new object on each call.
 */
using Coilrun.GlobalReward;
using Coilrun.Progress;
using Coilrun.Skin;
using Ostrel.Statics;

namespace Samples.Coilrun.Progress;

/// <summary>A long track with a reward of each kind, half of it done.</summary>
internal static class SampleTrack
{
    public static readonly IReadOnlyList<ProgressRewardGroup> Groups =
    [
        Group(EProgressRewardGroupType.Coin, 0, Of(EGlobalRewardType.Coin_Fixed, 12_600)),
        Group(EProgressRewardGroupType.Gem, 1, Of(EGlobalRewardType.Gem, 12)),
        Group(EProgressRewardGroupType.SkinSlot, 2, Of(EGlobalRewardType.Skin_Slot, 1)),
        Group(EProgressRewardGroupType.Coin, 3, Of(EGlobalRewardType.Coin_Fixed, 18_000)),
        Group(EProgressRewardGroupType.Box, 4, Of(EGlobalRewardType.Coin_Fixed, 25_000), Of(EGlobalRewardType.Skin_Slot, 1)),
    ];

    /// <summary>
    /// The value 2850 equals the third group's mark, so three of the five marks are reached.
    /// </summary>
    public static ProgressTrack Track(int progression) => new(128, Groups, progression, 2850, IsBossClear: false);

    public static ProgressViewContext Context()
    {
        // The portrait lookup below runs later and needs the skins loaded; an unknown skin gives
        // null.
        SkinManager.Instance.Init();
        return new ProgressViewContext(static _ => { }, static (_, _, _) => { }, static () => { }, static skinID => SkinManager.Instance.GetSkinItem(skinID)?.Portrait);
    }

    /// <summary>
    /// Marks lie 950 apart: index 0 gives 950 and index 4 gives 4750.
    /// </summary>
    private static ProgressRewardGroup Group(EProgressRewardGroupType type, int index, params GlobalRewardInst[] rewards) =>
        new(type, rewards, 950 * (index + 1), index, 607);

    private static GlobalRewardInst Of(EGlobalRewardType type, long value) => GlobalRewardInst.CreateRawReward(type, value, 0);
}
