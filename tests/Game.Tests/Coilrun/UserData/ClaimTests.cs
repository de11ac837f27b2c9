/*
 * Makes one claim or purchase of each kind and, whenever the game touches a file on the test's
 * thread, reads a copy of the data folder as the next start would. Prepare brings the game to
 * where the claim is open and returns the file that marks it, along with the action that makes it.
 * The test reads a baseline, posts the action and presses its way through the screens, while Look
 * notes in _moments how the three flags change. Those moments are judged only at the end.
 */
using System.Text;
using Coilrun;
using Coilrun.AdBreak;
using Coilrun.Achievement;
using Coilrun.Attendance;
using Coilrun.CustomShop;
using Coilrun.Dev;
using Coilrun.GlobalEvent;
using Coilrun.Lobby;
using Coilrun.Luckyspin;
using Coilrun.Mission;
using Coilrun.Progress;
using Coilrun.SeasonEvent.Christmas;
using Coilrun.SessionEvent.Piggybank;
using Coilrun.SessionEvent.Restaurant;
using Coilrun.Shop;
using Coilrun.SkinShop;
using Coilrun.StepUp;
using Coilrun.Talent;
using Coilrun.Upgrade;
using Coilrun.UserData;
using Engine;
using Engine.Storage;
using Engine.UI;
using Game.Tests.Coilrun.SessionEvent.Restaurant;
using Ostrel.Core;
using Ostrel.LaunchOps.Ads;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;
using Players;
using Services.RemoteConfiguration;

namespace Game.Tests.Coilrun.UserData;

/// <summary>
/// Whatever the player claims or buys: at whichever moment the program is killed, he has it once, or is owed it, or can still claim it.
/// </summary>
public sealed class ClaimTests : IDisposable
{
    private const string Wallet = "model_wallet";
    /// <summary>
    /// Read adds this name to those it is given, so callers must not pass it themselves: a name
    /// given twice makes ToDictionary throw.
    /// </summary>
    private const string Owed = "global_reward_owed";

    /// <summary>
    /// Serves both the daily configuration and the clock of the run, so the two agree on the day.
    /// </summary>
    private static readonly DateTime ChristmasEve = new(2026, 12, 24, 12, 0, 0, DateTimeKind.Utc);

    // Where what he wins goes.
    private static readonly string[] Goods = [Wallet, "cr_ssm_sd", "feed_shop_save", "boost_item_save_data", "model_upgrade"];

    // What leaves the screens that show what he won.
    private static readonly string[] Buttons = ["Finish", "BTN_Close", "BTN_Get", "BTN_Equip", "BTN_TapToClaim", "BTN_Continue"];

    /// <summary>
    /// Holds the live folder "data" and, beside it, the numbered copies that Read makes.
    /// </summary>
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("claims-");
    /// <summary>
    /// In order of time and without repeats in a row, so the last entry is how things stood at the
    /// end.
    /// </summary>
    private readonly List<Moment> _moments = [];
    private int _copies;

    /// <summary>
    /// Prepare has a case for each name but "skin", which is its default; a name without a case
    /// would be tested as a skin. "race" also decides the configuration, and the last three names
    /// decide which goods are watched.
    /// </summary>
    public static TheoryData<string> Kinds =>
    [
        "mission", "chapter", "award", "points of awards", "gems of the day", "gems for a video", "board", "ladder", "half-time", "wheel",
        "piggy", "race", "market", "pack", "track", "upgrade", "talent", "skin",
    ];

    public void Dispose() => _folder.Delete(recursive: true);

    /// <summary>
    /// A claim may go from nothing at all to taken and owed, and then to taken and paid. Taken with
    /// neither of the two would be a lost reward, and paid or owed without taken could be claimed
    /// again; one such moment fails the test.
    /// </summary>
    [Theory]
    [MemberData(nameof(Kinds))]
    public void A_claim_is_whole_or_open_whenever_the_program_ends(string kind)
    {
        using var run = ComeHome(hasRace: kind == "race");
        var (file, claim) = Prepare(run, kind);
        // For a purchase, "paid" means that the wallet was charged, so the wallet alone is
        // watched. The files of "upgrade" and "skin" also stand in Goods, and naming them twice
        // would make Read throw.
        string[] goods = kind is "upgrade" or "talent" or "skin" ? [Wallet] : Goods;
        // Read after Prepare, so that what the preparation saved does not count as the claim.
        var before = Read(run, [file, .. goods]);
        int thread = Environment.CurrentManagedThreadId;
        run.Host.Files.Touched += () =>
        {
            // The list of moments and the number of copies have no lock, so touches from other
            // threads are passed over.
            if (thread == Environment.CurrentManagedThreadId) Look();
        };
        run.Host.Post(claim);
        // Each round presses at most one button, the first of Buttons that is shown, so screens
        // that follow one another are closed one by one. Finish stands first in that list, which
        // ends a video before anything else is pressed. Rounds without a button only let time
        // pass.
        for (int left = 12; left > 0; left--)
        {
            run.Run(1);
            run.RunUntil(() => !AdsHelper.RewardedVideo.IsBusy || run.IsShown("Finish"), 30);
            if (Buttons.FirstOrDefault(run.IsShown) is { } button) run.Press(button);
        }

        // Without this a claim that never happened would pass, since all three flags would stay
        // false and agree.
        Assert.Contains(_moments, static moment => moment.IsTaken);
        Assert.All(_moments, static moment => Assert.Equal(moment.IsTaken, moment.IsPaid || moment.IsOwed));
        // The winner's box holds a skin, which has to be seen before the rest is paid.
        if (kind != "race") Assert.DoesNotContain(_moments, static moment => moment is { IsPaid: true, IsOwed: true });
        // A reward may be owed on the way, but by the end it has to be handed over.
        Assert.False(_moments[^1].IsOwed);
        Assert.Empty(run.Errors);

        void Look()
        {
            var now = Read(run, [file, .. goods]);
            // Whole texts are compared, so a change of whatever kind in the marking file counts as
            // taken, and one in the goods as paid.
            var moment = new Moment(now[file] != before[file], goods.Any(name => now[name] != before[name]), now[Owed].Contains("Reward", StringComparison.Ordinal));
            // Records compare by value: a state that lasts over many touches is kept once, but one
            // that comes back after another is noted again.
            if (_moments.Count == 0 || _moments[^1] != moment) _moments.Add(moment);
        }
    }

    // The file that says what was claimed, and how.
    private static (string File, Action Claim) Prepare(GameRun run, string kind)
    {
        // The set-up runs at once, while the claim is only returned, so that the baseline can be
        // read between the two.
        switch (kind)
        {
            case "mission":
                foreach (var type in Enum.GetValues<EGlobalEventType>())
                    if (type != EGlobalEventType.Unknown) GlobalEventManager.AddValue(type, 100_000);
                LobbyManager.Instance.SetMenu(ELobbyButtonType.Mission);
                run.Run(2);
                GlobalEventManager.Save();
                return ("mi_sa_da", () => run.Host.FindAll<MissionPanel>().First(static panel => panel.IsClickable).TryClick());
            case "chapter":
                // Missions are finished and collected until the chapter shows itself. The loop has
                // to stop right there, because the reward then comes unasked and the baseline must
                // be read before it.
                while (run.Host.FindAll<MissionChapterView>().Count == 0)
                {
                    MissionPlayer.FinishMissions(run);
                    run.Press("BTN_GetAll");
                    run.Run(1);
                }

                // It gives its reward by itself.
                return ("mi_sa_da", static () => { });
            case "award" or "points of awards":
                // Both kinds mark the same file; they differ in whether the points or the first
                // achievement of the list is claimed.
                var awards = new AchievementController(UserDataManager.Achievement, 0, 0);
                UserDataManager.Achievement.AddAchievementPoints(1000);
                run.Run(0.1);
                if (kind != "award") return ("model_achievement", () => awards.ClaimPointRewards(static _ => { }));
                return ("model_achievement", () => awards.ClaimListReward(AchievementData.Datas.First().Value[0], default, useFX: true));
            case "gems of the day":
                return ("gem_da_off", static () => ShopUserData.Receive_DailyOfferGem(isRv: false, 5));
            case "gems for a video":
                LobbyManager.Instance.SetMenu(ELobbyButtonType.CustomShop, ECustomType.Skin);
                run.Run(2);
                return ("cr_rv_gem", () => Click(run, "BTN_RVJam"));
            case "board":
                DataBase.Get<RemoteConfig>(RemoteConfig.ATD_ON)!.value = "1";
                var board = AttendanceManager.Instance.GetModel()!;
                return ("we_pa_sa_da", () => board.ReceiveWeeklyReward(default, isDouble: false, ERewardedPlacement.Unknown, static () => { }));
            case "ladder":
                var ladder = StepUpManager.Instance.RefreshData()!;
                return ("StepUp_SaveData", () => StepUpManager.Instance.GetSubStepUp(ladder.SubInstList[0], default));
            case "half-time":
                // Whichever row is drawn, it now pays gems, and those land in the wallet, which is
                // watched.
                foreach (var row in DataBase.GetValues<HalfTimeRewardData>(DataBase.TYPE_BY.ID)) row.reward_type = (int)EHalfTimeRewardType.Gem;
                return ("t_r_f", () => AdBreakManager.Instance.ShowViewForCheat(run.Match!.Transform));
            case "wheel":
                return ("luckyspin", static () => LuckyspinManager.Instance.ClickSpinButton(ELuckyspinGrade.Normal));
            case "piggy":
                var bank = PiggybankEventManager.Instance.GetModel()!;
                // The bank needs a round, then coins in it, then the state in which it can be
                // bought, before OnClickPurchase is posted.
                bank.StartRound(EPiggybankPurchaseType.RV, 1, User.LocalNow);
                bank.SetAccumulateCoin_ForCheat(100);
                bank.ChangeStateFlag(PiggybankModel.EStateType.PurchaseTime);
                return ("model_pb", bank.OnClickPurchase);
            case "race":
                RaceHost.PlayForVictory();
                RestaurantEventManager.Instance.TryStartLive();
                run.Host.Step(2 * 3600);
                // The race has to be over and its claim button on screen before the baseline is
                // read.
                run.RunUntil(() => run.IsShown("BTN_Claim"), 10);
                run.Run(2);
                return ("rest_a_f_n", () => Click(run, "BTN_Claim"));
            case "market":
                ChristmasEventManager.Instance.Currency = 1000;
                ChristmasEventManager.Instance.ShowShopView();
                run.Run(2);
                // Looks for the button inside the first panel, so its name has to be unique only
                // there.
                return ("ch_ev_sa_da_2024-11", () => run.Host.FindAll<ChristmasShopPanel>()[0].SceneObject.GetAllInChildren<Button>()
                    .First(static button => button.Name == "BTN_Claim").Click());
            case "pack":
                var pack = ShopManager.Instance.GetIapPackage(EProductName.gem1)!;
                return ("shop_purchases", () => ShopManager.Instance.PurchaseIap(null, pack, null));
            case "track":
                UserDataManager.Stage.OnDiePlayer(1_000_000);
                // Skips the progress reward on the way home, so that it is still there to be
                // claimed with the button.
                GameFlowManager.Instance.EnterLobby(skipProgressReward: true);
                // Entering the lobby again calls for switching the snake off again: a coin that it
                // ate would change the wallet and look like a payment.
                run.Match!.Player.SceneObject.SetActive(false);
                run.ComeHome();
                return ("Progress_Data", () => run.Host.FindAll<ProgressRewardButton>()
                    .First(static button => button.State == EProgressButtonState.Ready).SceneObject.GetInChildren<Button>()!.Click());
            case "upgrade":
                return ("model_upgrade", static () => UpgradeManager.Instance.TryUpgrade(EUpgradeType.Speed));
            case "talent":
                LobbyManager.Instance.SetMenu(ELobbyButtonType.Talent);
                run.Run(2);
                return ("no_tavi_sa_da", () => TalentManager.Instance.TryPurchase(
                    run.Host.FindAll<TalentItemView>().First(static view =>
                        view.Talent.Type == ETalentType.Normal && TalentManager.Instance.HasGreenDot(view.Talent))));
            default:
                LobbyManager.Instance.SetMenu(ELobbyButtonType.CustomShop, ECustomType.Skin);
                run.Run(2);
                // Only a skin that is sold for coins, not yet owned and not locked leads to a
                // purchase that the wallet shows.
                SkinShopManager.Instance.SelectSkin(SkinShopManager.Instance.SkinShopDataList.First(static row =>
                    row.CurrencyType == ECurrencyType.Coin && !SkinShopManager.Instance.HasSkin(row.skin_id) && row.UnlockType == ESkinUnlockType.Always_unlock).skin_id);
                run.Run(1);
                return ("cr_ssm_sd", () => Click(run, "BTN_Purchase"));
        }
    }

    /// <summary>
    /// Throws when no active button has the name, so a screen that failed to open fails the test
    /// instead of leaving the claim unmade.
    /// </summary>
    private static void Click(GameRun run, string name) =>
        run.Host.FindActive<Button>().First(button => button.Name == name).Click();

    // At home on a winter's day, with enough for everything.
    private GameRun ComeHome(bool hasRace)
    {
        // The race is on only for its own kind, so it cannot mix its screens and rewards into the
        // other claims.
        IReadOnlyDictionary<string, string> values = new Dictionary<string, string>
        {
            [RemoteConfig.ADBREAK_TYPE_V2] = "1", [RemoteConfig.PB_TYPE] = "1", [RemoteConfig.AB_S_RV] = "1", [RemoteConfig.E_O_EAT_ON] = hasRace ? "1" : "0",
            [RemoteConfig.E_O_EAT_ATTEMPT] = "0",
        };
        // The callback swaps in the full set of values, which the next line hands to the run; it
        // must therefore have been called before Fetch returns.
        new DailyConfiguration(new KnownConfiguration(values), ChristmasEve).Fetch(all => values = all);
        var run = new GameRun(dataFolder: Path.Combine(_folder.FullName, "data"), remote: values, start: ChristmasEve);
        UserDataManager.Wallet.UpdateCoin(1_000_000, new SourceInfo(ECurrencySource.Etc));
        UserDataManager.Wallet.UpdateGem(1_000_000, new SourceInfo(ECurrencySource.Etc));
        UserDataManager.Stage.SetTotalAttemptCount_Cheat(40);
        run.GoToStage(8);
        // It eats coins.
        run.Match!.Player.SceneObject.SetActive(false);
        run.Run(1);
        return run;
    }

    /// <summary>What the next start finds, were the program killed now.</summary>
    private Dictionary<string, string> Read(GameRun run, IEnumerable<string> names)
    {
        // Each reading gets a folder of its own, so whatever opening it does to the files happens
        // to the copy and not to the running game.
        string copy = Path.Combine(_folder.FullName, $"{++_copies}");
        run.CopyData(copy);
        using var files = new DataFolder(copy, new Log());
        return names.Append(Owed).ToDictionary(static name => name, name =>
        {
            // Stays empty when there is no content to read, so a file that first appears during
            // the claim differs from the baseline and counts as changed.
            string text = "";
            // The callback returns whether the content could be decoded, which tells the reader if
            // it was usable.
            files.Read(SavedFiles.NameOf(name), content => (text = StringExtensions.DecodeFromBase64(Encoding.UTF8.GetString(content))) is not null);
            return text;
        });
    }

    private sealed record Moment(bool IsTaken, bool IsPaid, bool IsOwed);
}
