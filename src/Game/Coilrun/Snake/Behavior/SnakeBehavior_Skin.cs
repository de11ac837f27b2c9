using Coilrun.Skin;
using Engine;
using Engine.Drawing;
using Ostrel.Statics;

namespace Coilrun.Snake.Behavior;

/// <summary>Dresses a snake in its skin: meshes for each form, colours, and what it wears.</summary>
public sealed class SnakeBehavior_Skin(
    Func<IReadOnlyList<SnakePart>> getParts, Func<int> getTransformationLevel, Action resetOutlineColor) : ISnakeBehavior
{
    private SkinItem? _skinItem;

    public int SkinID => _skinItem?.ID ?? 0;

    public EColorType ColorType => _skinItem?.ColorType ?? default;

    /// <summary>The snake's own copy, so that its outline can glow without that of others in the same skin.</summary>
    public Material? Material { get; private set; }

    /// <summary>For the pieces that fall from the snake.</summary>
    public Material? FleshMaterial => _skinItem?.FleshMaterial;

    public void EquipSkin(SkinItem? skinItem)
    {
        if (skinItem is null)
        {
            Host.Current.Log.Error("EquipSkin 착용 요청한 스킨 아이템이 null입니다.");
        }
        else if (skinItem == _skinItem)
        {
            Host.Current.Log.Info("EquipSkin 같은 스킨 착용 요청으로 무시합니다.");
        }
        else
        {
            _skinItem = skinItem;
            Material = skinItem.Material?.Copy();
            RefreshSkin();
        }
    }

    /// <summary>Puts the skin on every part in the snake's present form.</summary>
    public void RefreshSkin()
    {
        if (_skinItem is null)
        {
            Host.Current.Log.Error("스킨 아이템이 설정되어있지 않습니다.");
            return;
        }

        var parts = getParts();
        if (parts.FirstOrDefault() is SnakeHead head) head.SetEye(_skinItem.MeshData?.Eye);
        for (int i = 0; i < parts.Count; i++)
        {
            bool isTail = i > 0 && i == parts.Count - 1;
            parts[i].SetMesh(GetMesh(isTail ? EPartType.Tail : parts[i].Type, i));
            parts[i].SetMaterial(Material);
        }

        resetOutlineColor();
        RefreshAccessory();
    }

    /// <param name="partType">The kind of part.</param>
    /// <param name="place">Its place in the body, whose pattern repeats.</param>
    public Mesh? GetMesh(EPartType partType, int place = 1) =>
        _skinItem?.MeshData?.GetMesh(partType, getTransformationLevel(), place);

    public void RefreshAccessory()
    {
        ClearAccessory();
        RefreshHeadAccessory();
        RefreshBodyAccesory();
    }

    public void ClearAccessory()
    {
        foreach (var part in getParts()) part.RemoveAccessory();
    }

    public void RefreshHeadAccessory()
    {
        var parts = getParts();
        if (parts.Count > 0 && _skinItem?.AccessorySet?.HeadAcc is { } accessory
            && getTransformationLevel() >= accessory.TransformationLevel)
            parts[0].AddAccessory(accessory, _skinItem.Look);
    }

    public void RefreshBodyAccesory()
    {
        if (_skinItem?.AccessorySet?.BodyAccList is not { Count: > 0 } accessories) return;
        var parts = getParts();
        for (int i = 1; i < parts.Count; i++)
        {
            var accessory = accessories[(i - 1) % accessories.Count];
            if (getTransformationLevel() < accessory.TransformationLevel) return;
            parts[i].AddAccessory(accessory, _skinItem.Look);
        }
    }

    /// <summary>Dresses the part that has just become the one before the tail.</summary>
    public void AddBodyAccessory()
    {
        var parts = getParts();
        if (parts.Count < 3 || _skinItem?.AccessorySet?.BodyAccList is not { Count: > 0 } accessories) return;
        var accessory = accessories[(parts.Count - 1) % accessories.Count];
        if (getTransformationLevel() >= accessory.TransformationLevel) parts[^2].AddAccessory(accessory, _skinItem.Look);
    }

    public void Release() => ClearAccessory();
}
