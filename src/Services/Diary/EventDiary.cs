using System.Globalization;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using Engine;
using Engine.Storage;

namespace Services.Diary;

/// <summary>
/// A file that tells what was played: a line for each event with its time, the service that heard it, its name, and values as
/// "key=value". What holds a blank, a quote or a line break stands in quotes, as in JSON.
/// </summary>
/// <param name="folder">Where it lies. When it grows too long it gets the ending ".old", and a new one begins.</param>
/// <param name="clock">Whose time stands before each line.</param>
/// <param name="slowWork">Does the writing.</param>
public sealed class EventDiary(DataFolder folder, Clock clock, SlowWork slowWork)
{
    public const string FileName = "events.log";

    private const int MostBytes = 1024 * 1024;

    private static readonly JsonSerializerOptions Quoting = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    // The last run may have ended in the middle of a line.
    private bool _isWhole;

    /// <summary>The game's clock in seconds, by which services measure.</summary>
    public double Now => clock.RealTime;

    public void Write<T>(string service, string name, IEnumerable<KeyValuePair<string, T>> values)
    {
        var line = new StringBuilder();
        line.Append(clock.LocalNow.ToString("yyyy-MM-ddTHH:mm:ss", CultureInfo.InvariantCulture));
        line.Append(' ').Append(service).Append(' ').Append(Quote(name));
        foreach (var (key, value) in values) line.Append(' ').Append(Quote(key)).Append('=').Append(Quote(TextOf(value)));
        line.Append('\n');
        byte[] bytes = Encoding.UTF8.GetBytes(line.ToString());
        slowWork.Do(() => Append(bytes));
    }

    public void Write(string service, string name, params ReadOnlySpan<(string Key, object? Value)> values) =>
        Write(service, name, values.ToArray().Where(static value => value.Value is not null).Select(
            static value => KeyValuePair.Create(value.Key, value.Value!)));

    private static string TextOf<T>(T value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";

    private static string Quote(string text) =>
        text.Length > 0 && text.All(static c => c > ' ' && c is not ('"' or '=' or '\\') && !char.IsWhiteSpace(c) && !char.IsControl(c))
            ? text
            : JsonSerializer.Serialize(text, Quoting);

    private void Append(byte[] line)
    {
        if (folder.IsClosed) return;
        try
        {
            Directory.CreateDirectory(folder.Path);
            string path = folder.PathOf(FileName);
#pragma warning disable RS0030 // Only ever longer by a line: the game can end at any moment without harm to those before it.
            if (File.Exists(path) && new FileInfo(path).Length + line.Length > MostBytes) File.Move(path, path + ".old", overwrite: true);
            File.AppendAllBytes(path, _isWhole || !EndsTorn(path) ? line : [(byte)'\n', .. line]);
#pragma warning restore RS0030
            _isWhole = true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // The game is worth more than its diary: players on a full disk play on.
            _isWhole = false;
        }
    }

    private static bool EndsTorn(string path)
    {
        if (!File.Exists(path)) return false;
        using Stream file = File.OpenRead(path);
        if (file.Length == 0) return false;
        file.Seek(-1, SeekOrigin.End);
        return file.ReadByte() != '\n';
    }
}
