/*
 * Draws the visible side of a ranking row from a LeaderBoardRankFace. Refresh stores the face and
 * sets everything at once, and RefreshScore places the snake for a single score, so that
 * Co_ShowScore can call it again and again while counting. Co_Flip calls Refresh in the middle of
 * its turn to swap the content unseen. A face must have been set before scores or reward taps have
 * any effect.
 */
using System.Collections;
using System.Numerics;
using Coilrun.Profile.UI;
using Coilrun.Util;
using Engine;
using Engine.Content;
using Engine.Motion;
using Engine.UI;
using Ostrel.Statics;

namespace Coilrun.LeaderBoard.UI;

/// <summary>What one sees of a row: a snake, the longer the more points it has, and what its place wins.</summary>
public sealed class LeaderBoardRankPanelBody : LeaderBoardRankPanelBody_Base
{
    private const float GainHeight = 60; // units
    private const float BounceScale = 1.08f;
    private const float BounceTime = 0.2f; // seconds, like all below
    private const float CountTime = 0.7f;
    private const float GainTime = 1;
    private const float QuarterTurnTime = 0.1f;

    /// <summary>
    /// Without height the row is a mere line, which looks like a card seen from its edge.
    /// </summary>
    private static readonly Vector3 OnEdge = new(1, 0, 1);

    private LeaderBoardRankFace? _face;
    private Routine? _coBounce;

    /// <summary>The head. Set by the template like what follows.</summary>
    public ProfileBadge ProfileBadge { get; init; } = null!;

    public LeaderBoardMedal Medal { get; init; } = null!;

    /// <summary>Lets the player's row shine.</summary>
    public UIHighlighter Highlighter { get; init; } = null!;

    /// <summary>Where the head lies without any points, and with the most.</summary>
    public Vector2 Reach { get; init; }

    /// <summary>Where points arrive.</summary>
    public RectTransform ScoreRTF => CLS_Score.IMG_Score.Place;

    public void Refresh(LeaderBoardRankFace face)
    {
        // Stored first, because RefreshScore below takes the best score from it.
        _face = face;
        bool isPlayer = face.RankerType == ERankerPanelType.Player;
        BTN_Bounce.Surface = Host.Content.Theme.Find<SurfaceStyle>(face.RankerType switch
        {
            ERankerPanelType.Player => "card-mine-raised",
            ERankerPanelType.Upper => "card-raised",
            _ => "card-quiet-raised",
        });
        // Acts only on a change, so that refreshing the player's row again doesn't restart the
        // looping shine.
        if (isPlayer != TF_Mask.SceneObject.ActiveSelf)
        {
            TF_Mask.SceneObject.SetActive(isPlayer);
            if (isPlayer) Highlighter.Do_Highlight(loop: true);
        }

        // Without a profile the head and body keep the pictures they have.
        if (face.Profile is { } profile)
        {
            ProfileBadge.SetProfileData(profile);
            IMG_Body.Picture = profile.ProfileItem?.GetBodySprite();
        }

        TMP_Name.Value = face.Name;
        Medal.Init(face.Rank);
        // Medal.Init has just decided whether this rank has a medal. If so, the medal carries the
        // number and this label stays empty.
        TMP_Rank.Value = Medal.SceneObject.ActiveSelf ? "" : $"{face.Rank}";
        RefreshScore(face.Score);
        RefreshReward(face.Rewards);
    }

    /// <summary>
    /// Takes a float because the tween passes values between whole points. The head lies between
    /// Reach.X and Reach.Y by the share of the best score: with a Reach of 100 to 500, 50 points
    /// out of 200 give 0.25 and place it at 200. The body is filled up to there, 0.4 of a picture
    /// 500 wide. Max keeps a best score of 0 from dividing by zero, and without points there is no
    /// body at all.
    /// </summary>
    public void RefreshScore(float score)
    {
        if (_face is not { } face) return;
        CLS_Score.TMP_Score.Value = $"{score:0}";
        float place = float.Lerp(Reach.X, Reach.Y, Math.Clamp(score / Math.Max(1, face.BestScore), 0, 1));
        ((RectTransform)ProfileBadge.Transform).AnchoredPosition = new Vector2(place, 0);
        IMG_Body.Amount = score > 0 ? place / IMG_Body.Place.Width : 0;
    }

    /// <summary>The snake crawls on while its points count up.</summary>
    public IEnumerator Co_ShowScore(int newScore)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.LeaderBoard_Score_Gain_Text_Bounce);
        // The face is left as it is, so the start of the count stays known; the caller sets the
        // new face afterwards.
        int preScore = _face?.Score ?? 0;
        TMP_Gain.Value = $"+{newScore - preScore}";
        TMP_Gain.SceneObject.SetActive(true);
        // Two halves of 0.35 seconds, up and back, fill exactly the time of the count.
        CLS_Score.RTF_Self.ScaleTo(1.2f, CountTime / 2).Ease(EEase.OutQuad).Loop(ELoop.Yoyo, 2);
        Tween.Number(preScore, newScore, CountTime, RefreshScore).Ease(EEase.InOutSine).TiedTo(this);
        TMP_Gain.FadeTo(0, GainTime).Ease(EEase.InQuart);
        // Only this rise is waited for. It takes 1 second and so outlasts the count of 0.7.
        yield return TMP_Gain.Place.AnchorYTo(TMP_Gain.Place.AnchoredPosition.Y + GainHeight, GainTime).Ease(EEase.OutCubic);
        TMP_Gain.SceneObject.SetActive(false);
    }

    /// <summary>Turns over, with something else on its other side.</summary>
    public IEnumerator Co_Flip(LeaderBoardRankFace face)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.LeaderBoard_Card_Rotate);
        yield return Transform.ScaleTo(OnEdge, QuarterTurnTime).Ease(EEase.InSine);
        // The row is on edge, so hiding its content goes unnoticed, and the next half turn shows
        // an empty back. The new face is set the same way on the second edge. Four quarter turns
        // make 0.4 seconds.
        CVG_Element.Alpha = 0;
        yield return Transform.ScaleTo(1, QuarterTurnTime).Ease(EEase.OutSine);
        yield return Transform.ScaleTo(OnEdge, QuarterTurnTime).Ease(EEase.InSine);
        Refresh(face);
        CVG_Element.Alpha = 1;
        yield return Transform.ScaleTo(1, QuarterTurnTime).Ease(EEase.OutSine);
    }

    public override void OnButtonEvent(Button button)
    {
        if (button == BTN_Reward) _face?.ShowInfo(BTN_Reward.Place);
        else Bounce();
    }

    private void Bounce()
    {
        // Further taps are ignored until the bounce is over, so the scale isn't driven twice.
        if (_coBounce is { IsOver: false }) return;
        _coBounce = StartRoutine(SimpleLerp.Co_BounceScale(
            Transform, new Vector3(BounceScale), AnimationCurveHelper.Preset.EaseInOut, BounceTime));
    }

    private void RefreshReward(IReadOnlyList<LeaderBoardRankingData>? rewards)
    {
        CLS_Reward.GO_Self.SetActive(rewards is { Count: > 0 });
        // Switched off before the early return, so that a row which moves to a place without a
        // reward keeps nothing of the old one.
        BTN_Reward.SceneObject.SetActive(false);
        GO_Twinkle.SetActive(false);
        if (rewards is not [var first, ..]) return;
        bool isBox = LeaderBoardUtil.IsBoxType(first.RewardType);
        CLS_Reward.IMG_Reward.Picture = LeaderBoardUtil.GetRewardIcon(first.RewardType);
        // A single reward passes its own identifier as the number, otherwise the count of entries
        // is used: three entries give 3. The icon comes from the first entry alone.
        CLS_Reward.TMP_Reward.Value = LeaderBoardUtil.GetRewardText(first.RewardType, first.is_single_reward ? first.identifier : rewards.Count);
        BTN_Reward.SceneObject.SetActive(isBox);
        GO_Twinkle.SetActive(first.RewardType is ELeaderBoardRewardType.Box_Platinum or ELeaderBoardRewardType.Box_Diamond);
    }
}
