namespace Ostrel.UI;

/// <summary>A counter of small numbers.</summary>
public abstract class CurrencyHUDBase : CurrencyCounter<int>;
