using Engine;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>One pool for each type of a kind of component. What waits lies under one object of the scene.</summary>
internal sealed class TypedPool<TType, T>
    where TType : struct, Enum
    where T : Component, IPoolObject
{
    private readonly Dictionary<TType, T> _originDict;
    private readonly Dictionary<TType, ObjectPool<T>> _poolDict = [];
    private readonly HashSet<TType> _missing = [];
    private readonly Transform _poolTF;

    /// <param name="folder">Holds one template of each type.</param>
    /// <param name="rootName">The name of the object under which the waiting ones lie.</param>
    /// <param name="typeOf">Tells the type of a template.</param>
    public TypedPool(string folder, string rootName, Func<T, TType> typeOf)
    {
        _originDict = Host.Current.Content.GetAll(folder, typeOf);
        _poolTF = new SceneObject(rootName).Transform;
    }

    /// <summary>One for use; none for a type without a template.</summary>
    public T? Get(TType type)
    {
        if (_poolDict.TryGetValue(type, out var pool)) return pool.Get();
        if (!_originDict.TryGetValue(type, out var origin))
        {
            // Feed is asked for by the thousand.
            if (_missing.Add(type)) Host.Current.Log.Error($"{type} 타입의 프리팹이 없습니다.");
            return null;
        }

        return (_poolDict[type] = new ObjectPool<T>(origin, _poolTF, 1)).Get();
    }

    /// <summary>Takes one back. False when its type has no pool.</summary>
    public bool Return(TType type, T item)
    {
        if (!_poolDict.TryGetValue(type, out var pool)) return false;
        item.Transform.SetParent(_poolTF, keepWorldPlace: false);
        pool.Return(item);
        return true;
    }

    /// <summary>All that are in use now, in a list of their own.</summary>
    public IEnumerable<T> GetActives() => _poolDict.Values.SelectMany(static pool => pool.GetActives()).ToList();

    public void ReturnAll(TType type)
    {
        if (!_poolDict.TryGetValue(type, out var pool)) return;
        foreach (var item in pool.GetActives())
            if (!item.IsGone()) item.Transform.SetParent(_poolTF, keepWorldPlace: false);
        pool.ReturnAll();
    }

    public void ReturnAll()
    {
        foreach (var type in _poolDict.Keys) ReturnAll(type);
    }
}
