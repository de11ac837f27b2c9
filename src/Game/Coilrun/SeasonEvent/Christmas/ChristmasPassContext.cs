namespace Coilrun.SeasonEvent.Christmas;

/// <summary>What the pass shows and calls.</summary>
/// <param name="Cost">As the store writes it.</param>
/// <param name="Baubles">That come with it.</param>
/// <param name="CollectMult">What each bauble from a match is worth with it.</param>
/// <param name="ItemRate">How much longer items last.</param>
/// <param name="Hide">Closes the view.</param>
/// <param name="OnClickPurchase">Buys the pass, and calls back once the player has it.</param>
public sealed record ChristmasPassContext(
    string Cost, int Baubles, int CollectMult, float ItemRate, Action Hide, Action<Action> OnClickPurchase);
