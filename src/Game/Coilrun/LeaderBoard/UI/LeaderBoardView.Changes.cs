/*
 * Plays the changes on the ranking screen as coroutines that wait for one another. SpreadScoreFX
 * scatters icons from the match's ranking, and Co_GainScore takes that list, lets the icons fly to
 * the player's row, counts up the score and, if the rank improved, has the row climb and turn
 * over. Co_RefreshDay shows the step to a new day, with the new grade first if there is one. They
 * share the context, the list of rows and the player's row.
 */
using System.Collections;
using System.Numerics;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.Util;

namespace Coilrun.LeaderBoard.UI;

/// <summary>What the player sees change: points that a match won, ranks that he climbs, the next day.</summary>
public sealed partial class LeaderBoardView
{
    private const int MaxIcons = 10;
    private const float LargeIcon = 1.1f;
    private const int LongClimb = 10; // ranks
    private const float LongClimbTime = 1; // seconds, like all below
    private const float ClimbTime = 0.5f;
    private const float AbsorbTime = 0.5f;
    private const float EndTime = 0.5f;
    private const float DayTime = 1;

    /// <summary>
    /// The "or" belongs to the pattern, so a higher score is required for both ways of entering.
    /// </summary>
    private bool HasGained =>
        _context.EnterType is EEnterType.Manual_Entry or EEnterType.Score_Review && _context.NewPlayer.Score > _context.PrePlayer.Score;

    private IEnumerator Co_GainScore(List<Image> icons)
    {
        yield return Co_AbsorbScoreFX(icons);
        if (_playerPanel is not { } player) yield break;
        // Rank 1 is the best, so an equal or larger number means no climb. The count is then
        // started but not waited for.
        if (_context.NewRank >= _context.PreRank)
        {
            StartRoutine(player.Co_ShowScore(FaceOf(_context.NewPlayer, _context.NewRank)));
            yield break;
        }

        // Still with the old rank, because the row hasn't moved yet; the flip after the climb
        // reveals the new one.
        yield return player.Co_ShowScore(FaceOf(_context.NewPlayer, _context.PreRank));
        yield return Co_Climb(player);
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.LeaderBoard_Rank_Change_Done);
        yield return player.Co_Flip(FaceOf(_context.NewPlayer, _context.NewRank));
        yield return CoroutineUtil.WaitForSeconds(EndTime);
    }

    private IEnumerator Co_Climb(LeaderBoardRankPanel player)
    {
        // Ranks count from 1, the list from 0. The rows still stand in the old order, while
        // Ranking already has the new one.
        var (start, end) = (_context.PreRank - 1, _context.NewRank - 1);
        var target = _panelList[end].Place.AnchoredPosition;
        // From here on the rows are moved by hand.
        VLG_Content.Enabled = false;
        // Last among its siblings, the row is drawn over those it passes. With the layout still
        // on, this would also change its place.
        player.Transform.SetAsLastSibling();
        yield return player.ScaleTo(1.06f, 0.3).Ease(EEase.OutBack);
        // Rows between the two places go down by one. From rank 5 to 2, i runs from 1 to 3: the
        // row of rank 2 takes the place below and then shows Ranking[2] as rank 3. AdaptPlayer
        // only notes this, so positions read here are still the old ones, and it must be called
        // before the player's row moves.
        for (int i = end; i < start; i++)
        {
            var below = _panelList[i + 1].Place.AnchoredPosition;
            _panelList[i].AdaptPlayer(player, below.Y, FaceOf(_context.Ranking[i + 1], i + 2));
        }

        // A climb of exactly 10 ranks still takes the short time.
        float time = start - end > LongClimb ? LongClimbTime : ClimbTime;
        yield return player.Place.AnchorTo(target, time).Ease(MoveCurve);
        yield return player.ScaleTo(1, 0.2).Ease(EEase.OutBack);
    }

    // From the points of the match, as many as were won.
    private List<Image> SpreadScoreFX()
    {
        var icons = new List<Image>();
        if (_context.Result is not { } result) return icons;
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.LeaderBoard_Crown_Icon_Create);
        // One icon per point up to ten: 4 points give 4 icons, 25 give 10. Without a gain the loop
        // doesn't run.
        int count = Math.Min(_context.NewPlayer.Score - _context.PrePlayer.Score, MaxIcons);
        while (icons.Count < count)
        {
            if (ObjectUtil.Instantiate(result.ScoreImage, RTF_Icons) is not { } icon) break;
            // Starts on top of the match's own icon, from where it scatters around the anchor.
            icon.Transform.Position = result.ScoreImage.Transform.Position;
            icon.Transform.LocalScale = Vector3.Zero;
            double time = Host.Chance.Range(0.2f, 0.4f);
            icon.Place.AnchorTo(new Vector2(Host.Chance.Range(-100, 100), Host.Chance.Range(-100, 100)), time).Ease(EEase.OutCubic);
            icon.ScaleTo(Host.Chance.Range(1, 1.2f) * LargeIcon, time).Ease(EEase.OutBack);
            icons.Add(icon);
        }

        return icons;
    }

    private IEnumerator Co_AbsorbScoreFX(List<Image> icons)
    {
        if (_context.Result is not { } result) yield break;
        result.Hide();
        foreach (var icon in icons)
        {
            // The row gives no target while it is out of view, so the icon is removed instead of
            // flying.
            if (_playerPanel?.ScoreRTF is not { } score)
            {
                ObjectUtil.SafeDestroy(icon);
                continue;
            }

            double time = Host.Chance.Range(0.2f, 0.4f);
            // The scattering may still be going on, and would pull against the flight.
            icon.StopTweens();
            icon.ScaleTo(1, time);
            icon.MoveTo(score.Position, time).Ease(MoveCurve).OnDone(() =>
            {
                SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.LeaderBoard_Crown_Icon_Absorb);
                ObjectUtil.SafeDestroy(icon);
            });
        }

        // Longer than the slowest flight of 0.4 seconds, so the icons have arrived before the
        // score counts.
        yield return CoroutineUtil.WaitForSeconds(AbsorbTime);
    }

    private IEnumerator Co_RefreshDay()
    {
        yield return CoroutineUtil.WaitForSeconds(DayTime);
        if (_context.IsPromoted) yield return Co_UpdateGrade();
        // The points animate by comparing with the state they kept: from day 3 to 4, the third
        // shrinks and the fourth grows. That takes 0.6 seconds, within the wait that follows.
        LeaderBoardDayPoint.Refresh(DayPointList, _context.Day);
        yield return CoroutineUtil.WaitForSeconds(DayTime);
    }

    // The new grade appears out of a flash.
    private IEnumerator Co_UpdateGrade()
    {
        CLS_Grade.IMG_Mask.SceneObject.SetActive(true);
        CLS_Grade.IMG_Mask.Color = Color.White.WithAlpha(0);
        yield return CLS_Grade.IMG_Mask.FadeTo(1, 0.5);
        // Swapped while the mask is fully white, so the change itself isn't seen. The icon has
        // grown after 0.4 seconds, just before the mask has faded.
        RefreshGrade(_context.Grade);
        CLS_Grade.IMG_Icon.Transform.LocalScale = Vector3.Zero;
        CLS_Grade.IMG_Icon.ScaleTo(1, 0.4).Ease(EEase.OutBack);
        yield return CLS_Grade.IMG_Mask.FadeTo(0, 0.5);
        CLS_Grade.IMG_Mask.SceneObject.SetActive(false);
    }
}
