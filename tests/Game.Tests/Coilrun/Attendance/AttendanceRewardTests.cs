/*
 * Checks what the attendance manager does with a single reward: paying it, doubling it, drawing a
 * skin or reporting that it cannot be paid. The constructor sets up a host with three skins and
 * one box, and Receive passes a reward to the manager and counts the completion calls. Tests add
 * the table of skin chances themselves where they need it. The last test covers rewards that are
 * promised first and paid later, with a new GlobalRewardManager acting as the next start.
 */
using System.Numerics;
using Coilrun.Attendance;
using Coilrun.GlobalReward;
using Coilrun.Skin;
using Coilrun.SkinShop;
using Coilrun.UserData;
using Engine;
using Ostrel.LaunchOps.Ads;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;

namespace Game.Tests.Coilrun.Attendance;

public sealed class AttendanceRewardTests : IDisposable
{
    private static readonly SourceInfo Source = new(ECurrencySource.Attendance, "Daily", 3);

    private readonly Host _host = TestHost.Start();

    public AttendanceRewardTests()
    {
        UserDataManager.Init();
        DataBase.Parse<SkinData>("""[{"id": "skin"}, {"id": 7}, {"id": 8}, {"id": 9}]""");
        SkinManager.Instance.Init();
        // Box 1 pays both rows, 50 and 50, so it is worth 100 coins.
        DataBase.Parse<PublicBoxRewardData>("""
            [{"id": "row"},
            {"id": 1, "box_group_id": 1, "reward_type": 1, "reward_value": 50},
            {"id": 2, "box_group_id": 1, "reward_type": 1, "reward_value": 50}]
            """);
    }

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// Doubling applies to the amount, 100 to 200. For a box the value is its group, so 1 means box
    /// 1 and its content stays at 100.
    /// </summary>
    [Theory]
    [InlineData(EPublicRewardType.Coin_Fixed, true, 200, 0)]
    [InlineData(EPublicRewardType.Coin_Fixed, false, 100, 0)]
    [InlineData(EPublicRewardType.Gem, true, 0, 200)]
    [InlineData(EPublicRewardType.Box, true, 100, 0, 1)] // a video doubles no box
    public void Coins_and_gems_are_paid_at_once_and_twice_for_a_video(
        EPublicRewardType type, bool isDouble, int coins, int gems, int value = 100)
    {
        Assert.Equal(1, Receive(type, value, isDouble));
        Assert.Equal((coins, gems), (UserDataManager.Wallet.Coin, UserDataManager.Wallet.Gem));
    }

    /// <summary>The board waits for the call with all its buttons hidden.</summary>
    [Theory]
    [InlineData(EPublicRewardType.Unknown)]
    [InlineData(EPublicRewardType.Coin_StageBased)]
    [InlineData(EPublicRewardType.Coin_UpgradeBased)]
    [InlineData(EPublicRewardType.Box)]
    [InlineData(EPublicRewardType.TargetSkin_ID)]
    [InlineData(EPublicRewardType.RandomSkin_All)]
    [InlineData(EPublicRewardType.RandomSkin_Epic)]
    [InlineData(EPublicRewardType.RandomSkin_All_Select_One)]
    public void A_reward_that_nobody_can_pay_is_told_and_done(EPublicRewardType type)
    {
        var errors = _host.Lines(ELogKind.Error);
        // No box or skin has the number 77, and without the table of chances no skin can be drawn.
        // The call must still come exactly once.
        Assert.Equal(1, Receive(type, value: 77));
        Assert.NotEmpty(errors);
    }

    [Fact]
    public void A_skin_by_chance_is_a_new_one_as_long_as_there_is_any()
    {
        // Skin 7 is far likelier than 8, so drawing without regard to owned skins would nearly
        // always give it twice.
        DataBase.Parse<ATDSkinRewardData>("""
            [{"id": "row"},
            {"id": 1, "skin_id": 7, "skin_grade": 2, "grade_prob": 1000, "all_grade_prob": 1000},
            {"id": 2, "skin_id": 8, "skin_grade": 2, "grade_prob": 1, "all_grade_prob": 1},
            {"id": 3, "skin_id": 9, "skin_grade": 3, "grade_prob": 1, "all_grade_prob": 1}]
            """);
        // Two rare draws have to give 7 and 8 in either order. That leaves 9 for the draw among
        // all, although its weight is only 1.
        foreach (var type in new[] { EPublicRewardType.RandomSkin_Rare, EPublicRewardType.RandomSkin_Rare, EPublicRewardType.RandomSkin_All })
            Receive(type, value: 1);
        Assert.Equal([7, 8, 9], SkinShopManager.Instance.HasSkins.Order());
        // With both rare skins owned, the draw still returns one of them instead of failing.
        Assert.InRange(ATDSkinRewardData.GetRandomGradeSkinID(ESkinGrade.Rare, SkinShopManager.Instance.HasSkin), 7, 8);
    }

    /// <summary>Coins for a video come after the day's reward, which may be a skin to look at.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_was_promised_comes_now_or_with_the_next_start(bool isPaid)
    {
        var coins = GlobalRewardInst.CreateCommonReward(EGlobalRewardType.Coin_Fixed, 70);
        // A promise only records the debt and pays nothing until it is granted.
        var owed = GlobalRewardManager.Instance.Promise(coins, Source);
        Assert.Equal(0, UserDataManager.Wallet.Coin);
        if (isPaid) GlobalRewardManager.Instance.GrantOwed(owed, static () => { });
        var next = new GlobalRewardManager();
        // Nobody closes the view that shows it: the player is still asked.
        bool isOver = false;
        next.ShowPending(() => isOver = true);
        // A reward granted already leaves nothing pending, so the callback comes at once and the
        // wallet holds 70. An owed one opens a view and waits there, with nothing paid so far.
        Assert.Equal((isPaid, isPaid ? 70 : 0), (isOver, UserDataManager.Wallet.Coin));
    }

    /// <summary>
    /// Returns how often the completion callback ran. Tests expect 1, as 0 would leave the board
    /// hanging and 2 would finish it twice.
    /// </summary>
    private static int Receive(EPublicRewardType type, int value, bool isDouble = false)
    {
        int calls = 0;
        AttendanceManager.Instance.ReceiveReward(
            new AttendanceReward(Source, type, value, Vector3.Zero, isDouble, ERewardedPlacement.AttendanceGetDouble), () => calls++);
        return calls;
    }
}
