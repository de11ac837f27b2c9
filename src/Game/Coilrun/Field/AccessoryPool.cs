/*
 * Lends out accessories by name from one object pool per name, which is made from its template at
 * the first request and kept for later ones.
 */
using Coilrun.Accessory;
using Engine;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>What snakes wear, for whoever changes it often.</summary>
/// <param name="originAccDict">The templates by name.</param>
/// <param name="poolTF">Where the copies are made.</param>
public sealed class AccessoryPool(IReadOnlyDictionary<string, AccessoryItem> originAccDict, Transform poolTF)
{
    private const int Capacity = 2; // of each

    private readonly Dictionary<string, ObjectPool<AccessoryItem>> _accPoolDict = [];

    /// <summary>
    /// A name without a template is logged and gives null, so the caller must check.
    /// </summary>
    public AccessoryItem? GetAccessory(string accName)
    {
        if (_accPoolDict.TryGetValue(accName, out var pool)) return pool.Get();
        if (originAccDict.TryGetValue(accName, out var origin))
            return (_accPoolDict[accName] = new ObjectPool<AccessoryItem>(origin, poolTF, Capacity)).Get();
        Host.Current.Log.Error(accName + "에 해당하는 악세사리 프리팹이 등록되어있지 않습니다.");
        return null;
    }

    public void ReturnAccessory(AccessoryItem? acc)
    {
        // The copy itself knows its pool, so no name is needed; null or one without a pool is
        // passed over.
        if (!acc.IsGone()) acc.OwnPool?.Return(acc);
    }

    public void ReturnAllItem()
    {
        foreach (var pool in _accPoolDict.Values) pool.ReturnAll();
    }
}
