/*
 * Travels between an ObjectPool and the row of a number: OnGenerate notes the parent it waits
 * under, OnGet makes it visible, and OnReturn takes it back there.
 */
using Engine;
using Engine.UI;
using Ostrel.Util;

namespace Ostrel.UI;

/// <summary>Shows one character of a number.</summary>
public sealed class ImageTextModuleOnCanvas : Image, IPoolObject
{
    private Transform? _initParent;

    public IPoolBase? OwnPool { get; set; }

    /// <summary>One that went with its number is forgotten.</summary>
    public void ReturnToPool()
    {
        // A destroyed image can't be shown again, so the pool mustn't keep it.
        if (IsDestroyed) OwnPool?.Terminate(this);
        else OwnPool?.Return(this);
    }

    void IPoolObject.OnGenerate() => _initParent = Transform.Parent;

    void IPoolObject.OnGet() => SceneObject.SetActive(true);

    void IPoolObject.OnReturn()
    {
        if (!IsDestroyed) Transform.SetParent(_initParent, keepWorldPlace: false);
    }

    void IPoolObject.OnTerminate()
    {
    }
}
