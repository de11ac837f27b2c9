/*
 * Replays whole races from the results of matches that were measured beforehand, so that no match
 * has to be simulated again. Describe writes such results in the form in which Measured keeps
 * them, and Read takes one apart again. For each row of Measured, Print calls Play once per seed;
 * Play starts the game's managers on a new host, draws matches from the row until the race is
 * over, and returns the places. Print then turns these lists into one line of averages, quartiles
 * and shares of first places.
 */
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
    /// <summary>
    /// Uses up the race's half hour just as play does: a match of 171 seconds takes 201 with it, so
    /// eight such rounds fit and a ninth begins.
    /// </summary>
    private const double AtHome = 30; // seconds between two matches
    /// <summary>
    /// The last day that counts as early. Of the days measured, 2 and 4 are played without
    /// adaptation, 21 and 60 with it.
    /// </summary>
    private const int FirstDays = 4; // until then the rivals don't multiply as he does

    /// <summary>
    /// Settings that Play puts to "0" in every race; an adapted race adds one more to them.
    /// </summary>
    private static readonly string[] AtOnce = [RemoteConfig.E_O_EAT_ATTEMPT_FIRST, RemoteConfig.E_O_EAT_ATTEMPT];

    // What matches brought on some days of the players' lives: points before they are multiplied, below 0 when the player didn't reach
    // the boss, and their seconds. To be measured again when arenas, rivals or victories change; with "race-points" they are printed so.
    private static readonly (int Day, string Player, string Matches)[] Measured =
    [
        (2, "careless",
            """
            8362:171 -1318:54 8109:175 7111:181 -5474:134 -1201:50 -5525:140 8201:165 6695:167 -563:42 6679:178 -53:15 -7942:180 5732:173
            9189:186 7470:161 7035:161 -2953:84 -1395:57 -562:39 11135:179 7679:166 -7830:172 7841:165 7411:167 9038:169 -377:27 -1081:47
            8658:180 -1025:65 -8226:165 9240:165
            """),
        (2, "decent",
            """
            -2557:81 8103:174 8810:179 -1798:56 -3668:102 6977:172 -1253:47 8533:181 8963:174 -4149:102 8552:179 -766:47 8587:196 -4176:115
            9112:179 7586:177 7139:177 8648:170 8681:186 -5448:183 10251:190 9770:174 9862:186 7282:174 10715:174 12487:174 6421:177
            7037:192 -6168:180 -463:32 -3259:112 9689:174
            """),
        (2, "good",
            """
            7526:190 7267:194 8137:186 8934:196 10275:189 9448:191 -2436:98 9324:196 9195:196 7505:194 10197:186 9555:196 9002:189 9095:191
            10221:201 11420:190 13414:190 6067:192 8591:180 10902:196 11017:196 7856:191 11415:194 8669:189 12487:196 9628:194 8475:186
            9533:196 9242:189 10254:184 7580:192 8950:189
            """),
        (4, "careless",
            """
            -4660:132 8355:206 -6876:165 -2593:56 8961:206 8661:199 6708:207 7195:206 6867:201 11185:206 -4414:115 -5993:160 -4591:112
            9606:200 9661:200 8414:200 -2240:54 11757:206 -2490:120 -6630:128 13092:204 8703:206 8635:206 11389:200 -8959:185 -2857:90
            11282:206 7769:206 9141:206 8082:200 8034:206 7751:200
            """),
        (4, "decent",
            """
            11160:206 -3832:93 -5609:117 10033:199 -3620:89 -7276:113 14880:204 -3749:75 12695:200 9066:206 8473:207 -5226:121 10264:199
            13036:200 -7731:150 -3968:165 11943:200 8726:206 12722:206 -4524:118 -3903:89 16621:203 11307:206 14653:210 5781:201 -9632:190
            15729:203 8221:201 -8213:160 13612:200 9272:199 -3966:116
            """),
        (4, "good",
            """
            10377:206 8942:207 8700:200 10054:200 10444:200 14170:210 11250:200 13135:206 11961:206 13358:203 7150:207 8763:206 14578:210
            -5806:116 9194:206 13835:210 11044:206 10525:206 13876:203 13148:203 14903:210 11967:206 -8701:183 8214:200 10884:206 -7738:188
            11358:199 -11209:172 -4508:159 17160:204 13982:210 11905:200
            """),
        (21, "careless",
            """
            -11851:188 -11988:147 -3290:61 21242:204 20226:210 19787:210 24063:207 16849:210 -3311:85 -7599:88 -5398:108 10534:205 20467:210
            13256:210 21910:210 -7245:109 14955:204 17412:210 15559:210 -8252:131 24865:214 17972:210 19745:210 15653:210 -5168:106
            -15548:160 13604:203 21194:210 19009:210 18949:213 13665:210 15983:203
            """),
        (21, "decent",
            """
            25152:214 24731:214 34835:207 -25807:149 -9136:136 26281:207 42672:207 19442:204 -26404:189 -5381:86 34158:213 30498:214
            22772:207 25586:207 -29133:153 13522:205 28100:214 25167:214 34996:207 23588:207 20740:204 29664:207 35641:207 21569:213
            26208:207 23054:207 35948:214 29634:214 20295:204 29702:207 13810:211 26484:213
            """),
        (21, "good",
            """
            23729:213 -16349:113 22628:208 -9981:101 35442:207 22429:208 -16208:125 -20400:150 27104:214 40468:207 18840:211 29472:207
            -33392:186 17276:208 29467:213 15588:211 34905:207 30478:214 -21850:148 31372:213 -5460:87 15025:211 24836:214 26766:207
            27355:214 45825:213 26190:207 42015:207 40043:207 14427:211 25403:214 26996:207
            """),
        (60, "careless",
            """
            22913:213 26355:214 -19576:136 -37848:179 -23759:144 33818:207 47765:211 -0:9 27478:207 -23856:121 -20404:119 -16461:94
            41678:211 24146:207 -38440:187 -7270:72 -8472:99 37071:213 -33652:160 -32963:149 -19954:110 46619:211 -25120:176 -17566:121
            22943:213 -26617:151 -29601:157 -39220:171 -17352:131 35863:214 41457:207 -9769:91
            """),
        (60, "decent",
            """
            44282:217 26972:208 56790:211 -3834:54 -22650:122 23457:207 -43941:180 -28116:147 -31031:153 -21451:134 -18142:102 -29667:173
            26733:214 33783:207 48778:211 -25501:157 43868:217 33762:214 -31592:188 -34466:177 -14953:108 31648:207 -10450:78 36370:207
            34469:207 46774:211 -31321:148 -22573:147 -28940:176 35196:214 47660:217 43994:211
            """),
        (60, "good",
            """
            33152:208 39942:217 46862:211 -15821:128 -6382:66 41177:211 41606:213 -25317:152 37930:207 34629:207 51074:211 46869:211
            -25777:175 46306:218 -43514:182 42550:217 39780:217 43905:217 50376:211 -31548:161 45512:211 37088:211 51396:218 43083:218
            28160:215 31697:207 49188:217 45366:211 -30974:179 45484:217 48078:217 35880:207
            """),
    ];

    /// <summary>
    /// Looked up at each use, as Play sets up the game anew for every race and nothing here should
    /// hold on to an earlier manager.
    /// </summary>
    private static RestaurantEventManager Race => RestaurantEventManager.Instance;

    /// <summary>What matches brought, as it is kept here.</summary>
    public static string Describe(IEnumerable<MatchReport> reports) => string.Join(' ', reports.Select(static report =>
        string.Create(CultureInfo.InvariantCulture, $"{(report.End == EEnd.Died ? "-" : "")}{report.RacePoints}:{report.Seconds:F0}")));

    /// <summary>
    /// Needs at least one race, since it divides by their number and picks quartiles by index;
    /// Program calls it only with more than 0.
    /// </summary>
    public static void Print(int races)
    {
        Console.WriteLine("day player     place after each match, and how many were first there             at the end (quartiles)  first");
        foreach (var (day, player, measured) in Measured)
        {
            // A null separator splits at any white space, so the line breaks within a row's text
            // count like its blanks.
            var matches = measured.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).Select(Read).ToArray();
            // The array matters: the courses are gone through several times below, and a lazy
            // query would play all races again each time. Every row gets the seeds 1 to races, so
            // a run can be repeated.
            var courses = Enumerable.Range(1, races).Select(seed => Play(matches, isAdapted: day > FirstDays, seed)).ToArray();
            // Sorted from the best place to the worst, which lets the quartiles be read by
            // position: with 100 races they are at the indexes 25, 50 and 75.
            int[] ends = [.. courses.Select(static course => course[^1]).Order()];
            // Short matches let more of them fit into a race, so the lists differ in length. Only
            // matches that every race reached get a column, and the final place at the end of each
            // list is left out: lists of 9, 8 and 10 places give 7 columns.
            var after = Enumerable.Range(0, courses.Min(static course => course.Count) - 1).Select(match => string.Create(
                CultureInfo.InvariantCulture,
                $"{courses.Average(course => course[match]),4:F1} {courses.Count(course => course[match] == 1) * 100 / races,2}%"));
            string quartiles = $"{ends[races / 4]} {ends[races / 2]} {ends[races * 3 / 4]}";
            // Whole percents, rounded down: 2 of 3 races give 66.
            int first = ends.Count(static end => end == 1) * 100 / races;
            Console.WriteLine(string.Create(
                CultureInfo.InvariantCulture,
                $"{day,3} {player,-9} {string.Join(" ", after)}   {ends.Average(),4:F1} ({quartiles})  {first}%"));
        }
    }

    /// <summary>
    /// The sign tells only whether he survived; the points come back without it, as those of a lost
    /// match count in the race, too.
    /// </summary>
    private static (int Points, bool IsSurvival, int Seconds) Read(string match)
    {
        string[] numbers = match.TrimStart('-').Split(':');
        // Survival is read from the text and not from the number, because "-0:9" would otherwise
        // become a plain 0 and pass for a match that he survived.
        return (int.Parse(numbers[0], CultureInfo.InvariantCulture), match[0] != '-', int.Parse(numbers[1], CultureInfo.InvariantCulture));
    }

    // His place after each match, and last his final one.
    private static List<int> Play((int Points, bool IsSurvival, int Seconds)[] matches, bool isAdapted, int seed)
    {
        // Its seed also decides which matches are drawn, so the same seed and row draw the same
        // ones.
        using var host = new Host(new HostOptions { Seed = seed, FailuresStop = true, IsDrawn = false });
        Helper.Init(new Parser());
        Helper.LoadFromResources();
        // Comes after loading, because the entries must exist to be changed, and before the
        // managers start.
        foreach (string key in isAdapted ? [.. AtOnce, RemoteConfig.E_O_EAT_SCR_ATTEMPT] : AtOnce) DataBase.Get<RemoteConfig>(key)!.value = "0";
        DataBase.SetInitialized();
        UserDataManager.Init();
        new SceneObject(nameof(App)).Add<App>();
        FeedShopManager.Instance.Init();
        Race.Init();
        Race.TryStartLive();
        var places = new List<int>();
        while (true)
        {
            // Drawn with repetition: one match may come up several times in a race. The last draw
            // goes unused when the race turns out to be over.
            var match = matches[host.Chance.Range(0, matches.Length)];
            Race.OnStartGame();
            // The only way out of the loop, asked after a match was announced and before it brings
            // anything.
            if (!Race.IsRacing) break;
            // Points are handed over in whole bites and the rest is dropped: were a bite worth 10,
            // 8362 points would make 836 bites.
            int bites = match.Points / Race.RankData.GetScoreOfType(ERestaurantEventScoreType.SnakeBody);
            for (int i = 0; i < bites; i++) Race.RankData.AddPlayerScore(ERestaurantEventScoreType.SnakeBody);
            // All bites are counted before the match's time passes, and the match ends only after
            // that.
            host.Step(match.Seconds);
            Race.OnGameOver(match.IsSurvival);
            // Noted before the pause at home, so what rivals gain during it shows only in the next
            // place.
            places.Add(Race.RankData.PlayerRank);
            host.Step(AtHome);
        }

        // At home he sees what the rivals have gained until the end.
        Race.TryStartLive();
        host.Step(1);
        // Added even if no match was played, so the list is never empty and Print can rely on its
        // last entry.
        places.Add(Race.RankData.PlayerRank);
        return places;
    }
}
