using Coilrun.UserData;
using Players;

namespace Soak;

/// <summary>Writes down each second where the game stands. Two runs of one seed write the same, or show where they part.</summary>
internal sealed class Trace(string path) : IDisposable
{
    private const int Interval = 60; // frames

    private readonly StreamWriter _file = new(path);

    public void Write(GameRun run)
    {
        var host = run.Host;
        if (host.Clock.Frame % Interval != 0) return;
        var wallet = UserDataManager.Wallet;
        _file.WriteLine(
            $"{host.Clock.UtcNow:s} frame {host.Clock.Frame} {host.Chance.State} {wallet.Coin} {wallet.Gem} {string.Join(' ', Screens.FromTop(host.Front))}");
    }

    public void Dispose() => _file.Dispose();
}
