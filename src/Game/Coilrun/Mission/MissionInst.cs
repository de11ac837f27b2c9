using Coilrun.GlobalReward;
using Ostrel.Statics;

namespace Coilrun.Mission;

/// <summary>A mission that the player works on.</summary>
public sealed class MissionInst
{
    private readonly MissionData _row;
    private readonly Action _onRefreshProgress;

    /// <param name="row">What is to be done, and what for.</param>
    /// <param name="startProgress">How much of it he has done before.</param>
    /// <param name="onRefreshProgress">Called after each further step.</param>
    public MissionInst(MissionData row, long startProgress, Action onRefreshProgress)
    {
        (_row, _onRefreshProgress) = (row, onRefreshProgress);
        CurrentProgress = Math.Clamp(startProgress, 0, MaxProgress);
        RewardValue = GlobalRewardInst.CreateCommonReward((EGlobalRewardType)row.reward_type, row.reward_value).Value;
    }

    public int ID => _row.unique_id;

    public int Group => _row.group;

    public EGlobalEventType MissionType => _row.EventType;

    public EMissionRewardType RewardType => _row.RewardType;

    /// <summary>In coins or gems. Coins that grow with the player are settled when the mission begins.</summary>
    public long RewardValue { get; }

    public long CurrentProgress { get; private set; }

    public long MaxProgress => _row.condition_value;

    /// <summary>Its reward is waiting.</summary>
    public bool IsDone => CurrentProgress >= MaxProgress;

    /// <summary>What is to be done, with the number standing out.</summary>
    public string ProgressDesc => MissionUtil.Describe(_row.locale_key.Locale(), Goal, isHighlighted: true);

    /// <summary>What has been done.</summary>
    public string ClaimDesc => MissionUtil.Describe(_row.locale_key.Locale(), Goal, isHighlighted: false);

    /// <summary>Its place in the list.</summary>
    public int Index { get; set; }

    // Everybody has the first level, so ten levels bought make eleven.
    private long Goal => IsAccumUpgradeType ? MaxProgress + 1 : MaxProgress;

    private bool IsAccumUpgradeType => _row.is_accum
        && MissionType is EGlobalEventType.Upgrade_Level or EGlobalEventType.Upgrade_Speed or EGlobalEventType.Upgrade_Item;

    /// <param name="total">How often it happened since the first start.</param>
    public void RefreshProgress(long total)
    {
        CurrentProgress = Math.Min(total, MaxProgress);
        _onRefreshProgress();
    }

    public void AddProgress(long amount) => RefreshProgress(CurrentProgress + amount);
}
