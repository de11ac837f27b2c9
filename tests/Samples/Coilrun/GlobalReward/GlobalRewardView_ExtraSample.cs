/*
 * Fills the extra variant of the reward view as in the shop, with nine rewards, so that one skin
 * joins the eight fixed ones.
 */
using Coilrun.GlobalReward;

namespace Samples.Coilrun.GlobalReward;

internal sealed class GlobalRewardView_ExtraSample() : Sample<GlobalRewardView>(GlobalRewardManager.PATH_GLOBAL_REWARD_VIEW_EXTRA)
{
    public override double TimeToSettle => 3;

    protected override void Fill(GlobalRewardView view) => view.Init(new RewardViewContext
    {
        IsShop = true,
        Rewards = SampleRewards.Take(9),
        OnClaim = static leave => leave(),
        OnGone = null,
    });
}
