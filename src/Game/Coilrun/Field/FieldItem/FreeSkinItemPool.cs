using Engine;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>The items that let the player try a skin, for places other than the arena.</summary>
public sealed class FreeSkinItemPool
{
    /// <summary>How many of them lie about at once.</summary>
    public const int MAX_COUNT = 5;

    private const string PATH_ORIGIN_ITEM = "Field/Common/SkinTrial";

    private readonly ObjectPool<FieldItem>? _pool;

    /// <param name="poolTF">Where they are made.</param>
    public FreeSkinItemPool(Transform poolTF)
    {
        if (Host.Current.Content.Get<FieldItem>(PATH_ORIGIN_ITEM) is { } origin)
            _pool = new ObjectPool<FieldItem>(origin, poolTF, MAX_COUNT);
        else
            Host.Current.Log.Error(PATH_ORIGIN_ITEM + "에 프리팹이 없습니다.");
    }

    public FieldItem? GetItem() => _pool?.Get();

    public void ReturnItem(FieldItem item) => _pool?.Return(item);

    public void ReturnAllItem() => _pool?.ReturnAll();
}
