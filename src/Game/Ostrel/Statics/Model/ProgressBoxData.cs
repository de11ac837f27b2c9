using Coilrun.GlobalReward;
using Coilrun.Progress;
using Engine;

namespace Ostrel.Statics;

/// <summary>What a stage's track gives at one level.</summary>
public sealed class ProgressBoxData(int bossLevelPer, List<ProgressData> rewards)
{
    private const int LevelStep = 50;

    /// <summary>In percent of the boss's level.</summary>
    public int BossLevelPer { get; } = bossLevelPer;

    public List<ProgressData> Rewards { get; } = rewards;

    public bool IsBoxReward => Rewards.Count > 1;

    public static EProgressRewardGroupType ConvertType(EGlobalRewardType type)
    {
        switch (type)
        {
            case EGlobalRewardType.Coin_Fixed: return EProgressRewardGroupType.Coin;
            case EGlobalRewardType.Gem: return EProgressRewardGroupType.Gem;
            case EGlobalRewardType.Skin_Slot: return EProgressRewardGroupType.SkinSlot;
            default:
                Host.Current.Log.Error($"[ProgressData] {type} 타입이 존재하지 않습니다.");
                return EProgressRewardGroupType.Unknown;
        }
    }

    /// <summary>The level that opens the box, in steps of 50.</summary>
    public int LevelFor(int bossLevel) => (int)MathF.Round(BossLevelPer * 0.01f * bossLevel / LevelStep) * LevelStep;

    /// <param name="bossLevel">The level of the stage's boss.</param>
    /// <param name="progression">The box's place in the track.</param>
    /// <param name="bossID">The boss's skin.</param>
    public ProgressRewardGroup ToProgressRewardGroup(int bossLevel, int progression, int bossID)
    {
        var rewards = Rewards
            .Select(row => GlobalRewardInst.CreateCommonReward(row.GlobalRewardType, row.global_reward_value))
            .ToList();
        var type = IsBoxReward ? EProgressRewardGroupType.Box : ConvertType(Rewards[0].GlobalRewardType);
        return new ProgressRewardGroup(type, rewards, LevelFor(bossLevel), progression, bossID);
    }

    /// <summary>This box for a later stage, each reward larger by so many steps.</summary>
    internal ProgressBoxData GrownBy(ProgressBoxData step, int stage, int count) =>
        new(step.BossLevelPer, [.. Rewards.Zip(step.Rewards, (reward, more) => new ProgressData
        {
            stage = stage,
            boss_level_per = more.boss_level_per,
            global_reward_type = more.global_reward_type,
            global_reward_value = reward.global_reward_value + (count * more.global_reward_value),
            ct_group = more.ct_group,
        })]);
}
