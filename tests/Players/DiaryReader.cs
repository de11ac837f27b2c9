using System.Text;

namespace Players;

/// <summary>Reads a diary that is still being written, and each line only once. It may go on in a copy of the data folder.</summary>
public sealed class DiaryReader
{
    private long _position;

    /// <summary>What was written since the last time, oldest first.</summary>
    /// <exception cref="FormatException">A line isn't built as all are.</exception>
    public List<DiaryLine> ReadNew(string folder)
    {
        string path = Path.Combine(folder, Diary.FileName);
        var lines = new List<DiaryLine>();
        if (!File.Exists(path)) return lines;
        // It grew too long meanwhile: what was read before stands in the old one now.
        if (new FileInfo(path).Length < _position)
        {
            ReadFrom(path + ".old");
            _position = 0;
        }

        ReadFrom(path);
        return lines;

        void ReadFrom(string file)
        {
            using var stream = File.OpenRead(file);
            stream.Position = _position;
            using var reader = new StreamReader(stream, Encoding.UTF8);
            while (reader.ReadLine() is { } line) lines.Add(Diary.ReadLine(line));
            _position = stream.Length;
        }
    }
}
