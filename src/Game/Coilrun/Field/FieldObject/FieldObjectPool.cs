/*
 * Lends out the markers that snakes carry, one typed pool serving each kind by its Type.
 */
using Engine;
using Ostrel.Util;

namespace Coilrun.Field;

public sealed class FieldObjectPool : SingletonBase<FieldObjectPool>
{
    private const string PATH_FIELD_OBJECT = "Field/FieldObject";

    private readonly TypedPool<EFieldObjectType, FieldObject> _pool =
        new(PATH_FIELD_OBJECT, "FieldObjectPoolTF", item => item.Type);

    public FieldObject? Get(EFieldObjectType type) => _pool.Get(type);

    public void Return(FieldObject? obj)
    {
        // Something already gone is passed over silently; only a refused return is logged.
        if (!obj.IsGone() && !_pool.Return(obj.Type, obj)) Host.Current.Log.Error($"{obj.Type} 타입의 풀이 없습니다.");
    }

    public void ReturnAll() => _pool.ReturnAll();
}
