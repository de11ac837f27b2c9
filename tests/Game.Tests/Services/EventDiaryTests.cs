/*
 * Writes events through an EventDiary on a real host and compares the lines that reach the disk.
 * Open makes a diary over the host's files, clock and slow work, and Read finishes that work
 * before it looks at a file. No test runs the host, so the expected times stay at noon.
 */
using Engine;
using Services.Diary;

namespace Game.Tests.Services;

public sealed class EventDiaryTests : IDisposable
{
    private readonly Host _host = new(new HostOptions
    {
        DeviceClock = new SteppedDeviceClock(new DateTime(2026, 6, 1, 12, 0, 0)),
        FailuresStop = true,
    });

    private string DiaryPath => _host.Files.PathOf(EventDiary.FileName);

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Each_event_is_one_line_and_each_value_one_word()
    {
        // Words with a space, a quote or nothing in them come out quoted, while a null value drops
        // its key too.
        Open().Write("custom-events", "Stage_Start", ("Mission ID", 3), ("name", "a \"b\"\nc"), ("empty", ""), ("none", null), ("pay", 0.5));
        Assert.Equal(
            ["""2026-06-01T12:00:00 custom-events Stage_Start "Mission ID"=3 name="a \"b\"\nc" empty="" pay=0.5"""], Read(DiaryPath));
    }

    [Fact]
    public void A_line_that_a_kill_tore_costs_no_other()
    {
        // The torn line has no line break, so the first event must not be appended to it.
        File.WriteAllText(DiaryPath, "2026-06-01T11:00:00 traces QV_Lo");
        var diary = Open();
        diary.Write("a", "first");
        diary.Write("a", "second");
        Assert.Equal(
            ["2026-06-01T11:00:00 traces QV_Lo", "2026-06-01T12:00:00 a first", "2026-06-01T12:00:00 a second"], Read(DiaryPath));
    }

    [Fact]
    public void A_full_diary_is_put_aside_and_the_one_before_it_goes()
    {
        var diary = Open();
        string page = new('x', 100_000);
        // Ten pages fill a file: n1 to n10 are put aside, n11 to n20 then replace them, and n21 to
        // n25 stand in the current one.
        for (int i = 1; i <= 25; i++) diary.Write("a", $"n{i}", ("page", page));
        string[] lines = [.. Read(DiaryPath + ".old"), .. Read(DiaryPath)];
        Assert.Equal(Enumerable.Range(11, 15).Select(static i => $"n{i}"), lines.Select(static line => line.Split(' ')[2]));
    }

    [Fact]
    public void Without_a_place_to_write_the_game_plays_on()
    {
        // A folder in the file's place makes it impossible to open.
        Directory.CreateDirectory(DiaryPath);
        Open().Write("a", "event");
        _host.SlowWork.Finish();
        Assert.Equal(0, _host.Log.ErrorCount);
    }

    private EventDiary Open() => new(_host.Files, _host.Clock, _host.SlowWork);

    private string[] Read(string path)
    {
        _host.SlowWork.Finish();
        return File.ReadAllLines(path);
    }
}
