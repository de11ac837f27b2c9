using System.Numerics;
using Engine;
using Engine.Content;
using Engine.Motion;
using Engine.UI;

namespace Coilrun.Attendance.UI;

/// <summary>The week as a snake: six days are its body, the seventh its head.</summary>
[OwnPlace(typeof(RectTransform))]
public sealed class WeeklyPanel : Component
{
    private const float ShowTime = 0.2f; // seconds, as all below
    private const float ShowPause = 0.1f;
    private const float BumpTime = 0.12f;
    private const float BumpPause = 0.09f;
    private const float BumpScale = 1.1f;

    private IReadOnlyList<IDayCell> _days = [];
    private WeeklyPanelModel _data = null!; // by SetView
    private Action _onClaim = null!;
    private Action<RewardUI> _showInfo = null!;
    private RectTransform? _lifted;

    /// <summary>Set by the template like what follows.</summary>
    public IReadOnlyList<DailyNormalRewardUI> NormalRewardUIs { get; init; } = [];

    public DailySpecialRewardUI SpecialRewardUI { get; init; } = null!;

    /// <param name="data">The player's week.</param>
    /// <param name="onClaim">He presses today's gift.</param>
    /// <param name="showInfo">He presses any other.</param>
    public void SetView(WeeklyPanelModel data, Action onClaim, Action<RewardUI> showInfo)
    {
        _days = [.. NormalRewardUIs, SpecialRewardUI];
        (_data, _onClaim, _showInfo) = (data, onClaim, showInfo);
        ApplyDataToView();
    }

    public void ApplyDataToView()
    {
        var piles = new RewardPiles();
        for (int i = 0; i < _days.Count; i++) _days[i].SetView(Describe(i + 1), piles, _onClaim, _showInfo);
    }

    public void ReadyToStartShowSequence()
    {
        foreach (var day in _days) day.Transform.LocalScale = Vector3.Zero;
    }

    /// <summary>Lets the days pop up.</summary>
    public void StartShowSequence(Action doneCallback)
    {
        var show = new Sequence();
        foreach (var day in _days) show.Insert(0, ((Component)day).ScaleTo(1, ShowTime).Ease(EEase.OutBack));
        show.Interval(ShowPause).Call(doneCallback);
    }

    /// <summary>Stamps a day.</summary>
    public void StartReceiveSequence(int receiveDay, Action doneCallback)
    {
        if (Find(receiveDay) is not { } day)
        {
            doneCallback();
            return;
        }

        day.StartReceiveSequence(() =>
        {
            doneCallback();
            ApplyDataToView();
            Swallow(receiveDay);
        });
    }

    /// <summary>From where the coins of a day fly.</summary>
    public Vector3 GetCurrencyPos(int rewardDay) => Find(rewardDay)?.RewardUIPoint ?? Vector3.Zero;

    /// <summary>Lifts the next day over the dark, until it is lowered.</summary>
    /// <param name="order">Of the canvas that it shall have.</param>
    public void LiftNextDay(int order)
    {
        _lifted = Find(_data.ReceiveDay)?.Transform as RectTransform;
        if (_lifted is not null) _lifted.Order = order;
    }

    public void LowerDay()
    {
        if (_lifted is not null) _lifted.Order = null;
    }

    // What the snake has taken runs through its body up to the head.
    private void Swallow(int day)
    {
        for (int i = day; i < _days.Count; i++)
            ((Component)_days[i]).ScaleTo(BumpScale, BumpTime).Ease(EEase.OutQuad).Loop(ELoop.Yoyo, 2).Delay((i - day) * BumpPause);
    }

    private IDayCell? Find(int day) => _days.ElementAtOrDefault(day - 1);

    private DayUIModel Describe(int day)
    {
        var rows = _data.GetRewards(day) ?? [];
        var state = _data.GetRewardState(day);
        return new DayUIModel(
            day,
            [.. rows.Select(row => new RewardUIModel(state, row.RewardType, row.reward_value, day))],
            rows.Any(static row => row.is_special),
            _data.IsNextClaimable(day),
            _data.IsClaimable(day));
    }
}
