using Services.RemoteConfiguration;

namespace Players;

/// <summary>Answers these values and no others.</summary>
public sealed class KnownConfiguration(IReadOnlyDictionary<string, string> values) : IRemoteConfiguration
{
    public void Fetch(Action<IReadOnlyDictionary<string, string>> done) => done(values);
}
