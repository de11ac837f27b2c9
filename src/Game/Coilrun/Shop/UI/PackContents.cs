using Coilrun.CurrencyHUD;
using Coilrun.GlobalReward;
using Engine;
using Engine.UI;
using Ostrel.UI;
using Ostrel.Util;

namespace Coilrun.Shop.UI;

/// <summary>Draws what is in a pack: its skins large, all else in cells.</summary>
public sealed class PackContents : Component
{
    private const string PATH_CELL = "UI/Kit/RewardCell";

    /// <summary>The places of the skins, the most beautiful first.</summary>
    public IReadOnlyList<Image> Skins { get; init; } = [];

    /// <summary>Holds the cells.</summary>
    public RectTransform Cells { get; init; } = null!;

    public void Show(IReadOnlyList<GlobalRewardInst> rewards)
    {
        // Later ones are the rarer ones.
        var skins = rewards.Where(static reward => reward.IsTargetSkin).Reverse().ToList();
        for (int i = 0; i < Skins.Count; i++)
        {
            Skins[i].SceneObject.SetActive(i < skins.Count);
            if (i < skins.Count) Skins[i].Picture = GlobalRewardUtil.GetFace(skins[i], hideValue: true).Picture;
        }

        var others = rewards.Except(skins.Take(Skins.Count)).ToList();
        while (Cells.ChildCount < others.Count)
            if (ObjectUtil.OpenView<RewardCell>(PATH_CELL, Cells) is null) return;
        foreach (var (reward, cell) in others.Zip(Cells.Children))
        {
            string amount = reward.Value > 1 ? CurrencyHUDManager.GetCurrencyUnit(reward.Value) : "";
            var face = GlobalRewardUtil.GetFace(reward, hideValue: true);
            cell.Get<RewardCell>()?.Show(face.Picture, amount, face.Grade);
        }
    }
}
