namespace Ostrel.Ads.Adapter;

/// <summary>Knows no network: nothing is ever ready, and every request succeeds after a second.</summary>
public sealed class DummyAdapter() : AdapterWithoutNetwork(isReady: false);
