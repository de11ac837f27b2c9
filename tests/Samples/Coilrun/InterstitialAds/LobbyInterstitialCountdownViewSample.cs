/*
 * Fills the interstitial countdown view with a countdown that stands still.
 */
using Coilrun.InterstitialAds;

namespace Samples.Coilrun.InterstitialAds;

internal sealed class LobbyInterstitialCountdownViewSample()
    : Sample<LobbyInterstitialCountdownView>(LobbyInterstitalManager.VIEW_PATH)
{
    protected override void Fill(LobbyInterstitialCountdownView view) => view.Init(new Counting(), static () => true);

    /// <summary>
    /// Gives 5 and the Countdown state at each read, however long the view runs.
    /// </summary>
    private sealed class Counting : ICountdownInst
    {
        public int Countdown => 5;

        public CountdownInst.EState CurState => CountdownInst.EState.Countdown;
    }
}
