/*
 * Checks the values that AnalyticsHelper puts into events. Each test sends events while a GameRun
 * keeps its data in a temporary folder, then Read lets the pending work finish and picks the diary
 * lines of one event by name. AnalyticsHelper remembers purchases and the current match between
 * calls, so the order in which a test sends matters.
 */
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Ostrel.LaunchOps;

/// <summary>What events tell of the player and his match, as the diary shows them.</summary>
public sealed class AnalyticsHelperTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("events-").FullName;
    private readonly GameRun _run;

    public AnalyticsHelperTests() => _run = new GameRun(dataFolder: _folder);

    public void Dispose()
    {
        // The run has to end before its folder goes, or it would lose the files it still works
        // with.
        _run.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void Prices_are_told_in_hundredths_and_as_they_are_written_without_their_currency()
    {
        // The last one is halfway: it goes to the even number.
        string?[] prices = [null, "$ 4.99", "free", "1,299.00", "0.125"];
        // Null means that the shop has no local price and gives 0 and 0.00. A text without a
        // number, such as free, counts as 0 but is still told as written. 1,299.00 gives 129900,
        // as the comma only groups digits.
        foreach (string? price in prices) AnalyticsHelper.Shop.SendEvent_Purchase(new Pack(price));
        Assert.Equal(
            ["0 0.00", "499 4.99", "0 free", "129900 1,299.00", "12 0.125"],
            Read("Purchase").Select(static line => $"{line.Values["Price"]} {line.Values["PriceUSD"]}"));
    }

    [Fact]
    public void A_visit_to_the_shop_for_another_life_tells_what_was_bought_and_then_forgets_it()
    {
        AnalyticsHelper.Shop.AddPurchasedProduct(EProductName.gem1);
        AnalyticsHelper.Shop.AddPurchasedProduct(EProductName.gem2);
        AnalyticsHelper.Shop.SendEvent_InGame_Revive_ShopClose();
        // The first event used up the two products, so this one has status 0 and no product name,
        // which reads as an empty text below.
        AnalyticsHelper.Shop.SendEvent_InGame_Revive_ShopClose();
        Assert.Equal(
            ["1 gem1,gem2", "0 "],
            Read("InGame_Revive_ShopClose").Select(static line =>
                $"{line.Values["purchase_status"]} {line.Values.GetValueOrDefault("product_name")}"));
    }

    /// <summary>What a match and the restaurant event tell of themselves stands only in events that happen in them.</summary>
    [Fact]
    public void Events_tell_of_the_match_in_which_they_happen()
    {
        var standing = new RestaurantStanding
        {
            TotalEventCount = 1, DailyEventCount = 1, EventTryCount = 1, StageTryCount = 1, Multiplier = 1, Ranking = 1, TimeLeft = 1,
        };
        // No match has been set yet, so this event must lack RemainPlaytime; that is the null in
        // the expected list.
        AnalyticsHelper.RV.SendEvent_Watched("");
        foreach (bool isEventOn in new[] { false, true })
        {
            AnalyticsHelper.SetIngameInfo(new AnalyticsHelper.IngameInfo
            {
                IsDevOvEzaEventOn = isEventOn,
                GetSnakeLevel = static () => 7,
                GetBossLevel = static () => 8,
                GetRemainTime = static () => 9,
            });
            AnalyticsHelper.RV.SendEvent_Watched("");
            // Both rounds pass the same standing, but only the one with the event on may write it:
            // 0 keys with EEA_ first, then 7, one for each value set above.
            AnalyticsHelper.Stage.SendEvent_Start(standing);
        }

        Assert.Equal([null, "9", "9"], Read("RV_Watched").Select(static line => line.Values.GetValueOrDefault("RemainPlaytime")));
        Assert.Equal(
            [0, 7], Read("Stage_Start").Select(static line => line.Values.Keys.Count(static key => key.StartsWith("EEA_"))));
    }

    private IEnumerable<DiaryLine> Read(string name)
    {
        // Events may still wait to be written, so the diary is read only after the slow work is
        // done.
        _run.Host.SlowWork.Finish();
        return Diary.Read(_folder).Where(line => line.Name == name);
    }

    /// <summary>
    /// A package with the given price text; null makes TryGetLocalPrice fail.
    /// </summary>
    private sealed class Pack(string? price) : IIapPackage
    {
        public EProductName NameEnum => EProductName.gem1;

        public bool TryGetLocalPrice(out string text)
        {
            text = price ?? "";
            return price is not null;
        }
    }
}
