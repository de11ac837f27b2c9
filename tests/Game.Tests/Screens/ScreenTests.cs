/*
 * Opens each sample and each page of the kit, goes through the languages and gathers what
 * ScreenCheck finds and what is logged as an error. Check handles one screen and returns its
 * faults as lines, so a failed run names the faults of all screens together. A second test looks
 * for views that have no sample and would go unseen. The tables and fonts must be loaded before a
 * screen opens, which the constructor does for each test.
 */
using Coilrun.Util;
using Engine;
using Ostrel.Core;
using Ostrel.Localize;
using Ostrel.UIv2;
using Samples;

namespace Game.Tests.Screens;

/// <summary>Opens every screen with its sample data and looks at it in every language.</summary>
public sealed class ScreenTests : IDisposable
{
    private const string KitPages = "UI/Samples";
    private const double TimeToSettle = 1; // seconds

    /// <summary>
    /// The first is the one in which each screen is opened. Their number also decides when a fault
    /// is said to be in every language.
    /// </summary>
    private static readonly ELanguage[] Languages =
    [
        ELanguage.English, ELanguage.Korean, ELanguage.Japanese, ELanguage.Portuguese, ELanguage.German, ELanguage.French,
        ELanguage.ChineseTraditional, ELanguage.ChineseSimplified, ELanguage.Russian,
    ];

    private readonly Host _host = TestHost.Start();
    private readonly List<string> _errors;

    public ScreenTests()
    {
        _errors = _host.Lines(ELogKind.Error);
        _host.WithTables();
        FontManager.Instance.Init();
        SensoryFeedbackManager.Instance.Init();
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Every_screen_can_be_read_and_pressed_in_every_language()
    {
        var faults = new List<string>();
        foreach (var sample in Sample.All()) faults.AddRange(Check(sample.Path, sample.Open, sample.TimeToSettle));
        // These pages have no sample to open them, so a plain copy of the template is put into the
        // scene.
        foreach (string path in _host.Content.PathsOf(typeof(SceneObject), KitPages))
            faults.AddRange(Check(path, () => _host.Content.Get<SceneObject>(path)!.Copy(), TimeToSettle));
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    [Fact]
    public void Every_view_has_its_sample()
    {
        var patterns = _host.Content.PathsOf(typeof(SceneObject)).ToDictionary(path => path, path => _host.Content.Get<SceneObject>(path));
        // A card that another view holds is seen there.
        var held = patterns.Values.OfType<SceneObject>()
            .SelectMany(pattern => pattern.GetAllInChildren<UIBase>().Where(view => view.SceneObject != pattern))
            .Select(view => view.GetType()).ToHashSet();
        // Only templates with a view at their root are asked for. A view counts as held by its
        // type, so one place inside another template is enough.
        var missing = patterns
            .Where(one => one.Value?.Get<UIBase>() is { } view && !held.Contains(view.GetType()) && Sample.Find(one.Key) is null)
            .Select(one => $"{one.Key} has no sample: add a class {Path.GetFileName(one.Key)}Sample : Sample<{one.Value!.Get<UIBase>()!.GetType().Name}> "
                + "to tests/Samples that fills it, as RankingViewSample does")
            .ToList();
        Assert.True(missing.Count == 0, string.Join("\n", missing));
    }

    private List<string> Check(string path, Action open, double timeToSettle)
    {
        // The list is shared by all screens, so what the last one logged must go first.
        _errors.Clear();
        var faults = new List<string>();
        var seen = new List<(string Fault, ELanguage Language)>();
        // The screen before left the last language on; each one has to open under the same
        // conditions.
        FontManager.Instance.ChangeLanguage(Languages[0]);
        // An exception becomes a fault of this screen. What was seen before it is still reported,
        // and the other screens still get their turn.
        try
        {
            open();
            _host.Run(timeToSettle);
            foreach (var language in Languages)
            {
                FontManager.Instance.ChangeLanguage(language);
                // The language didn't take hold. This is noted, and the look goes on with the
                // language that is set.
                if (App.Language != language) faults.Add($"{path}: this computer has no letters for {language}");
                // Once to ask for new places, once to stand there.
                _host.Run(2 / 60.0);
                seen.AddRange(ScreenCheck.Look(_host).Select(fault => (fault, language)));
            }
        }
        catch (Exception e)
        {
            faults.Add($"{path} can't be opened: {e}");
        }

        // The same fault in several languages makes one line that names them. A fault of a text
        // quotes its words, so translations that differ stay on lines of their own.
        faults.AddRange(seen.GroupBy(one => one.Fault).Select(same =>
            $"{path}: {same.Key} ({(same.Count() == Languages.Length ? "in every language" : string.Join(", ", same.Select(one => one.Language)))})"));
        faults.AddRange(_errors.Distinct().Select(error => $"{path} logs {error}"));
        // Clears the scene for the next screen, also after a failed opening. The copy keeps the
        // loop apart from the list of roots, which destroying may change.
        foreach (var root in _host.Roots.ToArray()) root.SceneObject.Destroy();
        return faults;
    }
}
