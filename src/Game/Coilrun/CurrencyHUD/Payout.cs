using System.Numerics;
using Coilrun.UserData;
using Coilrun.Util;
using Engine.Drawing;
using Ostrel.LaunchOps.Analytics;

namespace Coilrun.CurrencyHUD;

/// <summary>What the player earns in plain sight: it flies from the place that earned it to its counter.</summary>
public static class Payout
{
    /// <summary>The middle of the screen, for what no place on it has earned.</summary>
    public static readonly Vector3 Centre = new(Screen.Width / 2, Screen.Height / 2, 0);

    /// <summary>Coins or gems are still on their way to their counter.</summary>
    public static bool IsInFlight =>
        CoinHUD.GetFocusedHUD<CoinHUD>() is { IsCounting: true } || GemHUD.GetFocusedHUD<GemHUD>() is { IsCounting: true };

    /// <param name="amount">How many.</param>
    /// <param name="source">What they are for.</param>
    /// <param name="from">The place on the canvas.</param>
    public static void GiveCoins(long amount, SourceInfo source, Vector3 from)
    {
        // First the place: the counter lets them fly as soon as it hears of them.
        CoinHUD.SetSpreadPoint(from);
        UserDataManager.Wallet.UpdateCoin(amount, source);
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.HUD_Get_Coin_Absorb_Icon);
    }

    /// <summary>As <see cref="GiveCoins"/>, with gems.</summary>
    public static void GiveGems(long amount, SourceInfo source, Vector3 from)
    {
        GemHUD.SetSpreadPoint(from);
        UserDataManager.Wallet.UpdateGem(amount, source);
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.HUD_Get_Gem_Absorb_Icon);
    }
}
