using System.Text.Json;

namespace Services.RemoteConfiguration;

/// <summary>Answers from a JSON file such as <c>{"AB_P_T": "30"}</c>, for trying values out. <c>null</c> keeps the game's own value.</summary>
/// <param name="path">The file; without one the game keeps its own values.</param>
/// <param name="complain">Told why a file can't be read, or a value of it can't be used.</param>
public sealed class RemoteConfigurationFile(string? path, Action<string> complain) : IRemoteConfiguration
{
    /// <summary>Says of a key and its value what is wrong with them, or nothing. What is wrong keeps the game's own value.</summary>
    public Func<string, string, string?> FindFault { get; init; } = static (_, _) => null;

    public void Fetch(Action<IReadOnlyDictionary<string, string>> done) => done(Read());

    private Dictionary<string, string> Read()
    {
        if (path is null) return [];
        try
        {
            using var json = JsonDocument.Parse(File.ReadAllText(path));
            return json.RootElement.EnumerateObject()
                .Where(value => value.Value.ValueKind != JsonValueKind.Null)
                .Select(value => (Key: value.Name, Text: TextOf(value.Value)))
                .Where(value => IsSound(value.Key, value.Text))
                .ToDictionary(value => value.Key, value => value.Text);
        }
        catch (Exception e)
            when (e is JsonException or IOException or UnauthorizedAccessException or InvalidOperationException
                or ArgumentException)
        {
            complain($"{path}: {e.Message}");
            return [];
        }
    }

    private bool IsSound(string key, string value)
    {
        if (FindFault(key, value) is not { } fault) return true;
        complain($"{path}: {fault}");
        return false;
    }

    // The game's switches are numbers.
    private static string TextOf(JsonElement value) => value.ValueKind switch
    {
        JsonValueKind.True => "1",
        JsonValueKind.False => "0",
        _ => value.ToString(),
    };
}
