/*
 * Lends name plates from an object pool and takes them back for reuse. The constructor looks the
 * prefab up once; if it isn't there, an error is logged, no pool exists and Get gives null from
 * then on, so callers must cope without a plate.
 */
using Engine;
using Ostrel.Util;

namespace Coilrun.Snake;

public sealed class NamePlatePool : SingletonBase<NamePlatePool>
{
    private const string PATH_NAME_PLATE = "Snake/NamePlate";
    private const int Capacity = 10;

    private readonly Transform _poolTF = new SceneObject("NamePlatePoolTF").Transform;
    private readonly ObjectPool<NamePlate>? _pool;

    public NamePlatePool()
    {
        if (Host.Current.Content.Get<NamePlate>(PATH_NAME_PLATE) is { } origin)
            _pool = new ObjectPool<NamePlate>(origin, _poolTF, Capacity);
        else
            Host.Current.Log.Error(PATH_NAME_PLATE + "에 프리팹이 없습니다.");
    }

    public NamePlate? Get() => _pool?.Get();

    public void Return(NamePlate? plate)
    {
        if (plate.IsGone()) return;
        // Moved under the pool's own transform first, so that a returned plate no longer hangs on
        // the snake it served.
        plate.Transform.SetParent(_poolTF, keepWorldPlace: false);
        _pool?.Return(plate);
    }
}
