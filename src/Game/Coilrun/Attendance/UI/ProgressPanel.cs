/*
 * Draws the track from a ProgressPanelModel and plays its changes. SetView comes first, as
 * everything else reads the model it stores. For an entrance, ReadyToStartShowSequence then hides
 * the parts and StartShowSequence brings them back. StartGaugebarSequence counts a day and
 * StartReceiveSequence stamps a reward; both find the cell by its day and report through a
 * callback. The model is kept, not copied, so changes made in it show at the next redraw.
 */
using System.Collections;
using System.Globalization;
using System.Numerics;
using Engine.Motion;
using Engine.UI;
using Ostrel.Util;

namespace Coilrun.Attendance.UI;

/// <summary>The track below the week: how many days the player came, and what they bring.</summary>
public sealed class ProgressPanel : ProgressPanel_Base
{
    private const string PROGRESS_REWARDUI_PATH = "Attendance/ProgressRewardUI";
    private const float ShowTime = 0.2f; // seconds, as all below
    private const float ShowPause = 0.08f;
    private const float FirstFillTime = 0.4f;
    private const float FillTime = 0.3f;
    private const float CountTime = 0.2f;
    private const float CountScale = 2;

    /// <summary>
    /// Grows when a track has more rewards and never shrinks; cells beyond the current track are
    /// switched off and used again later.
    /// </summary>
    private readonly List<ProgressRewardUI> _rewardUIs = [];
    private ProgressPanelModel _data = null!; // by SetView
    private Action<RewardUI> _showInfo = null!;

    /// <summary>
    /// The cast keeps the fraction: 7 days of 28 put the gauge at 0.25.
    /// </summary>
    private float Progress => _data.CumulativeDay / (float)_data.MaxReceiveDay;

    /// <param name="data">The player's track.</param>
    /// <param name="showInfo">He presses a reward.</param>
    public void SetView(ProgressPanelModel data, Action<RewardUI> showInfo)
    {
        (_data, _showInfo) = (data, showInfo);
        ApplyDataToView();
    }

    public void ApplyDataToView()
    {
        ApplyDataToCelender();
        SLD_Gaugebar.Value = Progress;
        ApplyDataToRewardUI();
    }

    /// <summary>
    /// Call it after SetView, which creates the cells and fills the gauge; the other way round, new
    /// cells would miss the hiding and the gauge would start full.
    /// </summary>
    public void ReadyToStartShowSequence()
    {
        SLD_Gaugebar.Transform.LocalScale = GO_Calendar.Transform.LocalScale = Vector3.Zero;
        foreach (var reward in _rewardUIs) reward.Transform.LocalScale = Vector3.Zero;
        SLD_Gaugebar.Value = 0;
    }

    public void StartShowSequence(Action doneCallback) => StartRoutine(Co_Show(doneCallback));

    /// <summary>Counts another day.</summary>
    /// <param name="receiveDay">The new count: a reward there shows that it was reached.</param>
    /// <param name="doneCallback">Called at the end.</param>
    public void StartGaugebarSequence(int receiveDay, Action doneCallback) => StartRoutine(Co_Count(receiveDay, doneCallback));

    /// <summary>Stamps a reward.</summary>
    public void StartReceiveSequence(int receiveDay, Action doneCallback)
    {
        // A day without a reward has nothing to stamp, but the callback still runs, so the
        // caller's sequence goes on.
        if (GetProgressRewardUI(receiveDay) is not { } reward)
        {
            doneCallback();
            return;
        }

        reward.StartReceiveSequence(() =>
        {
            // The callback comes before the redraw, so a state that it changes in the model is
            // already shown by it.
            doneCallback();
            ApplyDataToRewardUI();
        });
    }

    /// <summary>From where the coins of a reward fly.</summary>
    public Vector3 GetCurrencyPos(int receiveDay) => GetProgressRewardUI(receiveDay)?.RewardUIPoint ?? Vector3.Zero;

    private ProgressRewardUI? GetProgressRewardUI(int receiveDay) => _rewardUIs.Find(reward => reward.RewardDay == receiveDay);

    private void ApplyDataToCelender() => TMP_UserCumulativeDay.Value = _data.CumulativeDay.ToString(CultureInfo.InvariantCulture);

    private void ApplyDataToRewardUI()
    {
        // The next track may be longer than this one.
        while (_rewardUIs.Count < _data.Rewards.Count
            && ObjectUtil.OpenView<ProgressRewardUI>(PROGRESS_REWARDUI_PATH, Transform) is { } added) _rewardUIs.Add(added);
        // Rewards stand by their day, not by their index. With ends at -300 and 300 and a last day
        // of 28, day 7 lies at -300 + 600 * 7 / 28 = -150, just where the gauge ends on that day.
        Vector2 min = RTF_GaugebarPointMin.AnchoredPosition, max = RTF_GaugebarPointMax.AnchoredPosition;
        for (int i = 0; i < _rewardUIs.Count; i++)
        {
            var reward = _rewardUIs[i];
            reward.SceneObject.SetActive(i < _data.Rewards.Count);
            if (i >= _data.Rewards.Count) continue;
            var row = _data.Rewards[i];
            int day = row.reward_day;
            reward.SetView(
                new RewardUIModel(_data.GetRewardState(day), row.RewardType, row.reward_value, day), day == _data.MaxReceiveDay, _showInfo);
            ((RectTransform)reward.Transform).AnchoredPosition = min with { X = min.X + ((max.X - min.X) * day / _data.MaxReceiveDay) };
        }
    }

    private IEnumerator Co_Show(Action doneCallback)
    {
        // The last Prepend comes first: gauge, calendar, then the rewards. Each starts 0.08
        // seconds after the one before, though growing takes 0.2, so they overlap.
        foreach (var part in _rewardUIs.Select(static reward => reward.Transform).Prepend(GO_Calendar.Transform).Prepend(SLD_Gaugebar.Transform))
        {
            part.ScaleTo(1, ShowTime).Ease(EEase.OutBack);
            yield return CoroutineUtil.WaitForSeconds(ShowPause);
        }

        yield return SLD_Gaugebar.SlideTo(Progress, FirstFillTime).Ease(EEase.OutExpo);
        doneCallback();
    }

    /// <summary>
    /// The model must hold the new count before this runs: number and gauge are read from it, and
    /// receiveDay merely picks the reward. Reward states are not redrawn here.
    /// </summary>
    private IEnumerator Co_Count(int receiveDay, Action doneCallback)
    {
        yield return GO_Calendar.Transform.ScaleTo(CountScale, CountTime).Ease(EEase.OutExpo).Loop(ELoop.Yoyo, 2);
        ApplyDataToCelender();
        yield return SLD_Gaugebar.SlideTo(Progress, FillTime).Ease(EEase.OutExpo);
        // Holds the routine until the dot has pulsed; a day without a reward goes straight to the
        // callback.
        if (GetProgressRewardUI(receiveDay) is { } reward) yield return CoroutineWaiter.Call(reward.StartReadySequence);
        doneCallback();
    }
}
