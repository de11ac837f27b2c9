/*
 * Builds and animates the ranking board of one day. Init takes the context that the later steps
 * read, draws grade, day, time and rows, then starts Co_Show, which plays the entry clip, the gain
 * of points and the change of day one after another with input locked. After that Co_RefreshTime
 * counts down to the due date, and ShowEnd swaps the header for the button that closes the day.
 * Meanwhile LateUpdate keeps the player's row in view as long as _panelOffset isn't Free. Button
 * presses go back to the context.
 */
using System.Collections;
using Coilrun.Popup;
using Coilrun.Util;
using Engine;
using Engine.Content;
using Engine.Lettering;
using Engine.Motion;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.Core;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.LeaderBoard.UI;

/// <summary>
/// The ranking of a day. After a match the points fly into the player's row, which climbs past those he has beaten. When the day is
/// over, it is closed here.
/// </summary>
public sealed partial class LeaderBoardView : LeaderBoardView_Base, IAutoPlayable, IClosable
{
    private const string ANI_FADE_IN = "Fade_In";
    private const string ANI_TRANSITION = "Transition";

    private readonly List<LeaderBoardRankPanel> _panelList = [];
    private LeaderBoardViewContext _context = null!; // by Init
    /// <summary>
    /// Stays null when no ranker is the player; LateUpdate then holds nothing.
    /// </summary>
    private LeaderBoardRankPanel? _playerPanel;
    /// <summary>
    /// While this isn't Free, LateUpdate sets the scroll position anew each frame, so the list
    /// can't be moved by hand.
    /// </summary>
    private EPanelOffset _panelOffset;

    /// <summary>Set by the template like all below.</summary>
    public CanvasGroup CanvasGroup { get; init; } = null!;

    public Animator Animator { get; init; } = null!;

    public AnimationTrigger AniTrigger { get; init; } = null!;

    public LeaderBoardRankPanel Row { get; init; } = null!;

    public IReadOnlyList<LeaderBoardDayPoint> DayPointList { get; init; } = [];

    /// <summary>How the player's row climbs, and how points fly to it.</summary>
    public Curve MoveCurve { get; init; } = null!;

    /// <summary>
    /// ShowEnd turns BTN_CloseDay on, and from then on closing the day goes before leaving.
    /// </summary>
    Button IAutoPlayable.NextButton => BTN_CloseDay.IsActiveAndEnabled ? BTN_CloseDay : Exit;

    private bool IsTimeOver => _context.DueDate <= User.LocalNow;

    // Whoever opens it himself leaves by the cross.
    private Button Exit => _context.EnterType == EEnterType.Manual_Entry ? BTN_Close : BTN_Continue;

    void IClosable.Close() => _context.Hide();

    public void Init(LeaderBoardViewContext context)
    {
        _context = context;
        AniTrigger.AddAction(1, static () => SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.LeaderBoard_Transition_Trophy_Show));
        // Must come before ShowEnd below, which switches BTN_CloseDay on again.
        foreach (var button in new[] { BTN_CloseDay, BTN_Continue, BTN_Close }) button.SceneObject.SetActive(false);
        CLS_CheatButtons.GO_Self.SetActive(context is { AddMinutes_Cheat: not null, EnterType: EEnterType.Auto_Entry or EEnterType.Manual_Entry });
        CLS_End.GO_Self.SetActive(false);
        bool isNewDay = context.EnterType == EEnterType.Refresh_Day;
        // On a new day the board opens with the state before it: with Day 5 and a promotion to
        // grade value 3, it starts from day 4 and grade value 2.
        RefreshGrade(isNewDay && context.IsPromoted ? context.Grade - 1 : context.Grade);
        LeaderBoardDayPoint.Refresh(DayPointList, isNewDay ? context.Day - 1 : context.Day);
        RefreshTime();
        CreatePanel();
        // A Score_Review gets no end screen even when time is up; its exit stays BTN_Continue.
        if (IsTimeOver && context.EnterType != EEnterType.Score_Review) ShowEnd();
        StartRoutine(Co_Show());
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (button == BTN_Continue || button == BTN_Close) _context.Hide();
        else if (button == BTN_CloseDay) _context.CloseDay();
        else if (button == CLS_Grade.BTN_Grade) _context.ShowGradeView();
        else if (button == CLS_CheatButtons.BTN_24Hour) _context.AddMinutes_Cheat?.Invoke(24 * 60);
        else if (button == CLS_CheatButtons.BTN_1Hour) _context.AddMinutes_Cheat?.Invoke(60);
        else if (button == CLS_CheatButtons.BTN_10Miniute) _context.AddMinutes_Cheat?.Invoke(10);
        else if (button == CLS_CheatButtons.BTN_AddScore10) _context.AddScore_Cheat?.Invoke(10);
    }

    protected override void LateUpdate()
    {
        // Scrolling comes first, so that the two steps after it judge by this frame's position.
        if (_playerPanel is not null && _panelOffset != EPanelOffset.Free) HoldPlayer(_playerPanel.Place);
        AdaptPromotionZone();
        AdaptShadow();
    }

    private void RefreshGrade(ELeaderBoardGrade grade)
    {
        CLS_Grade.IMG_Icon.Picture = LeaderBoardUtil.GetGradeIcon(grade);
        CLS_Grade.TMP_Rank.Locale = LeaderBoardUtil.GetGradeText(grade);
        CLS_Grade.BTN_Grade.Surface = Host.Content.Theme.Find<SurfaceStyle>($"card-{LeaderBoardUtil.GetGradePaint(grade)}-raised");
    }

    // Before a climb the rows stand as they stood before the match.
    private void CreatePanel()
    {
        // A copy, so that the reordering leaves the context's ranking as it is.
        var ranking = _context.Ranking.ToList();
        if (HasGained && _context.NewRank < _context.PreRank)
        {
            // Ranks count from 1, indexes from 0. For a climb from rank 7 to 3 the player is taken
            // out at index 2 and put in at index 6, so those who are now 4th to 7th stand 3rd to
            // 6th again.
            ranking.RemoveAt(_context.NewRank - 1);
            ranking.Insert(_context.PreRank - 1, _context.NewPlayer);
        }

        for (int i = 0; i < ranking.Count; i++)
        {
            // If a copy can't be made, the board ends there, and InitPromotionZone goes by the
            // panels that exist.
            if (ObjectUtil.Instantiate(Row, VLG_Content.Transform) is not { } panel) break;
            panel.SceneObject.SetActive(true);
            panel.Init(SR_Board.Place);
            // After a gain the player's row starts with his old score, even if his rank stayed the
            // same. Null lets FaceOf take the ranker's own score.
            panel.Refresh(FaceOf(ranking[i], i + 1, HasGained && ranking[i].IsPlayer ? _context.PrePlayer.Score : null));
            _panelList.Add(panel);
            if (ranking[i].IsPlayer) _playerPanel = panel;
        }

        InitPromotionZone();
        // Until they lie in their places, all rows would be in view.
        SR_Board.Place.Rebuild();
    }

    private void InitPromotionZone()
    {
        // The line needs rows on both sides: with 10 rows, a PromotionRank of 1 to 9 shows it, 0
        // or 10 hides it.
        bool hasZone = _context.PromotionRank > 0 && _context.PromotionRank < _panelList.Count;
        CLS_PromotionPanel.GO_Self.SetActive(hasZone);
        // Behind the row that all others are copies of.
        if (hasZone) CLS_PromotionPanel.RTF_Self.SiblingIndex = _context.PromotionRank + 1;
        foreach (var text in new[] { CLS_PromotionPanel.TMP_Zone, CLS_PromotionPanel_Follow_Top.TMP_Zone, CLS_PromotionPanel_Follow_Bottom.TMP_Zone })
            text.Localize(LocaleKey.LEADERBOARD_PROMOTION_DESC, _context.PromotionRank);
    }

    /// <summary>
    /// The rank given is that of the place shown, which before a climb differs from the final one.
    /// BestScore still comes from the final ranking.
    /// </summary>
    private LeaderBoardRankFace FaceOf(LeaderBoardRanker ranker, int rank, int? score = null) => new()
    {
        RankerType = ranker.IsPlayer ? ERankerPanelType.Player : rank <= _context.PromotionRank ? ERankerPanelType.Upper : ERankerPanelType.Under,
        Rank = rank,
        Name = RichText.Plain(ranker.Name ?? ""),
        Profile = _context.GetProfile(ranker),
        Score = score ?? ranker.Score,
        BestScore = _context.Ranking[0].Score,
        Rewards = _context.GetRankingDataList(rank),
        ShowInfo = place => _context.ShowRewardInfo(rank, place, (RectTransform)Transform),
    };

    private IEnumerator Co_Show()
    {
        _panelOffset = HasGained && _context.NewRank < _context.PreRank ? EPanelOffset.Center : EPanelOffset.Bottom;
        CanvasGroup.IsInteractable = false;
        var icons = HasGained ? SpreadScoreFX() : [];
        Animator.Play(_context.EnterType == EEnterType.Score_Review ? ANI_TRANSITION : ANI_FADE_IN);
        // Gives the animator a frame to enter the clip, since NormalizedTime could still tell of
        // the state before.
        yield return null;
        while (Animator.NormalizedTime < 1) yield return null;
        if (HasGained) yield return Co_GainScore(icons);
        if (_context.EnterType == EEnterType.Refresh_Day) yield return Co_RefreshDay();
        CanvasGroup.IsInteractable = true;
        _panelOffset = EPanelOffset.Free;
        Exit.SpringUp();
        yield return Co_RefreshTime();
    }

    private IEnumerator Co_RefreshTime()
    {
        // If time was over from the start, the loop is skipped and ShowEnd runs a second time,
        // which only sets the same things again.
        while (!IsTimeOver)
        {
            RefreshTime();
            yield return null;
        }

        RefreshTime();
        if (_context.EnterType != EEnterType.Score_Review) ShowEnd();
    }

    private void RefreshTime()
    {
        CLS_Grade.TMP_LeftTime.SceneObject.SetActive(!IsTimeOver);
        CLS_Grade.GO_TimeEnd.SetActive(IsTimeOver);
        if (!IsTimeOver) CLS_Grade.TMP_LeftTime.Value = TimeUtil.GetRemainTimeText(_context.DueDate - User.LocalNow);
    }

    // The day is over: what it brought takes the place of its head.
    private void ShowEnd()
    {
        TMP_Title.Locale = LocaleKey.LEADERBOARD_END_TITLE;
        CLS_Grade.GO_Self.SetActive(false);
        BTN_Continue.SceneObject.SetActive(false);
        BTN_CloseDay.SceneObject.SetActive(true);
        var rewards = _context.GetRankingDataList(_context.NewRank);
        LBL_CloseDay.Locale = rewards is null ? LocaleKey.CONTINUE : LocaleKey.TIER_REWARD;
        CLS_End.GO_Self.SetActive(rewards is { Count: > 0 });
        // Null and an empty list both end here with CLS_End hidden; otherwise the first reward
        // alone gives the picture.
        if (rewards is not [var first, ..]) return;
        CLS_End.IMG_Prize.Picture = LeaderBoardUtil.GetRewardIcon(first.RewardType);
        CLS_End.TMP_Prize.Localize(LocaleKey.LEADERBOARD_REWARD_DESC, _context.NewRank);
    }

    private void HoldPlayer(RectTransform row)
    {
        var (content, view) = (VLG_Content.Place, SR_Board.Place);
        float free = content.Height - view.Height;
        // A list that fits has nothing to scroll, and free is the divisor below.
        if (free <= 0) return;
        // What is to be seen above his row: half of the list, or all that leaves room for the button and the line of those who rise.
        float below = VLG_Content.Padding.Y + (_context.NewRank <= _context.PromotionRank ? CLS_PromotionPanel.RTF_Self.Height + VLG_Content.Gap : 0);
        float above = _panelOffset == EPanelOffset.Center ? view.Height / 2 : view.Height - below - (row.Height / 2);
        // Position is 1 at the top and 0 at the end. With a content of 2000, a view of 800 and the
        // row at -1000, Center gives (1000 - 400) / 1200 = 0.5, so Position is 0.5. The clamp
        // stops at the edges for rows near the first or last.
        SR_Board.Position = 1 - Math.Clamp((-row.AnchoredPosition.Y - above) / free, 0, 1);
    }

    // Where rows go on, the list fades.
    private void AdaptShadow()
    {
        // Each shadow goes out within the last tenth before its own edge.
        GO_Shadow_Top.SetActive(SR_Board.Position < 0.9f);
        GO_Shadow_Bot.SetActive(SR_Board.Position > 0.1f);
    }

    // While the line is out of view, one of its copies tells where it is.
    private void AdaptPromotionZone()
    {
        bool hasZone = CLS_PromotionPanel.GO_Self.ActiveSelf;
        // Higher on the screen means a greater Y: a line above the top copy has been scrolled out
        // upward, one under the bottom copy is still to come.
        float line = CLS_PromotionPanel.RTF_Self.Position.Y;
        CLS_PromotionPanel_Follow_Top.GO_Self.SetActive(hasZone && line > CLS_PromotionPanel_Follow_Top.RTF_Self.Position.Y);
        CLS_PromotionPanel_Follow_Bottom.GO_Self.SetActive(hasZone && line < CLS_PromotionPanel_Follow_Bottom.RTF_Self.Position.Y);
    }
}
