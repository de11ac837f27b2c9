using Engine;
using Ostrel.Core;
using Ostrel.Statics;

namespace Game.Tests.Ostrel.Statics;

public sealed class RemoteValueTests : IDisposable
{
    private static readonly DateTime Start = new(2026, 12, 1, 10, 0, 0);

    private readonly Host _host = TestHost.Start();
    private DateTime _now;

    public void Dispose() => _host.Dispose();

    [Theory]
    [InlineData("1 ", 0, true, true)]
    [InlineData("01", 60, true, true)]
    [InlineData("1", 61, false, true)]
    [InlineData("1", 91, false, false)]
    [InlineData("1", -1, false, false)]
    [InlineData("true", 30, false, false)]
    public void A_window_is_open_from_its_first_to_its_last_minute(string enabled, int minute, bool isLive, bool isInGrace)
    {
        DataBase.Parse<RemoteConfig>($$"""
            [{"key":""}, {"key":"on","value":"{{enabled}}"}, {"key":"from","value":"2026/12/01/10/00"},
            {"key":"to","value":"2026/12/01/11/00"}, {"key":"extra","value":"30"}]
            """);
        _now = Start.AddMinutes(minute);
        var timer = ActiveTimer.CreateFromRemoteConfig("on", "from", "to", "extra", () => _now);
        Assert.Equal((isLive, isInGrace), (timer.IsLivePeriod, timer.IsGracePeriod));
        timer.SetEnd();
        Assert.False(timer.IsGracePeriod);
    }

    [Fact]
    public void A_text_comes_in_the_players_language()
    {
        DataBase.Parse<Locale>("""[{"key":""}, {"key":"HI","en":"Hello {0},\\nwelcome","ko":"안녕 {0}","fr":""}]""");
        Assert.Equal("Hello Pip,\nwelcome", "HI".Locale("Pip"));
        App.Language = ELanguage.Korean;
        Assert.Equal("안녕 Pip", "HI".Locale("Pip"));
        App.Language = ELanguage.French;
        Assert.Equal("", "HI".Locale());
        App.Language = ELanguage.Unknown;
        Assert.Equal(("HI", "BYE\\n", ""), ("HI".Locale(), "BYE\\n".Locale(), "".Locale()));
    }
}
