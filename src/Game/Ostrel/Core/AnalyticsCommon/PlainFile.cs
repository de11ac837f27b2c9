using System.Text.Encodings.Web;
using System.Text.Json;
using Engine;
using Ostrel.Core;

namespace Ostrel.Analytics;

/// <summary>
/// A file that anybody can read, with a record that changes often. It is as safe as every save, but no frame waits for the disk.
/// A field that is missing has the value of a new record; one that can't be read makes the file a damaged one.
/// </summary>
/// <typeparam name="T">What has been saved must not change any more: another thread reads it.</typeparam>
internal sealed class PlainFile<T>
    where T : new()
{
    private static readonly JsonSerializerOptions Options = new()
    {
        WriteIndented = true,
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        RespectNullableAnnotations = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        Converters = { PlainValues.Number, PlainValues.Moment, PlainValues.Day, PlainValues.Duration },
    };

    private readonly string _name;
    private readonly string _content;
    private readonly Host _host = Host.Current;
    private readonly Action _write;
    private readonly Lock _lock = new();
    private T _newest = new();
    private bool _isWaiting;

    /// <param name="name">The name of the file.</param>
    /// <param name="content">What stands in it, for the log.</param>
    public PlainFile(string name, string content) => (_name, _content, _write) = (name, content, Write);

    /// <summary>What was saved last, or a new record.</summary>
    public T Load()
    {
        var loaded = new T();
        FileSaveUtil.Load(_name, false, false, text =>
        {
            try
            {
                loaded = JsonSerializer.Deserialize<T>(text, Options) ?? throw new JsonException("there is no value");
                return true;
            }
            catch (Exception e)
            {
                throw new JsonException($"Failed to load {_content}: {e.Message}", e);
            }
        });
        return loaded;
    }

    /// <summary>Of what comes while the disk is busy, only the newest is written.</summary>
    public void Save(T value)
    {
        lock (_lock)
        {
            _newest = value;
            if (_isWaiting) return;
            _isWaiting = true;
        }

        _host.SlowWork.Do(_write);
    }

    private void Write()
    {
        T value;
        lock (_lock) (value, _isWaiting) = (_newest, false);
        _host.Files.Write(_name, JsonSerializer.SerializeToUtf8Bytes(value, Options));
    }
}
