using Engine;
using Ostrel.Core;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;

namespace Coilrun.UserData;

/// <summary>
/// Where the player stands in each achievement, and on the track of the points that they give. What is counted for them is kept by
/// others, who tell here when it changes.
/// </summary>
public sealed partial class AchievementModel() : BaseModel("model_achievement")
{
    // How the file names an event.
    private const string Number = "D";
    private const string Word = "G";

    private static readonly EAchievementEvent[] Events = Enum.GetValues<EAchievementEvent>();

    private Dictionary<EAchievementEvent, int> _currentSteps = [];
    private Dictionary<EAchievementEvent, int> _completedSteps = [];
    private Dictionary<EAchievementEvent, bool> _eventLocks = [];
    private List<AchievementClaim> _lastClaim = [];
    private int _completedRewardStep;
    private bool _isInitEventLock;
    private bool _isChanged;
    private bool _isSavePosted;

    /// <summary>There may be something to claim, or nothing any more.</summary>
    public event Action? OnChangedAchievementRedDot;

    /// <summary>The step of the points' track that is claimed next.</summary>
    public int CurrentRewardStep { get; private set; } = 1;

    /// <summary>Earned by all achievements together.</summary>
    public int TotalPoints { get; private set; }

    /// <summary>The player knows of his achievements. Until then nothing of them shows.</summary>
    public bool IsUnlocked { get; private set; }

    /// <summary>He has found their page.</summary>
    public bool IsOnboardingCompleted { get; private set; }

    /// <summary>He took the last reward of the points' track.</summary>
    public bool AllRewardsClaimed { get; private set; }

    public static bool IsAchievementOn() => RemoteConfig.AC_ON.RemoteConfigAsInt() == 1;

    /// <summary>The step that is claimed next; behind the last one when all are.</summary>
    public int GetCurrentStep(int groupId) => Math.Max(1, _currentSteps.GetValueOrDefault((EAchievementEvent)groupId));

    /// <summary>What counts for it was closed to the player when he last looked.</summary>
    public bool IsEventLocked(EAchievementEvent eventType) => _eventLocks.GetValueOrDefault(eventType);

    /// <summary>The points reach the next reward of their track.</summary>
    public bool CanClaimReward() => !AllRewardsClaimed
        && AchievementReward.Datas.TryGetValue(CurrentRewardStep, out var next)
        && TotalPoints >= next.need_point;

    /// <summary>Something can be claimed.</summary>
    public bool HasRedDot() => IsUnlocked && (CanClaimReward() || AchievementData.Datas.Any(IsClaimable));

    /// <summary>The way to the page is still to be shown.</summary>
    public bool CanShowOnboarding() => !IsOnboardingCompleted && IsUnlocked && IsAchievementOn();

    /// <summary>Call it after each change of what is counted.</summary>
    public void OnDataChanged(EAchievementEvent eventType)
    {
        CheckCompletion(eventType);
        OnChangedAchievementRedDot?.Invoke();
    }

    /// <summary>For developers, who take a step whatever was counted.</summary>
    public void SetEventCount_Cheat(EAchievementEvent eventType, long count) => OnDataChanged(eventType);

    /// <summary>What was counted in the match is written, and told once.</summary>
    public void OnGameOver()
    {
        UserDataManager.InGameStatistics.OnGameOver();
        foreach (var counted in InGameStatisticsModel.Counted) CheckCompletion(counted);
        OnChangedAchievementRedDot?.Invoke();
    }

    /// <summary>The player takes what a step gives: its points at once, the reward right after this.</summary>
    public void OnClaim(AchievementData row)
    {
        _currentSteps[row.EventType] = row.step + 1;
        AnalyticsHelper.Achievement.SendEvent_AchvListClaim(row.unique_id, row.group_id, row.step);
        AddAchievementPoints(row.reward_achv_point);
        SaveNow();
    }

    public void AddAchievementPoints(int points)
    {
        TotalPoints = (int)Math.Min((long)TotalPoints + points, int.MaxValue);
        _isChanged = true;
        CheckRewardCompletion();
        SaveSoon();
        OnChangedAchievementRedDot?.Invoke();
    }

    /// <summary>The player takes the next reward of the points' track, and gets it right after this.</summary>
    public void OnClaimReward()
    {
        AnalyticsHelper.Achievement.SendEvent_AchvPointClaim(AchievementReward.GetUniqueId(CurrentRewardStep), CurrentRewardStep);
        if (AchievementReward.TryGetNextRewardId(CurrentRewardStep, out int next)) CurrentRewardStep = next;
        else AllRewardsClaimed = true;
        SaveNow();
        OnChangedAchievementRedDot?.Invoke();
    }

    /// <summary>What an older version of the game noted last, for whoever can tell whether the player got it. It is gone then.</summary>
    public AchievementClaim? TakeNotedClaim()
    {
        if (_lastClaim is not [var claim, ..]) return null;
        _lastClaim = [];
        Change();
        return claim;
    }

    /// <summary>Achievements begin to show. What was reached before counts.</summary>
    public void Unlock()
    {
        if (!_isInitEventLock) foreach (var eventType in Events) _eventLocks[eventType] = !IsOpenAtStart(eventType);
        _isInitEventLock = IsUnlocked = true;
        _isChanged = true;
        foreach (var eventType in Events) CheckCompletion(eventType);
        SaveSoon();
        OnChangedAchievementRedDot?.Invoke();
    }

    public void CompleteOnboarding()
    {
        IsOnboardingCompleted = true;
        Change();
    }

    /// <summary>For developers: the player knows his achievements, and nobody leads him there.</summary>
    public void SkipOnboardingForCheat()
    {
        Unlock();
        CompleteOnboarding();
    }

    /// <summary>The player has seen that it is open now.</summary>
    public void UnlockEvent(EAchievementEvent eventType)
    {
        _eventLocks[eventType] = false;
        Change();
    }

    /// <summary>A newer version may have more rewards than the player who had them all.</summary>
    public void ValidateRewardStatus()
    {
        if (!AllRewardsClaimed || !AchievementReward.TryGetNextRewardId(CurrentRewardStep, out int next)) return;
        AllRewardsClaimed = false;
        CurrentRewardStep = next;
        Change();
    }

    /// <summary>Writes what has changed since the last time.</summary>
    public void SaveChanges()
    {
        if (_isChanged) SaveNow();
    }

    protected override void Exchange(SaveText text)
    {
        _currentSteps = Exchange(text, "claimedSteps", Number, _currentSteps);
        _completedSteps = Exchange(text, "completedSteps", Number, _completedSteps);
        _eventLocks = Exchange(text, "eventLock", Word, _eventLocks);
        _isInitEventLock = text.Value("isInitEventLock", _isInitEventLock);
        CurrentRewardStep = Math.Max(1, text.Value("currentRewardId", CurrentRewardStep));
        _completedRewardStep = text.Value("claimedRewardStep", _completedRewardStep);
        TotalPoints = text.Value("totalPoints", TotalPoints);
        IsUnlocked = text.Value("isUnlocked", IsUnlocked);
        IsOnboardingCompleted = text.Value("isOnboardingCompleted", IsOnboardingCompleted);
        AllRewardsClaimed = text.Value("allRewardsClaimed", AllRewardsClaimed);
        _lastClaim = text.Value("lastClaim", _lastClaim);
    }

    protected override void CreateDefaultData()
    {
        _currentSteps = Events.ToDictionary(static type => type, static _ => 1);
        _completedSteps = Events.ToDictionary(static type => type, static _ => 0);
        _eventLocks = Events.ToDictionary(static type => type, static _ => false);
        _lastClaim = [];
        (CurrentRewardStep, _completedRewardStep, TotalPoints) = (1, 0, 0);
        _isInitEventLock = IsUnlocked = IsOnboardingCompleted = AllRewardsClaimed = false;
    }

    protected override void MigrateData(PlayerData playerData)
    {
    }

    // What an older or newer version has saved of others is left out.
    private static Dictionary<EAchievementEvent, T> Exchange<T>(SaveText text, string name, string keyFormat, Dictionary<EAchievementEvent, T> values)
    {
        var saved = text.Value(name, values.ToDictionary(value => value.Key.ToString(keyFormat), static value => value.Value));
        return Events.Where(type => saved.ContainsKey(type.ToString(keyFormat))).ToDictionary(static type => type, type => saved[type.ToString(keyFormat)]);
    }

    private bool IsClaimable(KeyValuePair<int, List<AchievementData>> group)
    {
        int step = GetCurrentStep(group.Key);
        return group.Value.Find(row => row.step == step) is { } row
            && !IsEventLocked(row.EventType)
            && GetProgress(row.EventType) >= row.condition_value;
    }

    // Each step that a counter has reached is told once, whenever the player claims it.
    private void CheckCompletion(EAchievementEvent eventType)
    {
        if (!IsUnlocked || AchievementData.Datas.GetValueOrDefault((int)eventType) is not { } rows) return;
        long progress = GetProgress(eventType);
        int completed = _completedSteps.GetValueOrDefault(eventType);
        foreach (var row in rows.Where(row => row.step > completed).TakeWhile(row => progress >= row.condition_value))
        {
            AnalyticsHelper.Achievement.SendEvent_AchvListComplete(row.unique_id, row.group_id, row.step);
            _completedSteps[eventType] = row.step;
            Change();
        }
    }

    private void CheckRewardCompletion()
    {
        if (!IsUnlocked) return;
        foreach (var (step, row) in AchievementReward.Datas)
        {
            if (step <= _completedRewardStep) continue;
            if (TotalPoints < row.need_point) return;
            AnalyticsHelper.Achievement.SendEvent_AchvPointComplete(row.unique_id, step);
            _completedRewardStep = step;
        }
    }

    private void Change()
    {
        _isChanged = true;
        SaveSoon();
    }

    // Much of a frame's play changes something here, and each file costs time. Behind the last frame there is no next one.
    private void SaveSoon()
    {
        if (Host.Current.HasQuit)
        {
            SaveChanges();
        }
        else if (!_isSavePosted)
        {
            _isSavePosted = true;
            Host.Current.Post(() =>
            {
                _isSavePosted = false;
                SaveChanges();
            });
        }
    }

    // What couldn't be written stays to be written with the next change.
    private void SaveNow() => _isChanged = !TrySaveData();
}
