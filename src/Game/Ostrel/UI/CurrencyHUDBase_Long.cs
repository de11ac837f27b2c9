namespace Ostrel.UI;

/// <summary>A counter of amounts of any currency of the game.</summary>
public abstract class CurrencyHUDBase_Long : CurrencyCounter<long>;
