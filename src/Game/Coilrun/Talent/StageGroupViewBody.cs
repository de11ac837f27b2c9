using System.Numerics;
using Engine;
using Engine.UI;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Talent;

/// <summary>The talents that a stage unlocks, with its sign.</summary>
public sealed class StageGroupViewBody : StageGroupViewBody_Base
{
    private const string PATH_NORMAL = "Talent/NormalTalentItemView";
    private const string PATH_SPECIAL = "Talent/SpecialTalentItemView";

    /// <summary>From the bottom up.</summary>
    public List<TalentItemView> ItemViews { get; } = [];

    /// <summary>Of the sign of the stage that the player is at. Set by the template, as the other one.</summary>
    public Color CurGroupColor { get; init; }

    public Color OtherGroupColor { get; init; }

    public void Init(StageGroup group, TalentViewContext context)
    {
        TMP_Stage.Localize(LocaleKey.STAGE_NUMBER, group.Stage);
        for (int i = 0; i < group.Rows.Count; i++)
        {
            var row = group.Rows[i];
            Add(row.Normal, PATH_NORMAL, i, row.NormalGap, context);
            Add(row.Special, PATH_SPECIAL, i, row.SpecialGap, context);
        }
    }

    public void SetActiveBackground(bool isActive)
    {
        IMG_BackGround.SceneObject.SetActive(isActive);
        IMG_Line.Color = isActive ? CurGroupColor : OtherGroupColor;
    }

    // Each stands before those that were made so far: their bubbles lie over it, and leaves below the buds.
    private void Add(Talent? talent, string path, int row, int gap, TalentViewContext context)
    {
        if (talent is null || ObjectUtil.OpenView<TalentItemView>(path, RTF_Items) is not { } view) return;
        var place = (RectTransform)view.Transform;
        place.SetAsFirstSibling();
        place.AnchoredPosition = new Vector2(0, row * StageGroupView.ITEM_HEIGHT);
        view.Init(talent, gap * StageGroupView.ITEM_HEIGHT, context.Select);
        view.Refresh(context.GetState(talent));
        ItemViews.Add(view);
    }
}
