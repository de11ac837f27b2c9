/*
 * Builds the ranking screen from its context and plays the opening as a chain of coroutines. Init
 * lays out a card for each racer, by the past ranking if there is one, and starts Co_Open, which
 * reveals the title and brings the player's card into view. With a past ranking it goes on to
 * Co_Climb, which moves that card to its present place. A card's index in _rankCardPanels is its
 * rank minus one and also decides its position, so order, rank and position have to change
 * together.
 */
using System.Collections;
using System.Numerics;
using Coilrun.Popup;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.Util;

namespace Coilrun.SessionEvent.Restaurant.UI;

/// <summary>
/// The ranking of the race, in its restaurant. Whoever has gained places sees his card climb past those he has beaten. When the
/// race is over, it says what he has won.
/// </summary>
public sealed class RestaurantLeaderBoardView : RestaurantLeaderBoardView_Base, IAutoPlayable, IClosable
{
    private const float SignTime = 0.2f; // seconds, like all times below
    private const float FigureTime = 0.2f;
    private const float Pause = 0.01f;
    private const float LiftTime = 0.5f;
    private const float ClimbTime = 1;
    private const float RoomTime = 0.3f;
    private const float LeastTick = 0.001f;
    /// <summary>
    /// Not a time: the space above the first card and below the last.
    /// </summary>
    private const float ListEdge = 16;

    private readonly List<RestaurantRankCardPanel> _rankCardPanels = [];
    private RestaurantLeaderBoardViewContext? _context;
    private TouchBlocker? _blocker;

    /// <summary>Set by the template like what follows.</summary>
    public RestaurantMultiplierPanel MultiplierPanel { get; init; } = null!;

    public RestaurantEndRewardPanel EndRewardPanel { get; init; } = null!;

    /// <summary>Stands for each racer.</summary>
    public RestaurantRankCardPanel Card { get; init; } = null!;

    /// <summary>From one card to the next.</summary>
    public float Pitch { get; init; }

    /// <summary>The margin of the list when the race is over.</summary>
    public Vector4 EndMargin { get; init; }

    /// <summary>
    /// Once the race is over Close stays hidden, so the choice falls to Claim, or to Leave when the
    /// place wins nothing.
    /// </summary>
    Button IAutoPlayable.NextButton =>
        BTN_Close.IsActiveAndEnabled ? BTN_Close : CLS_BottomBar.BTN_Claim.IsActiveAndEnabled ? CLS_BottomBar.BTN_Claim : CLS_BottomBar.BTN_Leave;

    void IClosable.Close() => _context?.OnClose();

    public void Init(RestaurantLeaderBoardViewContext context)
    {
        _context = context;
        foreach (var button in new[] { BTN_Close, BTN_Guide }) button.SceneObject.SetActive(false);
        ShowCards(context.PastRankCards ?? context.RankCards, context);
        MultiplierPanel.SceneObject.SetActive(!context.IsOver);
        EndRewardPanel.SceneObject.SetActive(context.IsOver);
        CLS_BottomBar.GO_Self.SetActive(context.IsOver);
        if (context.IsOver) ShowEnd(context);
        else MultiplierPanel.Init(context.MultiplierDatas, context.PlayerMultiplierIndex, context.GetRemainingLiveTime);
        // Has to follow the cards and the end margin, because Co_Open measures scroll positions on
        // this layout.
        SR_Rank.Place.Rebuild();
        StartRoutine(Co_Open(context));
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (button == BTN_Guide) _context?.OnShowGuide();
        else _context?.OnClose();
    }

    /// <summary>
    /// An opening cut short may not reach its own Unblock, and the blocker would stay up.
    /// </summary>
    protected override void OnDisabled() => Unblock();

    private void ShowCards(IReadOnlyList<RankCardData> cards, RestaurantLeaderBoardViewContext context)
    {
        Card.SceneObject.SetActive(false);
        foreach (var data in cards)
        {
            if (ObjectUtil.Instantiate(Card, RTF_RankContent) is not { } panel) return;
            panel.SceneObject.SetActive(true);
            panel.SetView(data, context.GetProfile(data), context.GetRewardData(data.Rank));
            panel.Place.AnchoredPosition = PlaceOf(_rankCardPanels.Count);
            _rankCardPanels.Add(panel);
        }

        // With a Pitch of 100, five cards need 500 + 32 = 532.
        RTF_RankContent.Height = (cards.Count * Pitch) + (2 * ListEdge);
    }

    private void ShowEnd(RestaurantLeaderBoardViewContext context)
    {
        int rank = FindPlayer(context.RankCards).Rank;
        var reward = context.GetRewardData(rank);
        SR_Rank.Place.Margin = EndMargin;
        EndRewardPanel.Init(rank, reward);
        CLS_BottomBar.BTN_Claim.SceneObject.SetActive(reward is not null);
        CLS_BottomBar.BTN_Leave.SceneObject.SetActive(reward is null);
    }

    private IEnumerator Co_Open(RestaurantLeaderBoardViewContext context)
    {
        // Works only while the ranks run 1, 2, 3 without gaps in the order of the cards.
        var player = _rankCardPanels[FindPlayer(context.PastRankCards ?? context.RankCards).Rank - 1];
        float middle = SR_Rank.PositionOf(player.Place);
        SR_Rank.Position = context.IsLiveFirstOpen ? 1 : middle;
        _blocker = TemporaryViewHelper.CreateTouchBlocker();
        yield return Co_ShowTitle();
        if (context.IsLiveFirstOpen) yield return SR_Rank.ScrollTo(middle, ClimbTime).Ease(EEase.InOutExpo);
        Unblock();
        if (!context.IsOver) BTN_Close.SpringUp();
        BTN_Guide.SpringUp();
        // Starts from the past rank, since the cards were laid out by the past ranking.
        if (context.PastRankCards is { } past) yield return Co_Climb(context, FindPlayer(past), FindPlayer(context.RankCards));
    }

    private IEnumerator Co_ShowTitle()
    {
        RectTransform[] figures = [RTF_Waiter, RTF_Meat, RTF_Cloche, RTF_Feed];
        foreach (var figure in figures) figure.LocalScale = Vector3.Zero;
        IMG_Title.Color = Color.White.WithAlpha(0);
        yield return IMG_Title.FadeTo(1, SignTime);
        for (int i = 0; i < figures.Length; i++)
        {
            yield return CoroutineUtil.WaitForSeconds(Pause);
            // Waited for, because the endless loop that follows scales the same figure.
            yield return figures[i].ScaleTo(1, FigureTime).Ease(EEase.OutBack);
            // Each breathes in its own time.
            figures[i].ScaleTo(1.05f, 1 + (0.1f * i)).Loop(ELoop.Yoyo);
        }
    }

    private IEnumerator Co_Climb(RestaurantLeaderBoardViewContext context, RankCardData before, RankCardData now)
    {
        var card = _rankCardPanels[before.Rank - 1];
        // Out of the scrolled content, the card keeps its place while the list moves. A card 100
        // high in a list 700 high gets an offset of -300.
        yield return card.EscapeFromParent(SR_Rank.Transform, (card.Place.Height - SR_Rank.Place.Height) / 2, LiftTime);

        // The other cards pass below the player's.
        _blocker = TemporaryViewHelper.CreateTouchBlocker();
        card.StartRankScoreChange(before, now, ClimbTime);
        // Runs beside the score change and the scroll; only the scroll is waited for.
        StartRoutine(Co_Tick(before.Rank - now.Rank));
        // The list still has its old order here, so this index finds the rival whose place the
        // player takes.
        yield return SR_Rank.ScrollTo(SR_Rank.PositionOf(_rankCardPanels[now.Rank - 1].Place), ClimbTime).Ease(EEase.OutExpo);

        _rankCardPanels.Remove(card);
        _rankCardPanels.Insert(now.Rank - 1, card);
        // From rank 5 to 2, the card goes from index 4 to 1, and the cards now at 2, 3 and 4 each
        // move down one Pitch. They take as long as the player's card needs to land in the gap.
        for (int i = now.Rank; i < before.Rank; i++) _rankCardPanels[i].MoveDown(Pitch, RoomTime);
        yield return card.MoveToPoint(RTF_RankContent, PlaceOf(now.Rank - 1), RoomTime);

        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.RestaurantEvent_Swap_Rank_Card);
        // Rewards belong to places, not racers, so the cards that were passed need new ones too.
        for (int i = 0; i < _rankCardPanels.Count; i++) _rankCardPanels[i].SetRank(i + 1, context.GetRewardData(i + 1));
        card.StartViewTween();
        Unblock();
    }

    // One for each place, faster and faster.
    private static IEnumerator Co_Tick(int places)
    {
        float longest = ClimbTime / places;
        for (int i = 0; i < places; i++)
        {
            // No wait exceeds an equal share of ClimbTime. For four places the first takes 0.25
            // seconds, the third only about 0.009.
            yield return CoroutineUtil.WaitForSeconds(float.Lerp(longest, LeastTick, EEase.OutExpo.Evaluate((float)i / places)));
            SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.RestaurantEvent_Rank_Change);
        }

        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.RestaurantEvent_Rank_Change_Done);
    }

    /// <summary>
    /// Throws if no card is the player's, so both rankings must contain him.
    /// </summary>
    private static RankCardData FindPlayer(IEnumerable<RankCardData> cards) => cards.First(static card => card.IsPlayerCard);

    private Vector2 PlaceOf(int index) => new(0, -ListEdge - (index * Pitch));

    /// <summary>
    /// Also runs when no blocker is up; clearing the field keeps one from being closed twice.
    /// </summary>
    private void Unblock()
    {
        TemporaryViewHelper.CloseTouchBlocker(_blocker);
        _blocker = null;
    }
}
