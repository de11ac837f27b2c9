/*
 * Runs the scenes shown in place of ads, first each by itself and then as LocalAdNetwork picks
 * them. Both tests take the list of scenes from the content folder, so a new scene is covered
 * without a change here. Logged errors gather in one list, which has to stay empty.
 */
using Coilrun.Skits;
using Engine;
using Services.Ads;

namespace Game.Tests.Coilrun.Skits;

/// <summary>The little scenes that stand in for ads.</summary>
public sealed class SkitTests : IDisposable
{
    private readonly Host _host = TestHost.Start();
    private readonly List<string> _errors;

    public SkitTests() => _errors = _host.Lines(ELogKind.Error);

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Every_scene_plays_to_its_end_also_in_a_hurry()
    {
        foreach (string path in _host.Content.PathsOf(typeof(SceneObject), "Ads/Scenes"))
        {
            foreach (float seconds in new float[] { 10, 5 })
            {
                var scene = _host.Content.Get<SceneObject>(path)!.Copy();
                scene.Get<IAdScene>()!.Begin(seconds);
                // One second more than the scene was given, so that errors at its end are caught
                // too.
                _host.Run(seconds + 1);
                scene.Destroy();
            }
        }

        Assert.Empty(_errors);
    }

    [Fact]
    public void No_scene_comes_twice_running_and_all_of_them_come()
    {
        var network = new LocalAdNetwork(AdFaults.Parse("load=0", _errors.Add));
        network.Start("", static () => { });
        var seen = new List<string>();
        for (int i = 0; i < 20; i++)
        {
            network.Load(EAdFormat.Interstitial, "");
            _host.Run(0.1);
            network.Show(EAdFormat.Interstitial, "");
            _host.Run(0.5);
            // The other one is who eats the seconds.
            seen.Add(_host.Front.FindAll<Skit>().Single(skit => skit.Name != "Eater").Name);
            _host.Run(5);
            // The ad has closed by itself; otherwise the next round would look at the wrong host.
            Assert.Same(_host, _host.Front);
        }

        // Pairs each name with its successor: A, B, A gives (A, B) and (B, A), which is allowed.
        Assert.DoesNotContain(seen.Zip(seen.Skip(1)), static pair => pair.First == pair.Second);
        Assert.Equal(_host.Content.PathsOf(typeof(SceneObject), "Ads/Scenes").Count, seen.Distinct().Count());
        Assert.Empty(_errors);
    }
}
