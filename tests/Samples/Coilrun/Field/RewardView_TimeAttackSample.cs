using Coilrun.Field;
using Ostrel.Statics;

namespace Samples.Coilrun.Field;

internal sealed class RewardView_TimeAttackSample() : Sample<RewardView_TimeAttack>("Field/UI/RewardView_TimeAttack")
{
    public override double TimeToSettle => 2;

    protected override void Fill(RewardView_TimeAttack view) => view.Init(
        new MatchOutcome { Reason = EGameOverReason.Success, Coin = 123_456, Gem = 25, ShownCoin = 123_456 }, stage: 128, hasPoster: true, static (_, _) => { });
}
