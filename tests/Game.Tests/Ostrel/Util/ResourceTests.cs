/*
 * Checks how templates and assets are found by path, copied into the scene and cached, and which
 * failures are logged. Each test gets a fresh host with the sample content and reads what went
 * wrong from the list of error lines that the constructor takes.
 */
using System.Numerics;
using Engine;
using Ostrel.Util;

namespace Game.Tests.Ostrel.Util;

public sealed class ResourceTests : IDisposable
{
    private const string Item = "Samples/Item_7";

    private readonly Host _host = TestHost.StartWithSamples();
    /// <summary>
    /// Taken before a test acts and filled as errors are logged, so the last entry belongs to the
    /// latest failure.
    /// </summary>
    private readonly List<string> _errors;

    public ResourceTests() => _errors = _host.Lines(ELogKind.Error);

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_copy_stands_at_its_parent_unless_told_otherwise()
    {
        var parent = new SceneObject("Parent").Transform;
        parent.LocalPosition = new Vector3(10, 0, 0);

        var plain = ObjectUtil.LoadAndInstantiate<Spinner>(Item, parent)!;
        Assert.Equal((parent.Position, Vector3.One, Quaternion.Identity), (plain.Transform.Position, plain.Transform.WorldScale, plain.Transform.Rotation));
        Assert.Equal(90, plain.Speed);

        // The offset counts from the parent: 10 + 1 gives x = 11.
        var placed = ObjectUtil.Instantiate(plain, parent, Vector3.UnitX, new Vector3(3))!;
        Assert.Equal((new Vector3(11, 0, 0), new Vector3(3)), (placed.Transform.Position, placed.Transform.LocalScale));
    }

    [Fact]
    public void Only_a_path_without_template_is_silent()
    {
        Assert.Null(ObjectUtil.LoadAndInstantiate<Spinner>("Samples/Nothing", null));
        Assert.Empty(_errors);

        Assert.Null(ObjectUtil.LoadAndInstantiate<Routineless>(Item, null));
        Assert.Equal(
            "[ObjectUtil.Instantiate] 해당 컴포넌트를 찾을 수 없습니다. type: " + typeof(Routineless).FullName, Assert.Single(_errors));
        Assert.Single(_host.Roots);

        Assert.Null(ObjectUtil.Instantiate<Spinner>((Spinner?)null, null));
        Assert.Equal("[ObjectUtil.Instantiate] 프리팹을 찾을 수 없습니다.", _errors[1]);
        // The unknown path logs nothing, the missing component one line and the null template two.
        Assert.Equal(3, _errors.Count);
    }

    [Fact]
    public void Numbered_templates_are_found_by_the_path_of_their_type()
    {
        Assert.Null(PrefabLoader.Instance.GetPrefab<Spinner>(7));
        // The number takes the place of {0}, so 7 leads to Samples/Item_7; until this call the
        // type has no path and gives null.
        PrefabLoader.Instance.AddResourcePathes([typeof(Spinner)], ["Samples/Item_{0}"]);
        Assert.NotNull(ObjectUtil.LoadAndInstantiate<Spinner>(7, null));
        Assert.Null(PrefabLoader.Instance.GetPrefab<Spinner>(8));
        Assert.Equal("[PrefabLoader.GetPrefab] 프리팹 로드에 실패했습니다. type: Spinner,  path: Samples/Item_8", _errors[^1]);
        // One type with no path for it is refused with an error.
        PrefabLoader.Instance.AddResourcePathes([typeof(Spinner)], []);
        Assert.Equal("[PrefabLoader.AddResourcePathes] 매개변수가 정상적이지 않습니다.", _errors[^1]);
    }

    [Fact]
    public void A_cached_asset_is_known_by_its_short_path()
    {
        var cache = new CachedAsset<Spinner>("Samples");
        cache.Caching(["Item_7", "Nothing"]);
        Assert.Equal("Get : Samples/Nothing는 존재하지 않는 Asset 입니다.", Assert.Single(_errors));
        // The folder given to the constructor is put before the key only for loading. The full
        // path is therefore no key, and an asset that failed to load isn't kept.
        Assert.Equal((true, false, false), (cache.IsCached("Item_7"), cache.IsCached(Item), cache.IsCached("Nothing")));

        var held = cache.Get("Item_7");
        Assert.Equal((true, false), (cache.Remove("Item_7"), cache.Remove("Item_7")));
        // Removal only empties the cache: the pool still hands out the same object under the full
        // path.
        Assert.Same(held, SimpleResourcePool<Spinner>.GetResource(Item));
    }

    private sealed class Routineless : Component;
}
