/*
 * Fills the reward view as outside the shop, with three rewards; a claim calls the leave action it
 * is given at once.
 */
using Coilrun.GlobalReward;

namespace Samples.Coilrun.GlobalReward;

internal sealed class GlobalRewardViewSample() : Sample<GlobalRewardView>(GlobalRewardManager.PATH_GLOBAL_REWARD_VIEW)
{
    public override double TimeToSettle => 3;

    protected override void Fill(GlobalRewardView view) => view.Init(new RewardViewContext
    {
        IsShop = false,
        Rewards = SampleRewards.Take(3),
        OnClaim = static leave => leave(),
        OnGone = null,
    });
}
