/*
 * Sends the game's ad requests to a local ad network that fails on demand, and checks what the
 * caller, the screen and the busy flag get out of it. Open starts the game with that network and
 * gets past the opening; Watch then lets play time pass and, if asked, presses a button on the
 * card in front. Callbacks, logged errors and words handed back by AdFaults.Parse share the list
 * _answers, so a test that compares the whole list also fails on an error nobody expected. xUnit
 * makes a new instance for each case, so host and list start fresh.
 */
using Coilrun;
using Coilrun.NativeAds;
using Engine;
using Engine.Drawing;
using Engine.UI;
using Ostrel.Ads;
using Ostrel.Ads.Native;
using Ostrel.Core;
using Ostrel.Core.Audio;
using Ostrel.LaunchOps.Ads;
using Ostrel.Util;
using Services;
using Services.Ads;

namespace Game.Tests.Ostrel.Ads;

/// <summary>What whoever asks for an ad may rely on, whatever the network does.</summary>
public sealed class AdRequestTests : IDisposable
{
    private readonly Host _host = TestHost.Start();
    private readonly List<string> _answers = [];

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// Rows without a button expect the answer False to come by itself within the 12 seconds
    /// watched.
    /// </summary>
    [Theory]
    [InlineData("", "Finish", true)]
    [InlineData("", "Close", false)]
    [InlineData("rewarded=not-ready", null, false)]
    [InlineData("rewarded=fails", null, false)]
    [InlineData("rewarded=closed", null, false)]
    [InlineData("rewarded=never", null, false)]
    [InlineData("load=60", null, false)]
    public void A_rewarded_request_is_answered_once_and_the_next_one_works_even_inside_the_answer(
        string faults, string? pressed, bool isEarned)
    {
        Open(faults);
        // The next request is made inside the first one's answer, so the first must have let go of
        // the busy state before it calls back. Otherwise the second would be refused at once, as
        // the third is.
        AdsHelper.RewardedVideo.Show(ERewardedPlacement.InGame_Revive, first =>
        {
            _answers.Add($"first {first}");
            AdsHelper.RewardedVideo.Show(ERewardedPlacement.StepUp, second => _answers.Add($"second {second}"));
        });
        // Refused on the spot: the host makes no step between this call and the check below.
        AdsHelper.RewardedVideo.Show(ERewardedPlacement.Luckyspin, third => _answers.Add($"third {third}"));
        Assert.Equal(["third False"], _answers);
        Watch(pressed, seconds: 12);
        // Only this entry is compared, because a second request that fails quickly may already
        // have added its own.
        Assert.Equal($"first {isEarned}", _answers[1]);
        Watch(pressed, seconds: 12);
        Assert.Equal(["third False", $"first {isEarned}", $"second {isEarned}"], _answers);
        Assert.False(AdManager.IsBusy);
    }

    [Theory]
    [InlineData("", 1)]
    [InlineData("interstitial=not-ready", 0)]
    [InlineData("interstitial=fails", 0)]
    [InlineData("interstitial=never", 0)]
    public void An_interstitial_always_lets_the_game_go_on_and_counts_only_when_it_was_seen(string faults, int seen)
    {
        Open(faults);
        User.Stage = 9;
        AdsHelper.Interstitial.AddListner(() => _answers.Add("seen"));
        AdsHelper.Interstitial.Show(EInterstitialPlacement.TimeAttack_End, () => _answers.Add("done"));
        Watch(null, seconds: 20);
        // The listener has to be told before the game goes on; with seen at 0 the list holds just
        // "done".
        Assert.Equal([.. Enumerable.Repeat("seen", seen), "done"], _answers);
        // A rewarded card straight after it shows that the interstitial left nothing blocked. The
        // faults name only the interstitial, so this one can be earned in each row.
        AdsHelper.RewardedVideo.Show(ERewardedPlacement.StepUp, isEarned => _answers.Add($"next {isEarned}"));
        Watch("Finish", seconds: 20);
        Assert.Equal("next True", _answers[^1]);
    }

    [Fact]
    public void An_interstitial_that_is_taken_back_stands_in_nobodys_way()
    {
        Open("load=60");
        User.Stage = 9;
        AdsHelper.Interstitial.Show(EInterstitialPlacement.TimeAttack_End, () => _answers.Add("done"));
        // The request counts as busy while it is still loading, with no card in front yet. Taking
        // it back frees the manager at once, without a step between.
        Assert.True(AdManager.IsBusy);
        AdManager.HideInterstitial();
        Assert.False(AdManager.IsBusy);
        Watch(null, seconds: 40);
        // One entry after 40 more seconds: the caller is neither forgotten nor told twice.
        Assert.Equal(["done"], _answers);
    }

    [Theory]
    [InlineData("", true)]
    [InlineData("native=not-ready", true)]
    [InlineData("native=fails", true)]
    [InlineData("native=closed", true)]
    [InlineData("native=never", false)]
    public void A_board_shows_a_poster_of_the_game_when_the_network_has_none(string faults, bool hasPoster)
    {
        Open(faults);
        NativeBackfill.Instance.Init(first: 7);
        var board = ObjectUtil.LoadAndInstantiate<IngameNativeAdsObject>("IngameNativeAds/IngameNativeAdsObject_North", null)!;
        Watch(null, seconds: 4);
        // A refusal or a failure leads to a picture within 4 seconds. A request that is never
        // answered gives no such signal, so the board is still empty then.
        Assert.Equal(hasPoster, board.SceneObject.GetInChildren<WorldPicture>()!.Picture is not null);
        Assert.Empty(_answers);
    }

    [Fact]
    public void The_posters_behind_the_walls_change_by_themselves()
    {
        NativeBackfill.Instance.Init(first: 0);
        var board = ObjectUtil.LoadAndInstantiate<AutoLoopBackfill>("IngameNativeAds/Posters", null)!.Board;
        // The picture is looked at after 1, 4 and 7 seconds. It must still be the same at 4 and
        // another one at 7, so the change falls in the last three seconds.
        _host.Run(1);
        var first = board.Picture;
        Assert.NotNull(first);
        _host.Run(3);
        Assert.Same(first, board.Picture);
        _host.Run(3);
        Assert.NotSame(first, board.Picture);
    }

    [Theory]
    [InlineData("", 1)]
    [InlineData("banner=not-ready", 0)]
    [InlineData("banner=fails", 0)]
    [InlineData("banner=closed", 0)]
    [InlineData("banner=never", 0)]
    public void A_banner_shows_until_it_is_hidden_and_bothers_nobody_when_it_can_not(string faults, int shown)
    {
        Open(faults);
        AdsHelper.Banner.Load(EBannerPosition.Bottom);
        // One Load serves both turns: a banner that was hidden must come back through Show alone.
        for (int turn = 0; turn < 2; turn++)
        {
            AdsHelper.Banner.Show();
            Watch(null, seconds: 4);
            Assert.Equal(shown, _host.FindAll<AdBanner>().Count);
            AdsHelper.Banner.Hide();
            Watch(null, seconds: 1);
            Assert.Empty(_host.FindAll<AdBanner>());
        }

        // No error was logged, even when the network had no banner to give.
        Assert.Empty(_answers);
    }

    /// <summary>
    /// A width of 360 covers 540 pixels here, a factor of 1.5, so at the right the banner runs from
    /// 1080 - 540 = 540 to 1080. A width of 5000 is held to the screen's 1080, and null takes all
    /// of it.
    /// </summary>
    [Theory]
    [InlineData(AdManager.BannerPosiiton.TOP, null, 0, 1080, true)]
    [InlineData(AdManager.BannerPosiiton.BOTTOM, null, 0, 1080, false)]
    [InlineData(AdManager.BannerPosiiton.TOP_RIGHT, 360f, 540, 1080, true)]
    [InlineData(AdManager.BannerPosiiton.BOTTOM_LEFT, 360f, 0, 540, false)]
    [InlineData(AdManager.BannerPosiiton.BOTTOM, 5000f, 0, 1080, false)]
    public void A_banner_lies_where_it_was_asked_for_also_when_it_comes_again(
        AdManager.BannerPosiiton position, float? width, float left, float right, bool isAtTop)
    {
        Open("");
        AdManager.LoadBanner(position, width);
        for (int turn = 0; turn < 2; turn++)
        {
            AdManager.ShowBanner();
            Watch(null, seconds: 4);
            var place = Assert.Single(_host.FindAll<AdBanner>()).Screen.Place;
            // Both corners are turned from the banner's own coordinates into those of the screen,
            // where y grows upwards: a top banner ends at Screen.Height, a bottom one begins at 0.
            var (low, high) = (place.ToScreen(place.Rect.Min), place.ToScreen(place.Rect.Min + place.Rect.Size));
            Assert.Equal((left, right), (low.X, high.X));
            Assert.Equal(isAtTop ? Screen.Height : 0, isAtTop ? high.Y : low.Y);
            // The next turn shows the banner again without a step between, and Assert.Single then
            // fails if the old one is still about.
            AdManager.HideBanner();
        }
    }

    [Fact]
    public void Whoever_has_read_the_banners_signs_for_beginners_often_enough_reads_all_the_others()
    {
        Open("");
        AdManager.LoadBanner(AdManager.BannerPosiiton.BOTTOM, null);
        AdManager.ShowBanner();
        Watch(null, seconds: 4);
        var banner = Assert.Single(_host.FindAll<AdBanner>());
        Assert.Contains(banner.Sign.Locale, banner.Tips);
        // One step as long as a sign stands moves on by one sign, so after FirstSigns steps the
        // signs for beginners are through.
        for (int i = 0; i < banner.FirstSigns; i++) _host.Step(banner.Seconds);
        var read = new List<string?>();
        foreach (string _ in banner.LaterTips)
        {
            _host.Step(banner.Seconds);
            read.Add(banner.Sign.Locale);
        }

        // Both sides are sorted, so the order is free, but one round must bring each later sign
        // exactly once.
        Assert.Equal(banner.LaterTips.Order(), read.Order());
    }

    [Fact]
    public void Who_has_turned_sounds_off_hears_none_of_a_card_either()
    {
        _host.Sounds.HasListener = true;
        Open("");
        AudioManager.IsMuteSFX = true;
        AdsHelper.RewardedVideo.Show(ERewardedPlacement.StepUp, static _ => { });
        var heard = new float[2048];
        // 200 rounds of 0.1 make 20 seconds, and nobody presses a button, so the card stays in
        // front to the end.
        for (int i = 0; i < 200; i++)
        {
            _host.Run(0.1);
            // The game's own last sounds fade out in the first one.
            if (_host.Front == _host) continue;
            _host.Sounds.Mix(heard);
            // Rounds up to 20, about two seconds of play, are mixed but not checked.
            if (i > 20) Assert.All(heard, static value => Assert.Equal(0, value));
        }

        // Without a card in front the loop would have skipped each check and passed for nothing.
        Assert.NotSame(_host, _host.Front);
    }

    /// <summary>
    /// After 5 seconds there is no answer at all, not even False; after 14 the reward counts
    /// although nobody pressed a button.
    /// </summary>
    [Theory]
    [InlineData(5, new string[0])]
    [InlineData(14, new[] { "True" })]
    public void Who_closes_the_window_during_a_card_is_paid_only_for_a_whole_one(double seconds, string[] answers)
    {
        Open("");
        AdsHelper.RewardedVideo.Show(ERewardedPlacement.StepUp, isEarned => _answers.Add($"{isEarned}"));
        _host.Run(seconds);
        Assert.NotSame(_host, _host.Front);
        _host.Quit();
        // Gives an answer that comes late the time to show up in the list.
        _host.Run(1);
        Assert.Equal(answers, _answers);
    }

    [Fact]
    public void Who_closes_the_window_as_soon_as_a_card_has_gone_is_paid()
    {
        Open("");
        AdsHelper.RewardedVideo.Show(ERewardedPlacement.StepUp, isEarned => _answers.Add($"{isEarned}"));
        _host.Run(14);
        var card = _host.Front;
        // The small steps that follow stop just after the card has left the front, so that Quit
        // falls as close to that moment as possible.
        card.FindAll<Button>().Single(static button => button.Name == "Finish").Click();
        while (_host.Front == card) _host.Step(0.01);
        // No step follows, so the payment must have been told by the time Quit returns.
        _host.Quit();
        Assert.Equal(["True"], _answers);
    }

    // Loads are done by then.
    private void Open(string faults)
    {
        // Listens before the game starts, so that errors of the start itself land in the list too.
        _host.Log.Written += (kind, text) =>
        {
            if (kind == ELogKind.Error) _answers.Add(text);
        };
        Boot.Start(new OutsideServices { Ads = new LocalAdNetwork(AdFaults.Parse(faults, word => _answers.Add(word))) });
        _host.AwaitOpening();
        _host.Run(2);
    }

    /// <summary>Lets so many seconds of play pass; a button of a card is pressed as soon as it shows.</summary>
    private void Watch(string? pressed, double seconds)
    {
        for (double end = _host.Clock.Time + seconds; _host.Clock.Time < end;)
        {
            var front = _host.Front;
            // Another host in front means that a card is open; the game's own buttons are left
            // alone.
            if (front != _host && pressed is not null
                && front.FindAll<Button>().Find(button => button.Name == pressed && button.IsActiveAndEnabled) is { } found)
            {
                // Pressed by pointer at the button's centre on the screen, not by a direct call,
                // so something lying over the button would make the test fail.
                var place = found.Place.ToScreen(found.Place.Rect.Center);
                front.Pointer.Press(place);
                // Press and release need time between them. Such a round takes 0.2 seconds instead
                // of 0.1, so Watch may run slightly past its end.
                _host.Run(0.1);
                front.Pointer.Release(place);
            }

            _host.Run(0.1);
        }
    }
}
