using System.Text.Json;

namespace Services.RemoteConfiguration;

/// <summary>Answers from a JSON file such as <c>{"AB_P_T": "30"}</c>, for trying values out. <c>null</c> keeps the game's own value.</summary>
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
            return json.RootElement.EnumerateObject()
                .Where(value => value.Value.ValueKind != JsonValueKind.Null)
                .ToDictionary(value => value.Name, value => TextOf(value.Value));
        }
        catch (Exception e)
            when (e is JsonException or IOException or UnauthorizedAccessException or InvalidOperationException
                or ArgumentException)
        {
            complain($"{path}: {e.Message}");
            return [];
        }
    }

    // The game's switches are numbers.
    private static string TextOf(JsonElement value) => value.ValueKind switch
    {
        JsonValueKind.True => "1",
        JsonValueKind.False => "0",
        _ => value.ToString(),
    };
}
