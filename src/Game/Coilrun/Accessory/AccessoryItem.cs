using System.Numerics;
using Coilrun.Skin;
using Engine;
using Engine.Drawing;
using Ostrel.Util;

namespace Coilrun.Accessory;

/// <summary>One thing that a part of a snake wears.</summary>
public sealed class AccessoryItem : BehaviourBase, IPoolObject, ICullableObjects
{
    private const int CullingChecksPerSecond = 10;

    private bool _useCameraCulling;

    /// <summary>The first form of the snake in which it is worn.</summary>
    public int TransformationLevel { get; set; }

    public IReadOnlyList<Drawable> Renderers { get; set; } = [];

    public IPoolBase? OwnPool { get; set; }

    public Component Owner => this;

    public bool IsCulling { get; set; }

    public int CullingSlot { get; set; } = -1;

    public Action<bool>? OnChangeCulling => null;

    /// <summary>Gives a part a copy of this one, in the colours of a skin.</summary>
    public AccessoryItem? PutOn(Transform part, SkinLook look, bool useCameraCulling)
    {
        var copy = ObjectUtil.Instantiate(this, part);
        copy?.Init(part, useCameraCulling);
        copy?.Wear(look);
        return copy;
    }

    public void Init(Transform parent, bool useCameraCulling)
    {
        Transform.SetParent(parent, keepWorldPlace: false);
        Transform.LocalPosition = Vector3.Zero;
        Transform.LocalRotation = Quaternion.Identity;
        Transform.LocalScale = Vector3.One;
        this.SetLayerWithChildren(parent.SceneObject.Layer);
        _useCameraCulling = useCameraCulling;
        if (useCameraCulling && SceneObject.ActiveInHierarchy) this.StartCameraCulling(CullingChecksPerSecond);
    }

    /// <summary>Takes on the colours of the skin with which it is worn.</summary>
    public void Wear(SkinLook look)
    {
        foreach (var piece in SceneObject.GetAllInChildren<AccessoryLook>()) piece.Wear(look);
    }

    public void StopCulling() => this.StopCameraCulling();

    public void OnGenerate()
    {
    }

    public void OnGet() => SceneObject.SetActive(true);

    public void OnReturn()
    {
        SceneObject.SetActive(false);
        StopCulling();
    }

    public void OnTerminate()
    {
    }

    protected override void OnEnabled()
    {
        if (_useCameraCulling) this.StartCameraCulling(CullingChecksPerSecond);
    }

    protected override void OnDisabled() => StopCulling();
}
