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

    // What matches on the stages 6 to 25 brought: points before they are multiplied, below 0 when the player didn't reach the boss,
    // and their seconds. To be measured again when arenas or rivals change; with "race-points" they are printed so.
    private static readonly (string Player, string Matches)[] Measured =
    [
        ("careless",
            """
            -4697:150 -4900:163 -1717:90 4437:166 4336:166 -3463:152 7225:166 -1284:78 -2251:78 5429:166 4165:166 5578:166
            5663:191 -967:66 -2180:107 7985:191 -3076:167 4893:191 -4380:143 -2817:110 8111:194 -2185:100 6458:194 -2190:93
            6866:194 8661:194 9345:194 -1436:63 -2705:95 4737:186 -1827:75 -2692:139 -2112:109 -3370:140 5954:186 3543:186
            5391:186 5090:186 6048:186 -4202:162 5862:186 -236:59 -287:29 4573:191 -2606:129 -4341:161 -1024:55 -114:27 6592:191
            -1223:62 -1289:83 4410:191 5354:191 7393:194 6612:191 -4126:149 -5279:181 -4659:142 5839:191 5795:191 5308:191
            5820:191 -3700:136 -2195:120 -3665:119 6529:191 -3224:144 -2106:119 -938:51 4615:191
            """),
        ("decent",
            """
            5071:166 -1785:82 6086:166 5112:166 -3537:162 -3377:117 -332:31 4324:166 -4337:161 5614:166 -2643:96 4312:166
            -5593:170 6679:191 3921:191 5860:191 4900:191 6460:191 5073:191 6422:191 -3328:105 7113:194 5387:191 8890:194 -1259:91
            -5064:169 7704:194 6384:191 -1553:67 -2303:127 7133:186 6293:186 -1565:86 6157:186 4875:186 6274:186 -4825:169
            4812:186 -4948:152 -2339:151 6829:186 -6255:180 5786:191 6191:191 -4943:139 -2863:120 6426:191 6935:191 4986:191
            5661:191 -2280:106 6660:191 5155:191 5589:191 6704:191 5536:191 -1815:85 5258:191 5822:191 5079:191 5469:191 -3355:147
            6380:191 -3019:128 -2656:115 -4576:136 6217:191 5663:191 6256:191 -2931:99
            """),
        ("good",
            """
            6873:166 -3382:153 7059:166 6091:166 -3709:125 5243:166 -4716:158 6953:166 8256:166 7367:166 5989:166 5491:166
            -2046:75 5719:191 6686:191 -6143:151 7008:191 8102:191 6956:191 -2434:98 7160:194 8383:194 -5400:174 -7145:176
            -2995:108 6975:191 6882:191 -3205:98 5269:186 6300:186 6029:186 8737:186 7679:186 7833:186 7324:186 7431:186 7125:186
            6906:186 7038:186 6625:186 6156:186 -5732:148
            """),
    ];

    private static RestaurantEventManager Race => RestaurantEventManager.Instance;

    /// <summary>What matches brought, as it is kept here.</summary>
    public static string Describe(IEnumerable<MatchReport> reports) => string.Join(' ', reports.Select(static report =>
        string.Create(CultureInfo.InvariantCulture, $"{(report.End == EEnd.Died ? "-" : "")}{report.RacePoints}:{report.Seconds:F0}")));

    public static void Print(int races)
    {
        Console.WriteLine("player     place after each match, and how many were first there             at the end (quartiles)  first");
        foreach (var (player, measured) in Measured)
        {
            var matches = measured.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).Select(Read).ToArray();
            var courses = Enumerable.Range(1, races).Select(seed => Play(matches, seed)).ToArray();
            int[] ends = [.. courses.Select(static course => course[^1]).Order()];
            var after = Enumerable.Range(0, courses.Min(static course => course.Count) - 1).Select(match => string.Create(
                CultureInfo.InvariantCulture,
                $"{courses.Average(course => course[match]),4:F1} {courses.Count(course => course[match] == 1) * 100 / races,2}%"));
            string quartiles = $"{ends[races / 4]} {ends[races / 2]} {ends[races * 3 / 4]}";
            int first = ends.Count(static end => end == 1) * 100 / races;
            Console.WriteLine(string.Create(
                CultureInfo.InvariantCulture, $"{player,-9} {string.Join(" ", after)}   {ends.Average(),4:F1} ({quartiles})  {first}%"));
        }
    }

    private static (int Points, bool IsSurvival, int Seconds) Read(string match)
    {
        string[] numbers = match.TrimStart('-').Split(':');
        return (int.Parse(numbers[0], CultureInfo.InvariantCulture), match[0] != '-', int.Parse(numbers[1], CultureInfo.InvariantCulture));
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
