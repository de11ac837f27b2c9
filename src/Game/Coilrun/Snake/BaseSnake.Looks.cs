using System.Collections;
using System.Numerics;
using Coilrun.Skin;
using Engine;
using Engine.Content;
using Engine.Lettering;
using Ostrel.Statics;

namespace Coilrun.Snake;

/// <summary>What one sees of a snake beside its parts: skin, outline, name and crown.</summary>
public abstract partial class BaseSnake
{
    /// <summary>One sees it on any part of the body.</summary>
    protected virtual bool WouldEatPlayer => false;

    public void SetCrown(Transform crownTF)
    {
        crownTF.SetParent(Head.Transform, keepWorldPlace: false);
        crownTF.LocalPosition = new Vector3(0, 2.5f, 0);
        crownTF.LocalRotation = Quaternion.Identity;
        crownTF.LocalScale = Vector3.One;
    }

    public void EquipSkin(SkinItem? skinItem) => Skin.EquipSkin(skinItem);

    /// <summary>Writes its name as it can be read on the ground of the match.</summary>
    public void SetNameFont(TextStyle style, Color color)
    {
        NamePlate?.SetFontMaterial(style);
        NamePlate?.SetColor(color);
    }

    public void EnableNamePlate(bool isEnable)
    {
        if (!NamePlate.IsGone()) NamePlate.Enable = isEnable;
    }

    /// <summary>For good, and also if its head goes.</summary>
    public void FadeNamePlate()
    {
        if (!NamePlate.IsGone()) NamePlate.FadeAway();
    }

    public void ChangeOutlineColor(Color color)
    {
        if (Skin.Material is { } material) material.OutlineColor = color;
    }

    public void ResetOutlineColor()
    {
        ChangeOutlineColor(WouldEatPlayer ? SnakeOutline.Danger : SnakeOutline.Usual(Type));
        if (Skin.Material is { } material) material.OutlineWidth = WouldEatPlayer ? SnakeOutline.DangerWidth : 1;
    }

    protected static string PlateText(int level, string name) => $"Lv{level}\n{RichText.Plain(name)}";

    protected void RefreshNickName(string nickname)
    {
        BaseInfo.SetName(nickname);
        NamePlate?.UpdateText(PlateText(BaseStat.Level, nickname), bounce: false);
    }

    protected void StopCameraCulling()
    {
        EnableNamePlate(true);
        Parts.StopCulling();
    }

    /// <summary>Glows in changing colours while the snake is protected.</summary>
    protected Routine? ChangeOutlineColor() => StartRoutine(Co_GlowOutline());

    private IEnumerator Co_GlowOutline()
    {
        while (!IsDead)
        {
            var chance = Host.Chance;
            if (!IsPaused && !IsActiveState(ESnakeState.Frozen))
                ChangeOutlineColor(new Color(chance.Value, chance.Value, chance.Value));
            yield return null;
        }
    }
}
