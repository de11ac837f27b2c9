using System.Numerics;
using Coilrun.Profile.UI;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Ostrel.UI;

namespace Coilrun.Field;

/// <summary>One snake in the ranking at the end of a match.</summary>
public sealed class RankingCardView : RankingCardView_Base
{
    public RankRow Row { get; init; } = null!;

    public ProfileBadge Badge { get; init; } = null!;

    public void SetText(string rankName, string rankNum, string coin)
    {
        (Row.Player, Row.Place, Row.Amount) = (rankName, rankNum, coin);
        Row.Refresh();
    }

    /// <summary>The player's own card.</summary>
    public void Highlight(Color color) => IMG_Background.Color = color;

    /// <summary>The first three wear a medal.</summary>
    public void RefreshFlagSprite(int rank)
    {
        Row.Rank = rank;
        Row.Refresh();
    }

    /// <summary>Folds it, to be opened in its turn.</summary>
    public void ActivateShineEffect()
    {
        IMG_Shine.SceneObject.SetActive(true);
        Transform.LocalScale = new Vector3(1, 0, 1);
    }

    public void AnimateCardAppearance(float openDuration, float fadeDuration) =>
        this.ScaleTo(1, openDuration).OnDone(() =>
        {
            SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.IngameReward_Ranking_Card_Create);
            IMG_Shine.FadeTo(0, fadeDuration);
        });
}
