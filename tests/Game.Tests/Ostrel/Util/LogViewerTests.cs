/*
 * Checks that the log viewer shows lines written on any thread, newest last, and that its button
 * closes it.
 */
using Engine;
using Engine.UI;
using Ostrel.Util;

namespace Game.Tests.Ostrel.Util;

public sealed class LogViewerTests : IDisposable
{
    private readonly Host _host = TestHost.Start();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Shows_the_last_lines_of_all_threads()
    {
        LogViewer.Instance.Init();
        var thread = new Thread(() =>
        {
            for (int i = 0; i < 500; i++) _host.Log.Info($"{i}");
        });
        thread.Start();
        // Waiting for the thread puts the error after all 500 numbers.
        thread.Join();
        _host.Log.Error("<b> is missing");
        LogViewer.Instance.Show();
        // A second Show must not open a second view.
        LogViewer.Instance.Show();

        var view = Assert.Single(_host.FindAll<LogView>());
        var list = view.GetInChildren<ScrollView>()!;
        var lines = list.SceneObject.GetAllInChildren<Text>();
        // 501 lines were written, so the upper bound proves that old ones are dropped.
        Assert.InRange(lines.Count, 50, 499);
        // The tag in the error appears as plain text.
        Assert.Equal(["499", "<b> is missing"], lines.TakeLast(2).Select(static line => line.Value));
        Assert.NotEqual(lines[^2].Color, lines[^1].Color);
        Assert.Equal(0, list.Position, 0.001);

        view.GetInChildren<Button>()!.Click();
        Assert.Empty(_host.FindAll<LogView>());
    }
}
