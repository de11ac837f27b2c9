using System.Numerics;
using Coilrun.Skin;
using Coilrun.Snake;
using Engine;
using Engine.Drawing;
using Engine.Lettering;
using Engine.Motion;
using Ostrel.Util;

namespace Coilrun.BossFight;

/// <summary>A snake that sits on a pan of the balance, in the looks of the one that it stands for.</summary>
public sealed class BalanceScaleSnake : BehaviourBase
{
    private const float LetterSize = 5; // five digits have room beside the pillar
    private const int PrefixSize = 60; // percent of the level
    private const float Height = 3.6f; // of the snake as it lies there

    /// <summary>Set by the template like the settings below.</summary>
    public Animator Animator { get; init; } = null!;

    public WorldText LevelTMP { get; init; } = null!;

    public Model HeadSkinRenderer { get; init; } = null!;

    public SnakeEyes? Eyes { get; init; }

    /// <summary>Head first, the last one is the tail.</summary>
    public IReadOnlyList<Model> BodyRenderer { get; init; } = [];

    /// <param name="scale">Of the snake; its level is as large on either pan.</param>
    public void Init(int level, int skinID, int transformationLevel, Vector3 scale)
    {
        Transform.LocalScale = scale;
        LevelTMP.Transform.LocalScale = new Vector3(LetterSize) / scale;
        SetLevel(level);
        RefreshSkin(skinID, transformationLevel);
    }

    public void SetLevel(int level) => LevelTMP.Value = $"<size={PrefixSize}%>Lv</size>{level}";

    public void PlayPlayerAnimation(bool isWin) => Animator.Play(isWin ? "PlayerWin" : "PlayerDefeat");

    public void PlayBossAnimation(bool isWin) => Animator.Play(isWin ? "BossWin" : "BossDefeat");

    /// <summary>It sees that the balance has tipped.</summary>
    public void React() => Animator.SetTrigger("Tipped");

    // The level stays above the snake, which hops and shrinks.
    protected override void LateUpdate()
    {
        var pose = Animator.Transform;
        float top = pose.LocalPosition.Y + (Height * pose.LocalScale.Y);
        LevelTMP.Transform.LocalPosition = new Vector3(0, top + LevelTMP.Transform.LocalScale.Y, 0);
    }

    private void RefreshSkin(int skinID, int transformationLevel)
    {
        if (SkinManager.Instance.GetSkinItem(skinID) is not { } skin)
        {
            Host.Log.Error("[BalanceScaleSnake - OnChangeSkin] - 스킨 아이템이 null 입니다.");
            return;
        }

        skin.Dress(HeadSkinRenderer, Eyes, BodyRenderer, transformationLevel);
        RefreshAccessory(skin, transformationLevel);
    }

    private void RefreshAccessory(SkinItem skin, int transformationLevel)
    {
        if (skin.AccessorySet is not { } accessories) return;
        // The pans hang higher than the camera of a match looks: there they would count as out of sight.
        accessories.DressHead(HeadSkinRenderer.Transform, skin.Look, transformationLevel, useCameraCulling: false);
        accessories.DressBody(
            [.. BodyRenderer.Select(static body => body.Transform)], skin.Look, transformationLevel, useCameraCulling: false);
    }
}
