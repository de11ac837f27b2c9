using Engine.Content;

namespace Engine.Tests.Content;

/// <summary>A content folder for one test, and a host that reads it and keeps what it logs.</summary>
internal sealed class SampleContent : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("content-");
    private readonly Lazy<Host> _host;

    public SampleContent()
    {
        Write(Theme.FileName, """<Theme><Color name="ink" value="#22305A"/></Theme>""");
        _host = new Lazy<Host>(() =>
        {
            var host = new Host(new HostOptions { FailuresStop = true, ContentFolder = _folder.FullName });
            host.Log.Written += (_, text) => Lines.Add(text);
            return host;
        });
    }

    public Host Host => _host.Value;

    public ContentStore Store => Host.Content;

    public List<string> Lines { get; } = [];

    public SampleContent Write(string file, string text)
    {
        string path = Path.Combine(_folder.FullName, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
        return this;
    }

    /// <summary>The short name by which messages call a file.</summary>
    public string NameOf(string file) => $"{_folder.Name}/{file}";

    public void Dispose()
    {
        if (_host.IsValueCreated) _host.Value.Dispose();
        _folder.Delete(recursive: true);
    }
}
