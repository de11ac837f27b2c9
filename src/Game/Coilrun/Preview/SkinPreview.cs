using Coilrun.Accessory;
using Coilrun.Skin;
using Coilrun.Snake;
using Engine;
using Engine.Drawing;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Preview;

/// <summary>
/// A snake that shows a skin in a picture on the canvas: a view makes it from its template, gives <see cref="RT"/> to a raw image
/// and calls <see cref="Release"/> when it closes.
/// </summary>
public class SkinPreview : BehaviourBase
{
    private IReadOnlyList<AccessoryItem> _bodyAccList = [];
    private AccessoryItem? _headAcc;

    /// <summary>Set by the template like the settings below.</summary>
    public PreviewStudio Studio { get; init; } = null!;

    public Model HeadSkinRenderer { get; init; } = null!;

    public SnakeEyes Eyes { get; init; } = null!;

    /// <summary>From the neck to the tail.</summary>
    public IReadOnlyList<Model> BodyRenderer { get; init; } = [];

    public Texture RT => Studio.RT;

    protected Transform HeadTF { get; private set; } = null!; // made with the object, as the one below

    protected IReadOnlyList<Transform> BodysTF { get; private set; } = null!;

    /// <summary>A Legend shows what it grows into, every other skin how it begins.</summary>
    public void RefreshSkin(SkinItem? skinItem)
    {
        if (skinItem is null)
        {
            Host.Log.Error("[SkinPreviewPlayer - OnChangeSkin] - 스킨 아이템이 null 입니다.");
            return;
        }

        int level = skinItem.Grade == ESkinGrade.Legend ? int.MaxValue : 0;
        skinItem.Dress(HeadSkinRenderer, Eyes, BodyRenderer, level);
        RefreshAccessory(skinItem, level);
        FitCamera();
    }

    public void RefreshAccessory(SkinItem skinItem, int transformationLevel)
    {
        ClearAccessory();
        RefreshHeadAccessory(skinItem, transformationLevel, useCameraCulling: false);
        RefreshBodyAccesory(skinItem, transformationLevel, useCameraCulling: false);
    }

    public void ClearAccessory()
    {
        _headAcc?.SceneObject.Destroy();
        _headAcc = null;
        foreach (var accessory in _bodyAccList) accessory.SceneObject.Destroy();
        _bodyAccList = [];
    }

    public void RefreshHeadAccessory(SkinItem skinItem, int transformationLevel, bool useCameraCulling) =>
        _headAcc = skinItem.AccessorySet?.DressHead(HeadTF, skinItem.Look, transformationLevel, useCameraCulling);

    public void RefreshBodyAccesory(SkinItem skinItem, int transformationLevel, bool useCameraCulling) =>
        _bodyAccList = skinItem.AccessorySet?.DressBody(BodysTF, skinItem.Look, transformationLevel, useCameraCulling) ?? [];

    /// <summary>Ends the preview with its picture.</summary>
    public void Release()
    {
        if (!IsDestroyed) SceneObject.Destroy();
    }

    /// <summary>Sees to it that nothing of the snake is cut off.</summary>
    protected virtual void FitCamera() => Studio.FitCamera();

    /// <summary>Comes last when the preview is made.</summary>
    protected virtual void OnAwake()
    {
    }

    protected override void OnCreated()
    {
        HeadTF = HeadSkinRenderer.Transform.Parent!;
        BodysTF = [.. BodyRenderer.Select(static renderer => renderer.Transform)];
        OnAwake();
    }
}
