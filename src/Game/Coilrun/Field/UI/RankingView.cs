/*
 * Fills a fixed set of cards with the ranking of a match, reveals them one by one and waits for a
 * tap to go on. Show writes all texts and folds the cards at once, then leaves the timing to
 * Co_Show. That routine hands over the close callback only near its end, and OnButtonEvent uses it
 * up with the first tap. Hide fades the content afterwards and gives back a routine to wait for.
 */
using System.Collections;
using System.Numerics;
using Coilrun.CurrencyHUD;
using Coilrun.NativeAds;
using Coilrun.Util;
using Engine;
using Engine.Lettering;
using Engine.Motion;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>Who came where in the match that has just ended.</summary>
public sealed class RankingView : RankingView_Base, IAutoPlayable
{
    /// <summary>
    /// Twice CardTime, so a card has opened and its shine has faded by the time the next one
    /// starts.
    /// </summary>
    private const float CardInterval = 0.12f; // seconds
    private const float CardTime = 0.06f;
    private const float HideTime = 0.2f;

    /// <summary>
    /// Null until Co_Show has revealed the cards, and again after the first tap, so closing happens
    /// once at most.
    /// </summary>
    private Action? _closeCallback;
    /// <summary>
    /// Kept so that a second Hide gets the same routine instead of starting another fade.
    /// </summary>
    private Routine? _coHide;

    /// <summary>From the top, set by the template like the settings below.</summary>
    public IReadOnlyList<RankingCardView> RankingCardViewList { get; init; } = [];

    public Color PlayerCardColor { get; init; } = Color.White;

    /// <summary>Sweeps over the player's card.</summary>
    public UIHighlighter PlayerHighliter { get; init; } = null!;

    public RankingNativeView NativeView { get; init; } = null!;

    /// <summary>From where the points fly into the league.</summary>
    public Image ScoreImage => CLS_Score.IMG_Score;

    Button IAutoPlayable.NextButton => BTN_TapToContinue;

    public void Show(RankingViewContext context)
    {
        var (ranking, playerRank) = (context.Ranking, context.PlayerRank);
        CLS_Rank.TMP_PlayerRank.Value = RankText.Of(playerRank);
        // A score of 0 is still shown; only a negative one, meaning no league, hides the panel.
        CLS_Score.GO_Self.SetActive(context.Score >= 0);
        CLS_Score.TMP_PlayerSCore.Value = $"{context.Score}";
        for (int i = 0; i < RankingCardViewList.Count; i++)
        {
            // The last card is the player's when he isn't among the others.
            int rank = i == RankingCardViewList.Count - 1 ? Math.Max(playerRank, i + 1) : i + 1;
            // With five cards and the player in 12th place they show 1, 2, 3, 4 and 12; if he is
            // 3rd, they show 1 to 5. Cards whose place lies beyond the ranking are switched off.
            var card = RankingCardViewList[i];
            card.SceneObject.SetActive(rank <= ranking.Count);
            if (rank > ranking.Count) continue;
            card.SetText(
                RichText.Plain(ranking[rank - 1].Name),
                RankText.Of(rank),
                CurrencyHUDManager.GetCurrencyUnit(ranking[rank - 1].Coin));
            card.RefreshFlagSprite(rank);
            if (ranking[rank - 1].Profile is { } profile) card.Badge.SetProfileData(profile);
            if (rank == playerRank)
            {
                card.Highlight(PlayerCardColor);
                // The shine takes its place relative to the player's row. As second child it is
                // drawn over the first one and under the rest.
                IMG_ShineArea.Transform.SetParent(card.Row.Transform, keepWorldPlace: false);
                IMG_ShineArea.Transform.SiblingIndex = 1;
            }

            card.ActivateShineEffect();
        }

        PlayerHighliter.Do_Highlight(loop: true);
        StartRoutine(Co_Show(context));
    }

    /// <summary>Where the list is longer than its room, the card glides into the middle.</summary>
    public void ScrollToPlayerCard(int index)
    {
        if (index >= 0 && index < RankingCardViewList.Count) SR_WorldRanking.GlideTo((RectTransform)RankingCardViewList[index].Transform);
    }

    /// <summary>Leaves only its background, on which the next screen stands too. To be waited for.</summary>
    public Routine? Hide() => _coHide ??= StartRoutine(Co_Hide());

    public override void OnButtonEvent(Button button)
    {
        if (button != BTN_TapToContinue) return;
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        var close = _closeCallback;
        // Cleared before the call, so that a tap that arrives while the callback runs finds
        // nothing to invoke.
        _closeCallback = null;
        close?.Invoke();
    }

    private IEnumerator Co_Show(RankingViewContext context)
    {
        CVG_Page.Alpha = 0;
        BTN_TapToContinue.SceneObject.SetActive(false);
        IMG_halo.Transform.LocalScale = GO_Title.Transform.LocalScale = Vector3.Zero;
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.IngameReward_Halo_Grow);
        yield return Tween.Number(0, 1, 0.2, alpha => CVG_Page.Alpha = alpha).TiedTo(this);
        yield return IMG_halo.ScaleTo(1, 0.4).Ease(EEase.OutBack);
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.IngameReward_Result_Ranking_Open);
        PTC_Paper.Restart();
        yield return GO_Title.Transform.ScaleTo(1, 0.3).Ease(EEase.OutBack);
        yield return CoroutineUtil.WaitForSeconds(0.2f);
        foreach (var card in RankingCardViewList)
        {
            // Cards that Show switched off take their interval too, so this step lasts equally
            // long for a short ranking.
            card.AnimateCardAppearance(CardTime, CardTime);
            yield return CoroutineUtil.WaitForSeconds(CardInterval);
        }

        if (context.HasPoster) NativeView.Show();
        yield return CoroutineUtil.WaitForSeconds(0.3f);
        _closeCallback = context.Close;
        BTN_TapToContinue.SpringUp();
        yield return CoroutineUtil.WaitForSeconds(0.1f);
        // Turns a place into a card index: with five cards, place 3 gives 2 and place 12 gives 4,
        // the last card.
        ScrollToPlayerCard(Math.Min(context.PlayerRank, RankingCardViewList.Count) - 1);
    }

    private IEnumerator Co_Hide()
    {
        NativeView.Hide();
        // The page stops taking input but keeps its alpha; only the content in it fades, which
        // leaves the background standing.
        CVG_Page.IsInteractable = CVG_Page.BlocksPointer = false;
        yield return Tween.Number(1, 0, HideTime, alpha => CVG_Content.Alpha = alpha).TiedTo(this);
    }
}
