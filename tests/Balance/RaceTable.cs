using System.Globalization;
using Coilrun.FeedShop;
using Coilrun.SessionEvent.Restaurant;
using Coilrun.UserData;
using Engine;
using Ostrel.Core;
using Ostrel.Statics;

namespace Balance;

/// <summary>How races "Dev 'Ov Eza" go for players who play all of their half hour: their place after each match and at the end.</summary>
internal static class RaceTable
{
    private const double AtHome = 30; // seconds between two matches

    // What matches brought, as this program measured them on the stages 6, 12 and 25: points before they are multiplied, whether the
    // player reached the boss, and the seconds. To be measured again when arenas or rivals change.
    private static readonly (string Player, (int Points, bool IsSurvival, int Seconds)[] Matches)[] Measured =
    [
        ("careless", [(4697, false, 150), (4900, false, 163), (1717, false, 90), (4437, true, 166), (4336, true, 166), (3463, false, 152)]),
        ("decent", [(5071, true, 166), (1785, false, 82), (6086, true, 166), (5112, true, 166), (3537, false, 162), (3377, false, 117)]),
        ("good", [(6873, true, 166), (3382, false, 153), (7059, true, 166), (6091, true, 166), (3709, false, 125), (5243, true, 166)]),
    ];

    private static RestaurantEventManager Race => RestaurantEventManager.Instance;

    public static void Print(int races)
    {
        Console.WriteLine("player     place after each match, and how many were first there             at the end (quartiles)  first");
        foreach (var (player, matches) in Measured)
        {
            var courses = Enumerable.Range(1, races).Select(seed => Play(matches, seed)).ToArray();
            int[] ends = [.. courses.Select(static course => course[^1]).Order()];
            var after = Enumerable.Range(0, courses.Min(static course => course.Count) - 1).Select(match => string.Create(
                CultureInfo.InvariantCulture,
                $"{courses.Average(course => course[match]),4:F1} {courses.Count(course => course[match] == 1) * 100 / races,2}%"));
            Console.WriteLine(string.Create(
                CultureInfo.InvariantCulture,
                $"{player,-9} {string.Join(" ", after)}   {ends.Average(),4:F1} ({ends[races / 4]} {ends[races / 2]} {ends[races * 3 / 4]})  {ends.Count(static end => end == 1) * 100 / races}%"));
        }
    }

    // His place after each match, and last his final one.
    private static List<int> Play((int Points, bool IsSurvival, int Seconds)[] matches, int seed)
    {
        using var host = new Host(new HostOptions { Seed = seed, FailuresStop = true, IsDrawn = false });
        Helper.Init(new Parser());
        Helper.LoadFromResources();
        foreach (string key in new[] { RemoteConfig.E_O_EAT_ATTEMPT_FIRST, RemoteConfig.E_O_EAT_ATTEMPT }) DataBase.Get<RemoteConfig>(key)!.value = "0";
        DataBase.SetInitialized();
        UserDataManager.Init();
        new SceneObject(nameof(App)).Add<App>();
        FeedShopManager.Instance.Init();
        Race.Init();
        Race.TryStartLive();
        var places = new List<int>();
        while (true)
        {
            var match = matches[host.Chance.Range(0, matches.Length)];
            Race.OnStartGame();
            if (!Race.IsRacing) break;
            int bites = match.Points / Race.RankData.GetScoreOfType(ERestaurantEventScoreType.SnakeBody);
            for (int i = 0; i < bites; i++) Race.RankData.AddPlayerScore(ERestaurantEventScoreType.SnakeBody);
            host.Step(match.Seconds);
            Race.OnGameOver(match.IsSurvival);
            places.Add(Race.RankData.PlayerRank);
            host.Step(AtHome);
        }

        // At home he sees what the rivals have gained until the end.
        Race.TryStartLive();
        host.Step(1);
        places.Add(Race.RankData.PlayerRank);
        return places;
    }
}
