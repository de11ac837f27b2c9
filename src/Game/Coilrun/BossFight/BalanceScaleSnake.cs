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
    private const float LetterSize = 6;
    private const float Height = 3.6f; // of the snake as it lies there
    private const float CountTime = 3.2f; // seconds; then the beam drops

    /// <summary>Set by the template like the settings below.</summary>
    public Animator Animator { get; init; } = null!;

    public WorldText LevelTMP { get; init; } = null!;

    public Model HeadSkinRenderer { get; init; } = null!;

    public SnakeEyes? Eyes { get; init; }

    /// <summary>Head first, the last one is the tail.</summary>
    public IReadOnlyList<Model> BodyRenderer { get; init; } = [];

    /// <param name="level">Counts up while the balance sways.</param>
    /// <param name="scale">Of the snake; its level is as large on either pan.</param>
    public void Init(int level, int skinID, int transformationLevel, Vector3 scale)
    {
        Transform.LocalScale = scale;
        LevelTMP.Transform.LocalScale = new Vector3(LetterSize) / scale;
        LevelTMP.Transform.LocalPosition = new Vector3(0, Height + (LetterSize / scale.Y), 0);
        Tween.Count(0, level, CountTime, shown => LevelTMP.Value = $"Lv{shown}").TiedTo(this);
        RefreshSkin(skinID, transformationLevel);
    }

    public void PlayPlayerAnimation(bool isWin) => Animator.Play(isWin ? "PlayerWin" : "PlayerDefeat");

    public void PlayBossAnimation(bool isWin) => Animator.Play(isWin ? "BossWin" : "BossDefeat");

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
