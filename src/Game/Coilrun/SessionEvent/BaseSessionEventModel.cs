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

    public event Action<EEventState>? OnStateChanged;

    /// <summary>Twice a second, with the time that is left.</summary>
    public event Action<EEventState, TimeSpan>? OnTimeChanged;

    /// <summary>The player wants to see the event.</summary>
    public event Action? OnButtonClicked;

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

    public void Deinitialize()
    {
        App.ReleaseCoroutine(ref _timerRoutine);
        _checkOpenCondition = null;
    }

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

    /// <summary>An event with more to remember names it here, after what the base does.</summary>
    protected override void Exchange(SaveText text)
    {
        int state = text.Value(nameof(CurrentState), (int)CurrentState);
        CurrentState = Enum.IsDefined((EEventState)state) ? (EEventState)state : throw new InvalidDataException($"No event has the state {state}");
        StartDate = text.Value(nameof(StartDate), StartDate);
        EndDate = text.Value(nameof(EndDate), EndDate);
    }

    protected override void CreateDefaultData()
    {
        CurrentState = EEventState.Inactive;
        StartDate = EndDate = DateTime.MinValue;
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
