using System.Numerics;
using Coilrun.Util;
using Engine;
using Engine.Motion;

namespace Coilrun.Field;

/// <summary>One snake in the ranking at the end of a match.</summary>
public sealed class RankingCardView : RankingCardView_Base
{
    private static readonly Color[] Medals = [Color.Parse("#FFC83D"), Color.Parse("#C9D3E6"), Color.Parse("#E39A5B")];

    public void SetText(string rankName, string rankNum, string coin) =>
        (TMP_RankName.Value, TMP_RankNum.Value, TMP_Coin.Value) = (rankName, rankNum, coin);

    /// <summary>The player's own card.</summary>
    public void Highlight(Color color) => IMG_Background.Color = color;

    /// <summary>The first three wear a medal.</summary>
    public void RefreshFlagSprite(int rank)
    {
        IMG_RankFlag.SceneObject.SetActive(rank <= Medals.Length);
        if (rank <= Medals.Length) IMG_RankFlag.Fill = Medals[rank - 1];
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
