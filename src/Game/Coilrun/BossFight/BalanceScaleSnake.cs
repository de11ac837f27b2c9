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
    /// <summary>Set by the template like the settings below.</summary>
    public Animator Animator { get; init; } = null!;

    public WorldText LevelTMP { get; init; } = null!;

    public Model HeadSkinRenderer { get; init; } = null!;

    public SnakeEyes? Eyes { get; init; }

    /// <summary>Head first, the last one is the tail.</summary>
    public IReadOnlyList<Model> BodyRenderer { get; init; } = [];

    public void Init(int level, int skinID, int transformationLevel)
    {
        LevelTMP.Value = $"Lv{level}";
        RefreshSkin(skinID, transformationLevel);
    }

    public void PlayPlayerAnimation(bool isWin) => Animator.Play(isWin ? "PlayerWin" : "PlayerDefeat");

    public void PlayBossAnimation(bool isWin) => Animator.Play(isWin ? "BossWin" : "BossDefeat");

    private void RefreshSkin(int skinID, int transformationLevel)
    {
        if (SkinManager.Instance.GetSkinItem(skinID) is not { MeshData: { } meshes } skin)
        {
            Host.Log.Error("[BalanceScaleSnake - OnChangeSkin] - 스킨 아이템이 null 입니다.");
            return;
        }

        var head = meshes.GetMesh(EPartType.Head, transformationLevel);
        Show(HeadSkinRenderer, head);
        if (head is not null) Eyes?.Fit(head);
        for (int i = 0; i < BodyRenderer.Count; i++)
        {
            var type = i == BodyRenderer.Count - 1 ? EPartType.Tail : EPartType.Body;
            Show(BodyRenderer[i], meshes.GetMesh(type, transformationLevel, i + 1));
        }

        void Show(Model model, Mesh? mesh)
        {
            model.Mesh = mesh;
            if (skin.Material is not null) model.Material = skin.Material;
        }
    }
}
