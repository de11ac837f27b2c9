/*
 * Checks what is stored about the installation, the campaign that brought the player and the
 * country. The tests start several hosts one after another on the same data folder, which stands
 * for closing and opening the game, and move the shared clock between them. For the country a
 * small local server plays the address that is asked; Ask makes one start and gives it one answer.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Text;
using Engine;
using Ostrel.Analytics.DeviceInfo;

namespace Game.Tests.Ostrel.Core.AnalyticsCommon;

/// <summary>What is remembered of the computer and of the installation.</summary>
public sealed class DeviceRecordTests : IDisposable
{
    /// <summary>
    /// Half an hour before midnight UTC, but 8:30 in the morning in the clock's zone nine hours
    /// ahead.
    /// </summary>
    private static readonly DateTime Night = new(2025, 3, 1, 23, 30, 0, DateTimeKind.Utc);

    private readonly string _folder = Directory.CreateTempSubdirectory("device-").FullName;
    private readonly SteppedDeviceClock _clock =
        new(Night, TimeZoneInfo.CreateCustomTimeZone("far", TimeSpan.FromHours(9), null, null));

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void Days_count_by_their_dates_and_each_once()
    {
        using (Start()) DeviceInstallationInfo.RecordAccessDate();
        // 40 minutes later it is 0:10 UTC on the next date, while the local date has not changed.
        // One day since the installation is expected, so dates in UTC count, not full 24 hours.
        _clock.UtcStart += TimeSpan.FromMinutes(40);
        // The second start on the same date must not count it again.
        for (int start = 0; start < 2; start++)
        {
            using var _ = Start();
            DeviceInstallationInfo.RecordAccessDate();
            Assert.Equal(
                (Night, 1, 1),
                (DeviceInstallationInfo.InstallationDate, DeviceInstallationInfo.GetDaysSinceInstallation(),
                    DeviceInstallationInfo.GetActiveDaysCount()));
        }
    }

    [Fact]
    public void The_first_campaign_stays()
    {
        using (Start())
        {
            // "Unknown" does not take the place of the first campaign: the next call still sets
            // it, and the one after that no longer does.
            DeviceInstallationInfo.SetUserAcquisitionChannel("Unknown", "");
            DeviceInstallationInfo.SetUserAcquisitionChannel("Posters", "Spring (7)");
            DeviceInstallationInfo.SetUserAcquisitionChannel("Friends", "Summer (8)");
        }

        using var _ = Start();
        Assert.Equal(
            ("Posters", "Spring (7)"),
            (DeviceInstallationInfo.UserAcquisitionChannel, DeviceInstallationInfo.UserAcquisitionCampaign));
    }

    /// <summary>
    /// Both rows contain a space, so a space alone does not part them. Where they are parted, it is
    /// at the first space, and the rest stays together with its own space.
    /// </summary>
    [Theory]
    [InlineData("Organic Search_Campaign1 extra", "Organic", "Search_Campaign1 extra")]
    [InlineData("Organic Search", "Organic Search", "")]
    public void An_old_channel_is_parted_from_its_campaign(string saved, string channel, string campaign)
    {
        File.WriteAllText(
            Path.Combine(_folder, "device_installation_info.json"), $$"""{"userAcquisitionChannel": "{{saved}}"}""");
        using var _ = Start();
        Assert.Equal(
            (channel, campaign),
            (DeviceInstallationInfo.UserAcquisitionChannel, DeviceInstallationInfo.UserAcquisitionCampaign));
    }

    [Theory]
    [InlineData("3.0.0", true)]
    [InlineData("3.1.0", false)]
    [InlineData("3.0.1", false)]
    [InlineData("3.0", false)]
    public void Only_whole_versions_are_sold(string version, bool isSold) =>
        Assert.Equal(isSold, DeviceInfoManager.IsSold(version));

    [Fact]
    public void Without_an_address_nobody_is_asked_for_the_country()
    {
        using var host = Start();
        bool isDone = false;
        DeviceInfoManager.Initialize(() => isDone = true);
        // There is no settings file, so no address; the callback has come before the host made a
        // single step.
        Assert.Equal(
            (true, "Unknown", host.Device.UniqueId), (isDone, DeviceInfoManager.CountryCode, DeviceInfoManager.DeviceId));
    }

    /// <summary>Whoever is in a hotel's network gets its page to sign in.</summary>
    [Fact]
    public void Only_two_letters_are_a_country_and_the_next_start_asks_again()
    {
        // Port 0 lets the system choose a free one, which goes into the settings file below.
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        File.WriteAllText(
            Path.Combine(_folder, "settings.local.json"), $$"""{"IP_INFO_URL": "http://{{server.LocalEndpoint}}"}""");
        // None of the first three answers may be kept: "K1" has a digit, and the "KR" of the third
        // comes with an error status. If one were kept, the next start would not ask, and Ask
        // would wait for a connection without end.
        Assert.Equal("Unknown", Ask(server, "200 OK", "<html>Welcome to our hotel! Please tell us the number of your room.</html>"));
        Assert.Equal("Unknown", Ask(server, "200 OK", "K1"));
        Assert.Equal("Unknown", Ask(server, "500 Out of order", "KR"));
        Assert.Equal("KR", Ask(server, "200 OK", " KR\n"));

        using var _ = Start();
        bool isDone = false;
        DeviceInfoManager.Initialize(() => isDone = true);
        // Once the country is known it is there at once, and nobody has knocked at the server.
        Assert.Equal((true, "KR", false), (isDone, DeviceInfoManager.CountryCode, server.Pending()));
    }

    private string Ask(TcpListener server, string status, string text)
    {
        using var host = Start();
        bool isDone = false;
        DeviceInfoManager.Initialize(() => isDone = true);
        // Initialize must return without waiting for the network.
        Assert.False(isDone);
        using (var asked = server.AcceptTcpClient())
        {
            using var request = new StreamReader(asked.GetStream());
            // Reads the request up to the empty line that ends its headers, before the answer is
            // written.
            while (request.ReadLine() is { Length: > 0 })
            {
            }

            // The length counts characters, which equals the bytes only because the texts are
            // plain ASCII.
            asked.GetStream().Write(Encoding.ASCII.GetBytes($"HTTP/1.1 {status}\r\nContent-Length: {text.Length}\r\n\r\n{text}"));
        }

        // The answer comes in real time, and is told between two frames.
        long start = Stopwatch.GetTimestamp();
        while (!isDone && Stopwatch.GetElapsedTime(start).TotalSeconds < 30) host.Step(0.01);
        // After 30 real seconds without an answer this returns whatever stands there by then, so
        // the caller's comparison fails instead of the test hanging.
        return DeviceInfoManager.CountryCode;
    }

    private Host Start() => new(new HostOptions
    {
        FailuresStop = true,
        DataFolder = _folder,
        DeviceClock = _clock,
        ContentFolder = Path.Combine(_folder, "content"),
    });
}
