using System.Text.Json;
using Engine;

namespace Ostrel.AutoPlay.TouchMacro;

/// <summary>Touches in the order in which they came. Their files lie where no player's data is: in the program's folder for results.</summary>
public sealed record TouchSequence
{
    private const string Folder = "out";

    private static readonly JsonSerializerOptions Format = new() { WriteIndented = true, PropertyNamingPolicy = JsonNamingPolicy.CamelCase };

    public List<TouchData> Touches { get; init; } = [];

    public static string PathOf(string filename) =>
        Path.GetFullPath(Path.Combine(Host.Current.Content.Folder, "..", Folder, filename));

    /// <summary>An empty one when there is no such file, or none that can be read.</summary>
    public static TouchSequence LoadFromFile(string filename)
    {
        string path = PathOf(filename);
        var log = Host.Current.Log;
        if (!File.Exists(path))
        {
            log.Error($"JSON 파일을 찾을 수 없음: {path}");
            return new TouchSequence();
        }

        try
        {
            var loaded = JsonSerializer.Deserialize<TouchSequence>(File.ReadAllText(path), Format);
            if (loaded?.Touches is null || loaded.Touches.Contains(null!)) throw new JsonException("A touch is missing");
            log.Info($"터치 데이터 로드 완료! ({loaded.Touches.Count})");
            return loaded;
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            log.Error($"{path}: {e.Message}");
            return new TouchSequence();
        }
    }

    /// <exception cref="IOException">There is no room, or something else is in the way.</exception>
    /// <exception cref="UnauthorizedAccessException">Nobody may write there.</exception>
    public void Save(string filename)
    {
        string path = PathOf(filename);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
#pragma warning disable RS0030 // A file of whoever tests, not of the player.
        File.WriteAllText(path, JsonSerializer.Serialize(this, Format));
#pragma warning restore RS0030
    }
}
