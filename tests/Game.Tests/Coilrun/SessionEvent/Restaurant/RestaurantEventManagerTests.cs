/*
 * Follows one race through its points, its rivals, its files and its prize. The tests play matches
 * through RaceHost, or by hand with OnStartGame, Eat and a booking at the end, and then read the
 * ranking of the one race instance. Where saving matters, several hosts run one after another on
 * the same temporary folder, often with a later clock. Points eaten in a match reach the score
 * when the match is booked, by BookPoints or OnGameOver.
 */
using Coilrun.Field;
using Coilrun.SessionEvent.Restaurant;
using Coilrun.UserData;
using Ostrel.Core;
using Ostrel.Statics;
using static Game.Tests.Coilrun.SessionEvent.Restaurant.RaceHost;

namespace Game.Tests.Coilrun.SessionEvent.Restaurant;

/// <summary>The course of a race, without any screens.</summary>
public sealed class RestaurantEventManagerTests : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("race-");

    private static RestaurantEventManager Race => RestaurantEventManager.Instance;

    private static RestaurantRankModel Ranking => Race.RankData;

    public void Dispose() => _folder.Delete(recursive: true);

    [Fact]
    public void A_match_counts_once_times_the_step_to_which_it_led()
    {
        using var host = Start();
        Begin();
        var ladder = Ranking.MultiplierDatas;
        int head = Ranking.GetScoreOfType(ERestaurantEventScoreType.SnakeHead), expected = 0;
        // More survivals than there are steps, so the climb also has to hold at the last one. Then
        // a loss drops to step 0, and one more survival climbs from there.
        foreach (bool isSurvival in Enumerable.Repeat(true, ladder.Count + 1).Append(false).Append(true))
        {
            // Worked out before the match, because the booking moves the index. A match counts
            // with the step it leads to: a survival at index 0 already pays ladder[1], a loss pays
            // ladder[0].
            int step = isSurvival ? Math.Min(Ranking.PlayerMultiplierIndex + 1, ladder.Count - 1) : 0;
            Race.OnStartGame();
            Eat(ERestaurantEventScoreType.SnakeHead, times: 7);
            // A defeat by the boss counts as survived, one by an enemy does not.
            var outcome = new MatchOutcome
            {
                Reason = isSurvival ? EGameOverReason.Fail_By_Boss : EGameOverReason.Fail_By_Enemy, Coin = 0, Gem = 0, ShownCoin = 0,
            };
            outcome.BookPoints();
            // The second booking of the same outcome must add nothing; the expected score grows
            // once per match.
            outcome.BookPoints();
            // The fraction is cut after the whole product, not for each head eaten.
            expected += (int)(7 * head * ladder[step]);
            Assert.Equal((step, expected), (Ranking.PlayerMultiplierIndex, Ranking.PlayerScore));
        }
    }

    /// <summary>Whoever stays in a match past the end has earned it all; who begins one after it hasn't.</summary>
    [Fact]
    public void The_match_in_which_the_time_runs_out_counts_to_its_end()
    {
        using var host = Start();
        Begin();
        Race.OnStartGame();
        // The time runs out in the middle of the match. What is eaten afterwards still has to
        // reach the score, while the match that Play begins later leaves it unchanged.
        host.Step(Duration * Minute);
        Eat(ERestaurantEventScoreType.SnakeHead);
        Race.OnGameOver(isSurvival: false);
        int score = Ranking.PlayerScore;
        Assert.True(score > 0);
        Play(heads: 5);
        Assert.Equal(score, Ranking.PlayerScore);
    }

    /// <summary>A disk that is slow for a moment would hold the match.</summary>
    [Fact]
    public void Nothing_is_written_while_the_player_plays()
    {
        using var host = Start(_folder.FullName);
        Begin();
        Race.OnStartGame();
        (string, DateTime)[] Files()
        {
            // Waiting writes are finished first; otherwise one that was only queued would go
            // unseen and the comparison would prove nothing.
            host.SlowWork.Finish();
            return [.. _folder.GetFiles().Select(static file => (file.Name, file.LastWriteTimeUtc)).Order()];
        }

        var before = Files();
        for (int i = 0; i < 10; i++)
        {
            host.Step(Minute);
            Eat(ERestaurantEventScoreType.Feed);
        }

        Assert.Equal(before, Files());
        Race.OnGameOver(isSurvival: true);
        // The end of the match does write, which also shows that the comparison notices a write.
        Assert.NotEqual(before, Files());
    }

    /// <summary>However often somebody looks, and whether the game runs or not.</summary>
    [Fact]
    public void Rivals_gain_with_the_time_and_not_past_the_end()
    {
        using (Start(_folder.FullName))
        {
            Begin();
            Play();
        }

        // Adds up how often the rivals' scores were raised, so a single raise on any card shows.
        int Gains() => Ranking.RankCards.Sum(static card => card.RankUpdateCount);
        // The clock stands at 4.5 minutes, then at 4.9 and at 5.1. Rivals have gained for the time
        // the game was closed, gain nothing more by 4.9 however often somebody plays, and gain
        // again by 5.1.
        using (var host = Start(_folder.FullName, TimeSpan.FromMinutes(4.5)))
        {
            Play();
            int before = Gains();
            Assert.True(before > 0);
            host.Step(0.4 * Minute);
            Play();
            Assert.Equal(before, Gains());
            host.Step(0.2 * Minute);
            Play();
            Assert.True(Gains() > before);
        }

        using var later = Start(_folder.FullName, TimeSpan.FromDays(3));
        var scores = Ranking.RankCards.Select(static card => card.Score).ToList();
        // Even days after the end the cards must still stand in the order of their scores, before
        // coming home closes the race.
        Assert.Equal(scores.OrderDescending(), scores);
        ComeHome(later);
        Assert.False(Race.IsLive);
    }

    /// <summary>A place that wins gems: they are his when the race is closed, and only once.</summary>
    [Fact]
    public void The_end_pays_once()
    {
        using (var host = Start(_folder.FullName))
        {
            Begin();
            PlayForVictory();
            // The race runs out here but nobody comes home, so the prize is still open when this
            // host goes.
            host.Step(Duration * Minute);
        }

        long gems;
        using (var host = Start(_folder.FullName, TimeSpan.FromHours(2)))
        {
            gems = UserDataManager.Wallet.Gem;
            ComeHome(host);
            Assert.True(UserDataManager.Wallet.Gem > gems);
            gems = UserDataManager.Wallet.Gem;
            // A second return within the same run pays nothing, and neither does the one after the
            // restart below. That needs the payment to be remembered in the folder as well as in
            // memory.
            ComeHome(host);
        }

        using var later = Start(_folder.FullName, TimeSpan.FromHours(2));
        ComeHome(later);
        Assert.Equal(gems, UserDataManager.Wallet.Gem);
    }

    /// <summary>
    /// The texts are readable JSON and still no use: a step far beyond the ladder or below zero, an
    /// empty list, a null entry, or an object with only some of its keys. Checking the syntax alone
    /// would let them through.
    /// </summary>
    [Theory]
    [InlineData("rest_p_f_n", """{"Rank":1,"Score":5000,"MultiplierIndex":99}""")]
    [InlineData("rest_p_f_n", """{"Rank":1,"Score":5000,"MultiplierIndex":-1}""")]
    [InlineData("rest_r_f_n", "[]")]
    [InlineData("rest_r_f_n", "[null]")]
    [InlineData("rest_a_w_f_n", "[1]")]
    [InlineData("rest_re_sa_da", "[]")]
    [InlineData("rest_a_f_n", """{"rest_k_l_p":"true"}""")]
    [InlineData("rest_a_f_n", """{"rest_k_l_p":"true","rest_k_e_d":"2026/06/01 00:30:00"}""")]
    public void Of_a_save_that_cannot_be_used_the_version_before_counts(string file, string text)
    {
        (int, int, string) Look() =>
            (Ranking.PlayerScore, Ranking.PlayerMultiplierIndex, string.Join(' ', Ranking.RankCards.Select(static card => card.Name).Order()));
        (int, int, string) before;
        using (Start(_folder.FullName))
        {
            Begin();
            Play(heads: 10);
            before = Look();
            // Written after the match through the game's own way of saving, so the damaged text is
            // the newest version and the one from the match lies before it.
            FileSaveUtil.Save(file, text, true, true);
        }

        using var host = Start(_folder.FullName);
        // The race has to be live as well as equal in score, step and names. The names are sorted
        // in Look, so the order of the cards doesn't matter.
        Assert.Equal((true, before), (Race.IsLive, Look()));
    }
}
