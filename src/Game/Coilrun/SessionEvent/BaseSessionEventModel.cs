using System.Collections;
using Coilrun.UserData;
using Engine;
using Ostrel.Core;
using Ostrel.Util;

namespace Coilrun.SessionEvent;

/// <summary>
/// The course of an event that opens for a player when a condition holds, and lasts a day from then on. What happens at its end is
/// up to the event: nothing here leads back from a later state.
/// </summary>
public abstract class BaseSessionEventModel : BaseModel
{
    internal const string LogColor = "#FFFF22";

    private const double TickInterval = 0.5; // seconds

    private static readonly TimeSpan Duration = TimeSpan.FromDays(1);

    private readonly LogClassPrinter _printer;
    private Func<bool>? _checkOpenCondition;
    private Routine? _timerRoutine;

    /// <param name="fileName">Under which it is kept.</param>
    protected BaseSessionEventModel(string fileName)
        : base(fileName) => _printer = new LogClassPrinter(GetType().Name, LogColor);

    private event Action<EEventState>? OnStateChanged;

    private event Action<EEventState, TimeSpan>? OnTimeChanged;

    private event Action? OnButtonClicked;

    public EEventState CurrentState { get; private set; }

    public DateTime StartDate { get; private set; }

    public DateTime EndDate { get; private set; }

    public TimeSpan RemainingTime => EndDate - User.LocalNow;

    public bool IsActive => User.LocalNow is var now && StartDate <= now && now <= EndDate;

    /// <summary>Goes on where the player left, and opens the event if it is time.</summary>
    /// <param name="checkOpenCondition">Whether the event may open for him. Asked twice a second until it does.</param>
    public void Initialize(Func<bool> checkOpenCondition)
    {
        if (_checkOpenCondition is not null) return;
        _checkOpenCondition = checkOpenCondition;
        Open(null);
        App.SwapCoroutine(ref _timerRoutine, Co_Watch(checkOpenCondition));
        _printer.Log("Initialize", $"Done! ({CurrentState} / {StartDate} ~ {EndDate})");
    }

    /// <summary>Ends the course for this run. Nobody hears of it any more.</summary>
    public void Deinitialize()
    {
        App.ReleaseCoroutine(ref _timerRoutine);
        _checkOpenCondition = null;
        (OnStateChanged, OnTimeChanged, OnButtonClicked) = (null, null, null);
    }

    public void SubscribeToStateChanged(Action<EEventState> listener) => OnStateChanged += listener;

    /// <param name="listener">Told the time that is left, twice a second.</param>
    public void SubscribeToTimeChanged(Action<EEventState, TimeSpan> listener) => OnTimeChanged += listener;

    /// <param name="listener">Told when the player wants to see the event.</param>
    public void SubscribeToButtonClicked(Action listener) => OnButtonClicked += listener;

    /// <summary>Opens the event for a day.</summary>
    public bool TryActive()
    {
        if (!IsAllowed(CurrentState == EEventState.Inactive)) return false;
        StartDate = User.LocalNow;
        EndDate = StartDate + Duration;
        UpdateState(EEventState.Joinable);
        return true;
    }

    public bool TryJoin()
    {
        if (!IsAllowed(CurrentState == EEventState.Joinable)) return false;
        UpdateState(EEventState.Joined);
        return true;
    }

    /// <summary>Also for a player who never joined.</summary>
    public bool TryComplete()
    {
        if (!IsAllowed(CurrentState is EEventState.Joinable or EEventState.Joined)) return false;
        UpdateState(EEventState.Completed);
        return true;
    }

    public void ClickButton()
    {
        if (CurrentState is EEventState.Joinable or EEventState.Joined) OnButtonClicked?.Invoke();
    }

    /// <summary>Forgets what the event itself remembers.</summary>
    protected abstract void OnCreateDefaultData();

    /// <summary>Takes what <see cref="OnSaveData"/> wrote, as in <c>Coins = text.Value("Coins", Coins)</c>.</summary>
    protected abstract void OnLoadData(SaveText text);

    /// <summary>Writes what the event itself remembers, as in <c>text.Value("Coins", Coins)</c>.</summary>
    protected abstract void OnSaveData(SaveText text);

    protected sealed override void Exchange(SaveText text)
    {
        int state = text.Value(nameof(CurrentState), (int)CurrentState);
        CurrentState = Enum.IsDefined((EEventState)state) ? (EEventState)state : throw new InvalidDataException($"No event has the state {state}");
        StartDate = text.Value(nameof(StartDate), StartDate);
        EndDate = text.Value(nameof(EndDate), EndDate);
        if (text.IsSaving)
        {
            OnSaveData(text);
            return;
        }

        OnLoadData(text);
        _printer.Log("TryLoadData", $"데이터 로드 완료({FileName}): {CurrentState}, {StartDate} ~ {EndDate}");
    }

    protected sealed override void CreateDefaultData()
    {
        CurrentState = EEventState.Inactive;
        StartDate = EndDate = DateTime.MinValue;
        OnCreateDefaultData();
        _printer.Log("CreateDefaultData", "이벤트 리셋 완료");
    }

    protected sealed override void MigrateData(PlayerData playerData)
    {
        // The first version had no such events.
    }

    private bool IsAllowed(bool isAllowed)
    {
        if (!isAllowed) _printer.Error("UpdateState", $"이벤트 상태를 변경할 수 없습니다. ({CurrentState})");
        return isAllowed;
    }

    private void UpdateState(EEventState state)
    {
        _printer.Log("UpdateState", $"{CurrentState} -> {state}");
        CurrentState = state;
        TrySaveData();
        OnStateChanged?.Invoke(state);
    }

    private IEnumerator Co_Watch(Func<bool> checkOpenCondition)
    {
        while (true)
        {
            if (CurrentState == EEventState.Inactive && checkOpenCondition()) TryActive();
            OnTimeChanged?.Invoke(CurrentState, RemainingTime);
            yield return CoroutineUtil.WaitForSeconds(TickInterval);
        }
    }
}
