/*
 * Lends out arena items by kind and takes them back, all through one typed pool that files each
 * item under its own Type.
 */
using Engine;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Field;

public sealed class FieldItemPool : SingletonBase<FieldItemPool>
{
    private const string PATH_FIELD_ITEM = "Field/FieldItem";

    private readonly TypedPool<EFieldItemType, FieldItem> _pool = new(PATH_FIELD_ITEM, "FieldItemPoolTF", item => item.Type);

    public FieldItem? Get(EFieldItemType type) => _pool.Get(type);

    public void Return(FieldItem? item)
    {
        // The check comes first because Type is read from the item itself; one that is gone is
        // passed over.
        if (!item.IsGone()) _pool.Return(item.Type, item);
    }

    /// <summary>Everything that lies on the arena.</summary>
    public IEnumerable<FieldItem> GetActives() => _pool.GetActives();

    public void ReturnAll(EFieldItemType type) => _pool.ReturnAll(type);

    public void ReturnAll() => _pool.ReturnAll();
}
