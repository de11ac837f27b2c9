using System.Numerics;
using Engine;
using Ostrel.LaunchOps.Ads;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Attendance;

/// <summary>Everything that the board knows of the player: his week, his track, and whether he has claimed before.</summary>
public sealed class AttendanceModel
{
    private const string ONBOARDING_KEY = "att_o_k";

    private static readonly LogClassPrinter Printer = new("AttendanceModel", "#fff8dc");

    public ProgressPanelModel ProgressPanelModel { get; } = new();

    public WeeklyPanelModel WeeklyPanelModel { get; } = new();

    /// <summary>The coins that a video brings while the board is open.</summary>
    public int RVBonusCoin { get; private set; }

    /// <summary>He has claimed a day before, and needs no guide.</summary>
    public bool IsCompleteOB { get; private set; }

    public bool CanClaimProgressRewardToday => ProgressPanelModel.CanClaimRewardToday();

    public int ProgressReceiveDay => ProgressPanelModel.CumulativeDay;

    public int WeeklyReceiveDay => WeeklyPanelModel.ReceiveDay;

    /// <param name="receiveReward">Pays whatever the board gives.</param>
    public void Init(ReceiveRewardEvent receiveReward)
    {
        bool isWeekKnown = AttendanceTimeTracker.Init();
        ProgressPanelModel.Init(receiveReward);
        WeeklyPanelModel.Init(receiveReward);
        // Whoever is in the middle of a week goes on there.
        if (!isWeekKnown && WeeklyReceiveDay > ATDWeeklyPanelData.START_REWARD_DAY) Defend();
        SetRVBonusCoin();
        LoadOnboardingData();
    }

    /// <summary>The board has something for the player: today's reward, one of the track, or days that he missed.</summary>
    public bool IsDue()
    {
        AttendanceTimeTracker.FollowClock(WeeklyReceiveDay);
        WeeklyPanelModel.CheckLastGroup();
        int today = AttendanceTimeTracker.GetDaysSinceStart();
        if (WeeklyReceiveDay == ATDWeeklyPanelData.START_REWARD_DAY && today == ATDWeeklyPanelData.LAST_REWARD_DAY + 1)
        {
            // He was here on all days of the last week, and a new one begins.
            AttendanceTimeTracker.ResetStartAccessDateTime();
            return true;
        }

        if (CanClaimProgressRewardToday)
        {
            Printer.Log("IsDue", "장기보상 받을게 남아있습니다.");
            return true;
        }

        return today >= WeeklyReceiveDay && !IsWeekDone(today);
    }

    /// <summary>Call it when the board opens.</summary>
    public void Open()
    {
        ProgressPanelModel.CheckLastGroup();
        WeeklyPanelModel.CheckLastGroup();
        WeeklyPanelModel.ReadToday();
        SetRVBonusCoin();
    }

    public bool CanClaimWeeklyReward(int receiveDay) => WeeklyPanelModel.GetRewardState(receiveDay) == ERewardState.CanReceived;

    /// <summary>Pays today's reward and counts the day.</summary>
    /// <param name="doneCallback">Called when the player has seen what he got.</param>
    public void ReceiveWeeklyReward(Vector3 currencyPos, bool isDouble, ERewardedPlacement placement, Action doneCallback)
    {
        int day = WeeklyReceiveDay;
        // Before the reward: achievements look at these when it is paid.
        MarkCompleteOnboarding();
        ProgressPanelModel.UpdateCumulativeData();
        WeeklyPanelModel.ReceiveReward(currencyPos, isDouble, placement, doneCallback);
        WeeklyPanelModel.UpdateReceiveData();
        AttendanceTimeTracker.ResetTomorrowMidnight(day);
    }

    /// <summary>The player missed at least a day.</summary>
    public bool IsAbsent()
    {
        int today = WeeklyPanelModel.Today;
        if (today <= WeeklyReceiveDay || IsWeekDone(today)) return false;
        Printer.Log("IsAbsent", $"단기보상받을날 : {WeeklyReceiveDay} < 출석한 날 :{today} / 이므로 결석처리됨");
        return true;
    }

    /// <summary>A video can save his week.</summary>
    public bool CanDefenceNextWeeklyReward() =>
        WeeklyPanelModel.GetRewards(WeeklyReceiveDay)?.Any(static row => row.can_defense) == true;

    /// <summary>The missed days are forgiven: the week goes on today.</summary>
    public void Defend()
    {
        AttendanceTimeTracker.ReverseStartDateTime(WeeklyReceiveDay);
        WeeklyPanelModel.ReadToday();
    }

    /// <summary>The week is lost: a new one begins today.</summary>
    public void Restart()
    {
        AttendanceTimeTracker.ResetStartAccessDateTime();
        WeeklyPanelModel.SetDataToUnDefence();
        WeeklyPanelModel.ReadToday();
    }

    // He has taken the seventh reward today. The next board waits for tomorrow.
    private bool IsWeekDone(int today) =>
        IsCompleteOB && today == ATDWeeklyPanelData.LAST_REWARD_DAY && WeeklyReceiveDay == ATDWeeklyPanelData.START_REWARD_DAY;

    private void SetRVBonusCoin() => RVBonusCoin = WeeklyPanelModel.GetBonusCoin();

    private void MarkCompleteOnboarding()
    {
        if (IsCompleteOB) return;
        IsCompleteOB = true;
        SaveOnboardingData();
    }

    private void LoadOnboardingData()
    {
        IsCompleteOB = Host.Current.Preferences.GetInt(ONBOARDING_KEY) != 0;
        if (!Host.Current.Preferences.Has(ONBOARDING_KEY)) SaveOnboardingData();
    }

    private void SaveOnboardingData()
    {
        Host.Current.Preferences.Set(ONBOARDING_KEY, IsCompleteOB ? 1 : 0);
        Host.Current.Preferences.Flush();
    }
}
