namespace Services.Consent;

/// <summary>Asks as in the European Economic Area, where every grown-up is asked.</summary>
/// <param name="Devices">The service's names of those on which that is allowed.</param>
public sealed record ConsentTest(IReadOnlyList<string> Devices);
