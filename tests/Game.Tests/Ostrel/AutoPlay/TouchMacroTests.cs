/*
 * Records touches with one key, repeats them with another and checks the clicks that a button gets
 * from them. The constructor builds a scene with that one button in the middle of the screen and
 * notes the time of each click. Recordings are a JSON file in the folder "out" beside the content
 * folder, which the second test writes by hand to try damaged ones.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.Core;

namespace Game.Tests.Ostrel.AutoPlay;

public sealed class TouchMacroTests : IDisposable
{
    private const double Frame = 1 / 60.0;

    private static readonly Vector2 Middle = new(540, 960);

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("touches-");
    private readonly Host _host;
    private readonly List<double> _clicks = [];

    public TouchMacroTests()
    {
        _host = new Host(new HostOptions { FailuresStop = true, ContentFolder = Path.Combine(_folder.FullName, "content") });
        new SceneObject(nameof(App)).Add<App>();
        AutoPlayManager.Instance.Init(EDefaultType.None, null);
        var button = new SceneObject("button", new SceneObject("canvas", place: new RectTransform()).Transform, place: new RectTransform()).Add<Button>();
        (button.Place.Width, button.Place.Height) = (100, 100);
        button.Clicked += _ => _clicks.Add(_host.Clock.Time);
        _host.Run(0.1);
    }

    private string File => Path.Combine(_folder.FullName, "out", "CapturedTouches.json");

    public void Dispose()
    {
        _host.Dispose();
        _folder.Delete(recursive: true);
    }

    [Fact]
    public void What_was_recorded_is_repeated_with_its_pauses()
    {
        // The folder does not exist yet, so recording has to create it.
        Assert.False(Directory.Exists(Path.GetDirectoryName(File)));
        Press(EKey.Shift1);
        // Each touch takes two more frames, so the first and the third click lie about 0.2 + 2.8 +
        // 4/60 = 3.07 seconds apart.
        foreach (double pause in new[] { 0.2, 2.8, 0 })
        {
            Touch(Middle);
            _host.Run(pause);
        }

        // Misses the button: it is part of the recording but must not add a fourth click.
        Touch(new Vector2(10, 10));
        Press(EKey.Shift1);
        // Copied, because the same list collects the clicks of the repetition next.
        double[] recorded = [.. _clicks];
        _clicks.Clear();

        double start = _host.Clock.Time;
        Press(EKey.Shift2);
        _host.Run(5);
        Assert.Equal(3, _clicks.Count);
        // The repetition begins about half a second after the key. The pauses are compared as a
        // span, as both runs start at different times.
        Assert.Equal(0.5, _clicks[0] - start, tolerance: 0.1);
        Assert.Equal(recorded[2] - recorded[0], _clicks[2] - _clicks[0], tolerance: 0.1);
    }

    /// <summary>
    /// In the first row a touch that could click the button follows the odd one, yet no click is
    /// expected: the repetition ends at the first entry that makes no sense. With null there is no
    /// file at all.
    /// </summary>
    [Theory]
    [InlineData("""{"touches":[{"touchType":7,"time":1,"position":{"x":540,"y":960}},{"touchType":1,"time":1,"position":{"x":540,"y":960}}]}""")]
    [InlineData("""{"touches":[null]}""")]
    [InlineData("nothing")]
    [InlineData(null)]
    public void A_recording_that_makes_no_sense_ends_only_its_own_repetition(string? content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(File)!);
        if (content is not null) System.IO.File.WriteAllText(File, content);
        Press(EKey.Shift2);
        _host.Run(2);
        Assert.Empty(_clicks);

        // The same key must work again afterwards. The touch is marked 12.5 but clicks within 2
        // seconds, so the time before the first touch is not waited for.
        System.IO.File.WriteAllText(File, """{"touches":[{"touchType":1,"time":12.5,"position":{"x":540.25,"y":960.5}}]}""");
        Press(EKey.Shift2);
        _host.Run(2);
        Assert.Single(_clicks);
    }

    private void Press(EKey key)
    {
        _host.Pointer.Press(key);
        _host.Step(Frame);
        _host.Step(Frame);
    }

    private void Touch(Vector2 place)
    {
        _host.Pointer.Press(place);
        _host.Step(Frame);
        _host.Pointer.Release(place);
        _host.Step(Frame);
    }
}
