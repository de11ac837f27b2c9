/*
 * Opens the league's views on a bare host with tables but without a game, and hands them contexts
 * made here. The callbacks in these contexts write to local variables, which is how a test learns
 * that a view was closed, a reward asked for or a day ended. Time only passes through Host.Run, so
 * each wait is exact. AfterMatch builds the usual context, and tests change single fields of it.
 */
using Coilrun.LeaderBoard;
using Coilrun.LeaderBoard.UI;
using Coilrun.Popup;
using Coilrun.Util;
using Engine;
using Engine.UI;
using Ostrel.Core;
using Ostrel.Statics;
using Ostrel.Util;

namespace Game.Tests.Coilrun.LeaderBoard;

public sealed class LeaderBoardScreenTests : IDisposable
{
    private const int Rankers = 50;

    private readonly Host _host = TestHost.Start().WithTables();

    public LeaderBoardScreenTests()
    {
        SensoryFeedbackManager.Instance.Init();
    }

    public void Dispose() => _host.Dispose();

    /// <summary>It comes after every match.</summary>
    [Theory]
    [InlineData(Rankers, Rankers, 2.5)]
    [InlineData(4, 6, 2.5)]
    [InlineData(5, 4, 5)]
    [InlineData(Rankers, 1, 5)]
    public void Whoever_has_seen_his_climb_can_soon_go_on(int preRank, int newRank, double seconds)
    {
        bool isHidden = false;
        var view = ObjectUtil.OpenView<LeaderBoardView>("LeaderBoard/LeaderBoardView")!;
        view.Init(AfterMatch(preRank, newRank, () => isHidden = true));
        // Staying or falling (50 to 50, 4 to 6) may hold him up for 2.5 s, climbing (5 to 4, 50 to
        // 1) for 5 s.
        _host.Run(seconds);
        Find("BTN_Continue").Click();

        Assert.True(isHidden);
        var rows = _host.FindAll<LeaderBoardRankPanel>().Where(static row => row.IsActiveAndEnabled).OrderByDescending(static row => row.Place.AnchoredPosition.Y);
        // Read from top to bottom the rows have to give 1 to 50, so after the movement none is
        // missing, doubled or left in its old place.
        Assert.Equal(Enumerable.Range(1, Rankers), rows.Select(static row => row.Rank));
    }

    [Fact]
    public void Each_box_tells_what_its_own_rank_wins()
    {
        var told = new List<int>();
        var box = new LeaderBoardRankingData { reward_type = (int)ELeaderBoardRewardType.Box_Gold };
        ObjectUtil.OpenView<LeaderBoardView>("LeaderBoard/LeaderBoardView")!.Init(AfterMatch(1, 1, static () => { }) with
        {
            GetRankingDataList = rank => rank <= 3 ? [box] : null,
            ShowRewardInfo = (rank, _, _) => told.Add(rank),
        });
        _host.Run(3);
        foreach (var button in _host.FindAll<Button>().Where(static button => button.Name == "BTN_Reward" && button.IsActiveAndEnabled)) button.Click();
        // Sorted, as the buttons are found in no promised order. A box that tells another row's
        // rank would show as a double or a gap.
        Assert.Equal([1, 2, 3], told.Order());
    }

    [Fact]
    public void Without_its_ladder_a_promotion_still_lets_the_player_go_on()
    {
        var view = ObjectUtil.OpenView<LeaderBoardGradeView>("LeaderBoard/LeaderBoardGradeView")!;
        view.Init(new LeaderBoardGradeViewContext
        {
            IsAuto = true,
            GradeRewardInfoList = [],
            Day = 1,
            Grade = ELeaderBoardGrade.Bronze,
            Snake = null,
            IsPromote = true,
            ShowBounce = false,
            ShowRewardInfo = static (_, _, _) => { },
            Hide = static () => { },
        });
        // At first the button is there but hidden; the time that passes has to bring it even with
        // an empty reward list and no snake.
        Assert.False(Find("BTN_Continue").IsActiveAndEnabled);
        _host.Run(3);
        Assert.True(Find("BTN_Continue").IsActiveAndEnabled);
    }

    [Fact]
    public void The_end_of_a_day_waits_until_the_player_is_free_and_is_told_once()
    {
        bool isFree = false;
        int ends = 0;
        var button = ObjectUtil.OpenView<LeaderBoardButton>("LeaderBoard/LeaderBoardButton")!;
        button.Init(static () => { }, () => isFree);
        // The end is one second ahead and so falls into the first wait, while the player isn't
        // free.
        button.Refresh(isRunning: true, User.LocalNow.AddSeconds(1), () => ends++);
        var popup = new SceneObject("Popup").Add<TemporaryPopup>();
        _host.Run(2);
        isFree = true;
        // He is free now, but the open popup alone still has to hold the end back.
        _host.Run(1);
        Assert.Equal(0, ends);

        popup.SceneObject.Destroy();
        _host.Run(1);
        button.SceneObject.SetActive(false);
        // Switching the button off and on must not tell the same end again.
        button.SceneObject.SetActive(true);
        _host.Run(1);
        Assert.Equal(1, ends);
    }

    /// <summary>
    /// Looks through inactive objects too, which the hidden BTN_Continue needs; First throws if
    /// there is none.
    /// </summary>
    private Button Find(string name) => _host.Roots.SelectMany(static root => root.SceneObject.GetAllInChildren<Button>()).First(button => button.Name == name);

    /// <summary>
    /// Builds 50 rankers already in the order after the match, with the player at newRank. Scores
    /// fall by 10 per rank, from 520 at rank 1 to 30 at rank 50.
    /// </summary>
    private static LeaderBoardViewContext AfterMatch(int preRank, int newRank, Action hide)
    {
        var ranking = Enumerable.Range(1, Rankers)
            .Select(rank => new LeaderBoardRanker { NameID = rank, Score = 10 * (Rankers - rank + 3), IsPlayer = rank == newRank }).ToList();
        // A clone, because taking the 20 points from the ranker himself would change the new
        // ranking as well. Even at rank 50 he had 10 before.
        var before = ranking[newRank - 1].Clone();
        before.Score -= 20;
        return new LeaderBoardViewContext
        {
            EnterType = EEnterType.Score_Review,
            Day = 1,
            Grade = ELeaderBoardGrade.Bronze,
            PromotionRank = 10,
            DueDate = DateTime.MaxValue,
            PrePlayer = before,
            PreRank = preRank,
            NewPlayer = ranking[newRank - 1],
            NewRank = newRank,
            Ranking = ranking,
            GetProfile = static _ => null,
            GetRankingDataList = static _ => null,
            ShowRewardInfo = static (_, _, _) => { },
            Hide = hide,
            ShowGradeView = static () => { },
            CloseDay = static () => { },
        };
    }
}
