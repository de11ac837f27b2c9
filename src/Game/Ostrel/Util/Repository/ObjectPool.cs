/*
 * Gives PoolBase its way of making and ending scene components: a copy through
 * ObjectUtil.Instantiate, and the destruction of the whole scene object. The base decides when
 * either happens, and calls OnReturn for items made ahead as well as for those that come back.
 */
using Engine;

namespace Ostrel.Util;

/// <summary>A pool of scene components. What waits is switched off; what goes out switches itself on.</summary>
public class ObjectPool<T> : PoolBase<T>
    where T : Component
{
    public ObjectPool(T origin, Func<T, T?> generator, int capacity)
        : base(origin, generator, Terminator, capacity)
    {
    }

    public ObjectPool(T origin, Transform? initParent, int capacity)
        : this(origin, initParent, null, capacity)
    {
    }

    public ObjectPool(T origin, Transform? initParent, Action<T>? initializer, int capacity)
        : this(origin, template => Copy(template, initParent, initializer), capacity)
    {
    }

    /// <summary>
    /// The initializer runs before the base constructor, which already prepares items and calls
    /// OnReturn. Set in a constructor body, it would still be false then and the prepared objects
    /// would stay switched on.
    /// </summary>
    public bool InactiveObject { get; set; } = true;

    public static void Terminator(T item)
    {
        if (!item.IsGone()) item.SceneObject.Destroy();
    }

    protected override void OnReturn(T item)
    {
        if (InactiveObject && !item.IsGone()) item.SceneObject.SetActive(false);
    }

    private static T? Copy(T template, Transform? parent, Action<T>? initializer)
    {
        var copy = ObjectUtil.Instantiate(template, parent);
        if (copy is null) return null;
        copy.SceneObject.Name = template.Name;
        initializer?.Invoke(copy);
        return copy;
    }
}
