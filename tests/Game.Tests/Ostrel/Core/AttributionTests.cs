/*
 * Checks what the game keeps of an attribution answer, and how a text of numbers becomes the app
 * secret. Service holds on to the callback it gets at the start and Listener notes user
 * properties, so that the test itself decides when an answer comes and sees what is passed on.
 */
using Coilrun;
using Engine;
using Ostrel.Analytics.DeviceInfo;
using Ostrel.Core;
using Services;
using Services.Analytics;
using Services.Attribution;

namespace Game.Tests.Ostrel.Core;

/// <summary>What becomes of the answer to where a player came from.</summary>
public sealed class AttributionTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("attribution-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>
    /// The campaign's id is the number in the closing parentheses: "Spring (new) (4711)" gives
    /// 4711. Parentheses the wrong way round give none. The channel is Unattributed if either the
    /// network or the campaign is empty.
    /// </summary>
    [Theory]
    [InlineData("Posters", "Spring (new) (4711)", "Posters", "4711")]
    [InlineData("", "Spring )4711(", "Unattributed", null)]
    [InlineData("Posters", "", "Unattributed", null)]
    public void It_is_kept_and_told_however_late_it_comes(string network, string campaign, string channel, string? campaignId)
    {
        using var shipped = TestHost.Start();
        // Linked rather than used in place, so that the settings file beside it is the test's own.
        string content = Path.Combine(_folder, "content");
        Directory.CreateSymbolicLink(content, shipped.Content.Folder);
        File.WriteAllText(Path.Combine(_folder, "settings.local.json"), """{"ADJUST_KEY": "key"}""");
        using var host = new Host(new HostOptions { ContentFolder = content, FailuresStop = true });
        var (service, known) = (new Service(), new Listener());
        Boot.Start(new OutsideServices { Attribution = service, Analytics = known });
        // The start gets fifteen seconds without an answer, which makes the one below a late one.
        host.Run(15);

        service.Answer!(new AttributionAnswer(network, campaign, "device"));
        // Only the first answer counts: neither the channel nor the empty device id of this one
        // may replace what is known.
        service.Answer(new AttributionAnswer("Friends", "Summer (8)", ""));
        Assert.Equal("device", DeviceInfoManager.AttributionId);
        Assert.Equal(
            (channel, campaignId), (DeviceInstallationInfo.UserAcquisitionChannel, known.Properties.GetValueOrDefault("campaign_id")));
    }

    /// <summary>
    /// Parentheses and spaces don't matter, but four numbers, or a fifth that isn't one, give no
    /// secret at all.
    /// </summary>
    [Theory]
    [InlineData("(7, 11, 12, 13, 14)", 7L)]
    [InlineData("7,11,12,13,14", 7L)]
    [InlineData("7, 11, 12, 13", null)]
    [InlineData("7, 11, 12, 13, x", null)]
    [InlineData("", null)]
    public void Only_five_numbers_are_a_secret(string text, long? id)
    {
        var secret = AdjustVersionHelper.ReadSecret(text);
        Assert.Equal(id, secret?.Id);
        // The first number is the id, the other four follow in their order.
        if (secret is not null) Assert.Equal([11, 12, 13, 14], secret.Info);
    }

    private sealed class Service : IAttribution
    {
        /// <summary>
        /// Null until the game has called Start.
        /// </summary>
        public Action<AttributionAnswer>? Answer { get; private set; }

        public void Start(string token, AppSecret? secret, Action<AttributionAnswer> onAnswer) => Answer = onAnswer;

        public void Track(AttributionEvent sent)
        {
        }

        public void TrackAdRevenue(string source, double revenue, string network, string unit, string placement)
        {
        }
    }

    private sealed class Listener : IAnalytics
    {
        public Dictionary<string, string> Properties { get; } = [];

        public bool IsReady => true;

        public void Send(string name, IReadOnlyList<KeyValuePair<string, object>> parameters)
        {
        }

        public void SetUserProperty(string name, string value) => Properties[name] = value;
    }
}
