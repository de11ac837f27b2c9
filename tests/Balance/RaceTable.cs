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
    private const int FirstDays = 4; // until then the rivals don't multiply as he does

    private static readonly string[] AtOnce = [RemoteConfig.E_O_EAT_ATTEMPT_FIRST, RemoteConfig.E_O_EAT_ATTEMPT];

    // What matches brought on some days of the players' lives: points before they are multiplied, below 0 when the player didn't reach
    // the boss, and their seconds. To be measured again when arenas, rivals or victories change; with "race-points" they are printed so.
    private static readonly (int Day, string Player, string Matches)[] Measured =
    [
        (2, "careless",
            """
            -1528:68 -886:52 -3113:123 -2453:92 -2315:115 -1016:56 -1483:58 6613:161 -1005:80 -657:37 -268:32 -1685:75 -2581:137 -1552:67
            6511:176 -2288:93 2587:114 -3275:87 -5276:142 -2967:93 5774:175 5728:165 -4774:151 -2926:107 3636:107 -542:39 -4903:171
            -2945:118 5047:182 -3194:132 5823:182 5156:161 2219:114 -5432:118 6221:171 -732:50 -2962:82 -3513:113 -5209:152 -5613:152
            -373:34 5352:165 -1746:79 -2824:91 -3681:137 -1541:80 5971:176 6613:167
            """),
        (2, "decent",
            """
            6501:170 -1921:45 5999:182 -3495:172 -4264:121 7252:177 -4574:156 -1219:65 5461:171 -2838:107 -4622:160 4427:193 -4887:139
            5769:171 5056:183 -4359:116 5779:177 5676:177 -1183:70 -1222:46 6817:192 7322:171 -2966:101 5274:171 -2704:77 5928:177 -4418:124
            -4767:172 -4463:150 -1797:51 5576:177 5781:171 5687:171 5048:177 -2747:108 -1563:79 -429:37 5387:177 6421:182 5579:171 -6897:169
            -1934:82 6360:175 -3013:105 5979:193 -2235:103 7341:182 7094:171
            """),
        (2, "good",
            """
            6255:186 4797:192 6564:176 -5509:182 6924:192 -2601:77 6790:194 7023:196 6793:189 5859:197 7079:182 5833:186 6015:192 -3625:104
            6390:191 5584:193 7364:189 5581:197 4971:176 5104:192 6448:192 7030:180 6423:201 7165:196 -2006:86 -3618:140 5588:182 7288:192
            5641:186 6905:181 6565:197 6177:192 7130:186 5583:192 6342:176 6044:186 4784:193 5514:187 7423:195 7082:190 -3699:108 5703:190
            -6940:166 5738:192 5389:186 6705:181 6088:191 4925:193
            """),
        (4, "careless",
            """
            7305:199 -6188:187 6625:200 5499:207 6188:206 6998:200 8519:206 -5023:165 -4624:160 7262:206 -4362:143 -3370:107 7435:199
            8316:206 9717:199 6237:185 6743:206 8455:199 -2982:87 6858:206 -1832:59 -3029:80 10284:206 6214:191 7712:200 -968:29 -2979:107
            -7341:197 7393:206 -4135:131 -3372:102 5227:184 -4589:110 6166:206 6968:206 6818:199 6606:206 -4298:112 8073:206 5612:187
            -3097:139 -4739:134 -3184:110 -5353:187 -8848:189 -2351:70 9127:206 5839:181
            """),
        (4, "decent",
            """
            10515:200 -7550:198 -4985:142 -6230:199 -4826:107 6578:200 9572:206 6798:200 -6246:145 6733:206 -6286:174 8684:206 -4259:125
            7507:206 5584:203 7427:199 -6755:158 -3455:119 5557:200 -1746:68 -3897:118 6393:200 7826:200 7455:200 -3543:100 6404:199
            6956:200 5921:197 6789:206 8023:200 11078:200 -3500:117 8994:206 -4068:132 6116:200 6184:200 7781:206 6425:200 -7266:160
            6222:206 9985:206 -5132:169 5839:206 5060:207 -5775:187 -3800:119 5868:206 8062:206
            """),
        (4, "good",
            """
            8957:200 -4768:150 -6209:169 8657:200 7998:206 7884:199 6242:201 8312:206 8675:200 8602:206 7082:206 7415:206 -5398:138 6288:200
            9718:206 8981:206 8540:206 9363:200 8159:199 7073:201 7744:206 -7648:176 8243:200 9164:200 9470:206 6373:206 6578:199 9327:206
            5624:207 8703:200 -8314:191 9277:206 -6209:153 6835:200 7598:200 7137:200 7512:200 10143:200 7780:200 12104:210 7929:200
            6632:201 8159:206 6013:207 6568:206 10153:200 -4303:122 9265:206
            """),
        (21, "careless",
            """
            9038:206 11370:210 13430:210 8150:200 12837:210 10389:210 19398:210 -9971:198 -7927:200 14383:203 11226:210 6992:201 -3419:102
            10612:206 12903:210 -4360:142 10880:204 13742:203 12026:210 -5857:118 15997:203 14331:210 -3362:75 10005:210 9637:200 -9241:157
            14091:210 -6040:142 13248:210 9330:206 11966:210 7832:200 9619:206 15025:203 -4236:94 -4189:127 8370:207 11907:203 12429:203
            7069:201 9310:206 9579:203 12335:203 -7882:164 8924:207 11073:203 8412:201 12263:203
            """),
        (21, "decent",
            """
            20102:207 17435:204 11055:204 19258:204 -6159:94 29438:207 -3797:81 12378:211 15131:211 -5009:79 12952:204 -5583:148 18662:204
            13549:211 -10501:124 16067:204 12186:211 16475:211 17675:205 13653:211 14034:205 17009:205 -16540:168 12057:211 15426:204
            16370:204 18053:205 10342:205 18268:205 23603:207 16249:211 10928:211 19534:204 16553:204 -4787:97 14159:211 -4751:98 17656:210
            -22119:163 -4829:116 16755:211 -15007:170 -7783:146 11026:211 18702:211 -4117:79 22148:214 14870:211
            """),
        (21, "good",
            """
            23645:214 15050:205 23613:213 17041:205 28462:214 29006:207 22868:207 12900:211 16275:205 20548:207 26562:214 17980:205
            -22761:163 14736:205 25694:207 17644:205 27128:207 22908:214 -27253:158 16623:205 -13924:125 -2068:40 22734:207 26253:207
            22546:214 15325:204 26241:207 15110:205 28861:207 24273:207 20275:207 12990:205 25880:214 14741:211 -14818:188 13750:204
            18706:208 -6058:113 16087:205 12880:211 24615:207 13300:204 17116:211 13718:211 23757:214 21571:207 16598:205 16361:204
            """),
        (60, "careless",
            """
            -8481:99 -36133:191 25385:207 30578:214 24976:207 -15499:128 -17884:138 23051:214 -15580:137 38400:213 -7601:97 -23260:168
            -7723:92 25158:213 36146:213 -21356:153 22134:215 33777:214 31553:214 24142:207 -0:9 -13441:130 -25777:181 -28661:171 24430:215
            21062:215 -23510:154 33462:214 -18949:157 29369:207 -27581:156 30678:214 22837:214 -6824:86 -11515:115 -15629:128 -12565:106
            -11641:133 28920:207 27888:207 32482:214 27090:207 27046:207 28212:207 -15150:153 -19391:151 -19450:130 -0:9
            """),
        (60, "decent",
            """
            31872:214 -10154:138 24661:207 29793:207 27789:214 21788:215 -20121:161 32297:214 -14977:138 -10543:142 -16630:175 23472:207
            22336:208 15121:211 23376:207 22832:208 28467:214 -20243:173 32752:207 -19924:181 -17544:152 -4903:112 -14139:139 26310:215
            32886:207 27486:207 23873:207 21767:215 27628:214 30172:207 -9147:134 31114:207 21979:215 27378:214 -3658:75 36173:207 25900:207
            21621:208 27456:207 25608:207 36535:207 17000:208 16341:215 24768:208 -16803:160 -32722:201 28033:213 20538:208
            """),
        (60, "good",
            """
            -0:9 25866:207 25170:214 19277:215 24463:208 25935:208 38756:211 26758:207 20595:215 -39397:194 19747:215 31970:207 30730:214
            -11917:165 28520:214 -12782:182 37954:211 33827:214 30781:213 30553:214 28368:207 30172:214 39191:217 23028:214 21939:214
            17937:208 28322:207 16094:215 -16643:177 25967:214 32436:207 30998:214 20557:208 34964:214 31317:207 -21433:158 27301:213
            -22950:181 27368:214 21241:208 35875:207 32917:207 21560:215 28556:207 22437:208 35127:207 22417:207 23661:215
            """),
    ];

    private static RestaurantEventManager Race => RestaurantEventManager.Instance;

    /// <summary>What matches brought, as it is kept here.</summary>
    public static string Describe(IEnumerable<MatchReport> reports) => string.Join(' ', reports.Select(static report =>
        string.Create(CultureInfo.InvariantCulture, $"{(report.End == EEnd.Died ? "-" : "")}{report.RacePoints}:{report.Seconds:F0}")));

    public static void Print(int races)
    {
        Console.WriteLine("day player     place after each match, and how many were first there             at the end (quartiles)  first");
        foreach (var (day, player, measured) in Measured)
        {
            var matches = measured.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).Select(Read).ToArray();
            var courses = Enumerable.Range(1, races).Select(seed => Play(matches, isAdapted: day > FirstDays, seed)).ToArray();
            int[] ends = [.. courses.Select(static course => course[^1]).Order()];
            var after = Enumerable.Range(0, courses.Min(static course => course.Count) - 1).Select(match => string.Create(
                CultureInfo.InvariantCulture,
                $"{courses.Average(course => course[match]),4:F1} {courses.Count(course => course[match] == 1) * 100 / races,2}%"));
            string quartiles = $"{ends[races / 4]} {ends[races / 2]} {ends[races * 3 / 4]}";
            int first = ends.Count(static end => end == 1) * 100 / races;
            Console.WriteLine(string.Create(
                CultureInfo.InvariantCulture,
                $"{day,3} {player,-9} {string.Join(" ", after)}   {ends.Average(),4:F1} ({quartiles})  {first}%"));
        }
    }

    private static (int Points, bool IsSurvival, int Seconds) Read(string match)
    {
        string[] numbers = match.TrimStart('-').Split(':');
        return (int.Parse(numbers[0], CultureInfo.InvariantCulture), match[0] != '-', int.Parse(numbers[1], CultureInfo.InvariantCulture));
    }

    // His place after each match, and last his final one.
    private static List<int> Play((int Points, bool IsSurvival, int Seconds)[] matches, bool isAdapted, int seed)
    {
        using var host = new Host(new HostOptions { Seed = seed, FailuresStop = true, IsDrawn = false });
        Helper.Init(new Parser());
        Helper.LoadFromResources();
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
