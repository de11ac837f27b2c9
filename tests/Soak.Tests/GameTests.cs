/*
 * Checks that a soak game notices a player who is stuck and an error in the log. Each test gets
 * its own instance, and with it a fresh folder and an opened game, which Dispose takes down again.
 */
using Engine;
using Ostrel.AutoPlay;
using Soak.Visits;

namespace Soak.Tests;

/// <summary>Whatever stops a player is noticed.</summary>
public sealed class GameTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("soak-").FullName;
    private readonly Display _display = new(isWatched: false);
    private readonly Findings _findings;
    private readonly Game _game;

    /// <summary>
    /// Seed and start time are fixed, so the runs stay comparable.
    /// </summary>
    public GameTests()
    {
        _findings = new Findings(1, _display);
        var sitting = new Course(new Chance(1)).Next(new DateTime(2026, 6, 1, 12, 0, 0, DateTimeKind.Utc), speed: 10);
        _game = new Game(sitting, _folder, _findings, _display, new ShownViews(), trace: null);
        _game.Open();
    }

    [Fact]
    public void A_popup_that_never_calls_back_is_found()
    {
        _game.ComeHome();
        // Added at home, so that PlayMatch meets it.
        new SceneObject("Popup").Add<SilentPopup>();
        Assert.Throws<StuckException>(_game.PlayMatch);
    }

    [Fact]
    public void An_error_line_is_found()
    {
        _game.ComeHome();
        // Shows that the one finding below comes from the logged line.
        Assert.Equal(0, _findings.Count);
        _game.Run.Host.Log.Error("Something went wrong");
        _game.PlayMatch();
        Assert.Equal(1, _findings.Count);
    }

    /// <summary>
    /// The game goes first, as it was given both the display and the folder.
    /// </summary>
    public void Dispose()
    {
        _game.Dispose();
        _display.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    /// <summary>
    /// Claims to be ready at every call, but never calls doneCallback.
    /// </summary>
    private sealed class SilentPopup : Component, IAutoPlayable
    {
        public int GetOrder() => int.MaxValue;

        public bool IsReady() => true;

        public void AutoPlay(Action doneCallback)
        {
        }
    }
}
