/*
 * Tests the bookkeeping of the track without a host. ProgressTrack derives the state of each group
 * from what is taken, the level and the boss, while ProgressState notes how far a claim has been
 * paid. Groups builds the input for both, and in the claim test a plain counter serves as the
 * balance.
 */
using Coilrun.GlobalReward;
using Coilrun.Progress;
using Ostrel.Statics;
using State = Coilrun.Progress.EProgressButtonState;

namespace Game.Tests.Coilrun.Progress;

public sealed class ProgressTrackTests
{
    /// <summary>Levels open all but the last reward, which is the boss's.</summary>
    [Theory]
    [InlineData(0, 99, false, new[] { State.Lock, State.Lock, State.Lock })]
    [InlineData(0, 200, false, new[] { State.Ready, State.Ready, State.Lock })]
    [InlineData(1, 999, false, new[] { State.Completed, State.Ready, State.Lock })]
    [InlineData(1, 250, true, new[] { State.Completed, State.Ready, State.Lock })]
    [InlineData(2, 300, true, new[] { State.Completed, State.Completed, State.Ready })]
    public void A_reward_opens_by_level_and_the_last_one_by_the_boss(int taken, int level, bool isBossClear, State[] states)
    {
        // The groups open at 100, 200 and 300. Level 99 opens none and 200 opens two, so the bound
        // is inclusive. The last needs both conditions: 999 without the boss leaves it locked, and
        // so does 250 with him.
        var track = new ProgressTrack(1, Groups(1, 1, 1), taken, level, isBossClear);
        Assert.Equal(states, track.Groups.Select(group => track.GetState(group.Index)));
    }

    /// <summary>The next stage has begun, and with it the count of levels.</summary>
    [Fact]
    public void A_beaten_stage_is_full_until_it_is_paid()
    {
        var track = new ProgressTrack(1, Groups(1, 1, 1), 1, MaxLevel: 0, IsBossClear: false) { IsBeaten = true };
        // Level 0 without the boss would lock everything; IsBeaten overrides both.
        Assert.Equal([State.Completed, State.Ready, State.Ready], track.Groups.Select(group => track.GetState(group.Index)));
        Assert.Equal(3, track.Reached);
    }

    /// <summary>However often the game ends, each reward of a claim is paid once, whether or not the last grant was written down.</summary>
    [Fact]
    public void A_claim_that_is_cut_short_goes_on_with_the_next_reward()
    {
        var groups = Groups(1, 3, 2);
        var state = new ProgressState();
        var (paid, total) = (0L, 6);
        for (int i = 0; i < total; i++)
        {
            Assert.Equal(total - i, state.WithoutPaid(groups).Sum(static group => group.InstList.Count));
            // Before keeps the balance from before the grant. Even rounds note the payment with
            // OnPaid. Odd rounds leave that out, as if the game had ended there, and Settle has to
            // conclude it from a balance one higher than Before.
            state.Before = paid++;
            if (i % 2 == 0) state.OnPaid(groups);
            else Assert.True(state.Settle(groups, _ => paid));
        }

        // All three groups are done and both inner counters are back at 0. A higher balance then
        // settles nothing, as no grant is open.
        Assert.Equal((3, 0, 0), (state.Progression, state.RewardedCountOnStage, state.RewardedCountInGroup));
        Assert.False(state.Settle(groups, _ => paid + 1));
    }

    private static ProgressRewardGroup[] Groups(params int[] rewardCounts) =>
    [
        .. rewardCounts.Select(static (count, i) => new ProgressRewardGroup(
            EProgressRewardGroupType.Coin, [.. Enumerable.Repeat(GlobalRewardInst.CreateRawReward(EGlobalRewardType.Gem, 1, 0), count)], 100 * (i + 1), i, 0)),
    ];
}
