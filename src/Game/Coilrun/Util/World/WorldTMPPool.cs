/*
 * Shows short-lived texts from a pool built once from a template. Show takes one, places it and
 * starts it, and the text's own callback gives it back when it has faded.
 */
using System.Numerics;
using Engine;
using Ostrel.Util;

namespace Coilrun.Util;

/// <summary>The rising texts of the world.</summary>
public sealed class WorldTMPPool : SingletonBase<WorldTMPPool>
{
    private const string PATH_WORLD_TMP = "Field/UI/WorldTMP";
    private const int Capacity = 30;

    private readonly ObjectPool<WorldTMP>? _pool;

    public WorldTMPPool()
    {
        var host = Host.Current;
        if (host.Content.Get<WorldTMP>(PATH_WORLD_TMP) is { } template)
            _pool = new ObjectPool<WorldTMP>(template, new SceneObject("WorldTMPPool").Transform, Capacity);
        else
            host.Log.Error($"{PATH_WORLD_TMP}에 프리팹이 없습니다.");
    }

    public void Show(Vector3 pos, Vector3 scale, string text)
    {
        // Without the template there is no pool, and nothing is shown.
        if (_pool is null) return;
        if (_pool.Get() is not { } item)
        {
            Host.Current.Log.Info("풀에 더 이상 객체가 없습니다.");
            return;
        }

        // Shifted sideways by up to 1 at random, so that texts at one place don't all overlap. It
        // comes before Init, which reads the height.
        item.Transform.Position = pos + new Vector3(Host.Current.Chance.Range(-1f, 1f), 0, -1);
        item.Transform.LocalScale = scale;
        item.Init(text, () => _pool.Return(item));
    }

    public void ReturnAll() => _pool?.ReturnAll();
}
