using System.Text.Json;

namespace Services.RemoteConfiguration;

/// <summary>Answers from a JSON file such as <c>{"AB_P_T": "30"}</c>, for trying values out.</summary>
/// <param name="path">None answers nothing.</param>
/// <param name="complain">Told why a file can't be read.</param>
public sealed class RemoteConfigurationFile(string? path, Action<string> complain) : IRemoteConfiguration
{
    public void Fetch(Action<IReadOnlyDictionary<string, string>> done) => done(Read());

    private Dictionary<string, string> Read()
    {
        if (path is null) return [];
        try
        {
            using var json = JsonDocument.Parse(File.ReadAllText(path));
            return json.RootElement.EnumerateObject().ToDictionary(value => value.Name, value => value.Value.ToString());
        }
        catch (Exception e)
            when (e is JsonException or IOException or UnauthorizedAccessException or InvalidOperationException
                or ArgumentException)
        {
            complain($"{path}: {e.Message}");
            return [];
        }
    }
}
