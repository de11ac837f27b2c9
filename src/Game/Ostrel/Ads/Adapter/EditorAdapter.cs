namespace Ostrel.Ads.Adapter;

/// <summary>Knows no network: everything is always ready, and every request succeeds after a second.</summary>
public sealed class EditorAdapter() : AdapterWithoutNetwork(isReady: true);
