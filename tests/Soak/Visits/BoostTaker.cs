using Coilrun.Field;
using Engine;
using Engine.UI;
using Players;

namespace Soak.Visits;

/// <summary>Asks for the boosts that a match offers for a video: whoever plays by himself passes them by.</summary>
internal sealed class BoostTaker(Chance chance)
{
    private const int Interval = 240; // frames

    /// <summary>To be called after every frame.</summary>
    public void Look(GameRun run)
    {
        if (run.Host.Clock.Frame % Interval != 0 || run.Match is not { IsPaused: false }) return;
        var offered = run.Host.Canvases.FindActive<BoostButton>();
        if (offered.Count > 0) offered[chance.Range(0, offered.Count)].GetInChildren<Button>()?.Click();
    }
}
