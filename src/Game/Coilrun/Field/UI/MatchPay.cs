using System.Numerics;
using Coilrun.CurrencyHUD;
using Coilrun.Util;
using Ostrel.Core;

namespace Coilrun.Field;

/// <summary>Lets what a match brought fly to its counters.</summary>
public sealed class MatchPay(MatchOutcome outcome)
{
    private const float BeforeOwnCoins = 0.1f; // seconds, after those that the video added

    public void Fly(PayPlaces places)
    {
        ShowCounters();
        FlyCoins(places);
        FlyTheRest(places);
    }

    /// <summary>The same after a video. The coins that it added fly first, from its button.</summary>
    /// <param name="places">Where all else stands.</param>
    /// <param name="button">Where the button is.</param>
    /// <param name="multiplier">How often the coins are worth themselves now.</param>
    /// <param name="done">Called when all are on their way.</param>
    public void FlyMultiplied(PayPlaces places, Vector3 button, int multiplier, Action done)
    {
        ShowCounters();
        CoinHUD.SetSpreadPoint(button);
        outcome.PayMultiplied(multiplier);
        App.Coroutine(SimpleLerp.Co_Invoke(BeforeOwnCoins, () =>
        {
            FlyCoins(places);
            done();
        }));
        FlyTheRest(places);
    }

    private void FlyCoins(PayPlaces places)
    {
        CoinHUD.SetSpreadPoint(places.Coin);
        outcome.PayCoin();
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.HUD_Get_Coin_Absorb_Icon);
    }

    private void FlyTheRest(PayPlaces places)
    {
        GemHUD.SetSpreadPoint(places.Gem);
        outcome.PayGem();
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.HUD_Get_Gem_Absorb_Icon);
        ChristmasBaubleHUD.SetSpreadPoint(places.Bauble);
        outcome.PayBaubles();
    }

    private void ShowCounters() => CurrencyHUDManager.Instance.Apply(
        EHUDState.Show_Shortcut_Off_Setting_Off, nameof(MatchPay), hasBaubles: outcome.Baubles is not null);
}
