/*
 * Plays the channel buttons in the settings and the social offer through a whole GameRun, and
 * checks coins, opened pages and answers. Links stands in for the remote settings, and the machine
 * handed to the run decides whether a page opens. Runs that share _folder share saved data, which
 * is how a payment is checked across a restart.
 */
using Coilrun.Setting;
using Coilrun.Social;
using Coilrun.UserData;
using Engine;
using Engine.Device;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Coilrun.Social;

/// <summary>Channels that are opened, and the coins for them.</summary>
public sealed class FollowTests : IDisposable
{
    private static readonly Dictionary<string, string> Links = new()
    {
        [RemoteConfig.YOUTUBE_LINK_AOS] = "https://example.com/videos",
        [RemoteConfig.TIKTOK_LINK_AOS] = "https://example.com/clips",
        [RemoteConfig.INSTAGRAM_LINK_AOS] = "https://example.com/photos",
    };

    /// <summary>
    /// The test framework makes a new instance for each test case, so no case sees another's saved
    /// data.
    /// </summary>
    private readonly string _folder = Directory.CreateTempSubdirectory("follow-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void Each_channel_pays_once_in_a_lifetime_and_opens_every_time()
    {
        Assert.Equal((3 * SocialManager.REWARD_AMOUNT, 6), PressAllTwice());
        // The second call is a new run on the same folder. Its wallet still holds three rewards,
        // so nothing was paid again, while its new machine counts six pages from zero.
        Assert.Equal((3 * SocialManager.REWARD_AMOUNT, 6), PressAllTwice());
    }

    [Fact]
    public void Nobody_is_paid_for_a_page_that_did_not_open_or_sees_a_channel_without_one()
    {
        // Three ways to fail: Youtube has a good address but the machine refuses it, Instagram has
        // a text that is no address, and Tiktok has none, which hides its button.
        var links = new Dictionary<string, string>(Links) { [RemoteConfig.TIKTOK_LINK_AOS] = "", [RemoteConfig.INSTAGRAM_LINK_AOS] = "no address" };
        using var run = new GameRun(remote: links, machine: new Refusing());
        SettingManager.Instance.ShowSettingView();
        run.Press("BTN_Youtube");
        run.Press("BTN_Instagram");
        Assert.False(run.IsShown("BTN_Tiktok"));
        Assert.Equal((0, 0), (UserDataManager.Wallet.Coin, SocialManager.Instance.FollowCount));
    }

    [Fact]
    public void The_offer_comes_once_a_day_and_always_answers()
    {
        using var run = new GameRun(remote: new Dictionary<string, string>(Links) { [RemoteConfig.SNS_POPUP_ATTEMPT] = "0" });
        int answers = 0;
        SocialManager.Instance.TryShowSocialOfferView(ESocialPlatform.Youtube, () => answers++);
        // The caller's callback must wait until the offer is dealt with, and then come once.
        Assert.Equal(0, answers);
        run.Press("BTN_GET");
        run.Run(1);
        Assert.Equal((1, SocialManager.REWARD_AMOUNT), (answers, UserDataManager.Wallet.Coin));
        // Another platform on the same day brings no view, yet the callback comes at once. A
        // caller that waits for it before going on would otherwise hang.
        SocialManager.Instance.TryShowSocialOfferView(ESocialPlatform.Tiktok, () => answers++);
        Assert.Equal((2, false), (answers, run.IsShown("BTN_GET")));
    }

    private (long Coins, int Opened) PressAllTwice()
    {
        var machine = new PlainMachine();
        using var run = new GameRun(dataFolder: _folder, remote: Links, machine: machine);
        SettingManager.Instance.ShowSettingView();
        foreach (string button in new[] { "BTN_Youtube", "BTN_Tiktok", "BTN_Instagram" })
        {
            run.Press(button);
            run.Press(button);
        }

        Assert.Empty(run.Errors);
        return (UserDataManager.Wallet.Coin, machine.Opened.Count);
    }

    private sealed class Refusing : IMachine
    {
        public ELanguage Language => ELanguage.English;

        public string Model => "";

        public string OperatingSystem => "";

        public int Memory => 8192;

        public int ProcessorFrequency => 0;

        public int GraphicsMemory => 0;

        public int DotsPerInch => 96;

        public string Clipboard { get; set; } = "";

        /// <summary>
        /// The exception must end inside the game: the test presses on after it and expects neither
        /// coins nor a follow.
        /// </summary>
        public void Open(Uri address) => throw new InvalidOperationException("There is no browser");
    }
}
