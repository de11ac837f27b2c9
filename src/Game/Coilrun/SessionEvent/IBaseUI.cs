namespace Coilrun.SessionEvent;

/// <summary>A view of an event. It hears of every change as long as it exists, also while it is hidden.</summary>
public interface IBaseUI
{
    void Initialize(BaseSessionEventModel model);

    /// <summary>Removes the view.</summary>
    void Deinitialize();

    /// <param name="closeCallback">Called exactly once, when it is hidden or gone.</param>
    void Show(Action? closeCallback);

    void Hide();

    void OnStateChanged(EEventState state);

    /// <param name="state">The present one.</param>
    /// <param name="remainingTime">Negative once the event is over.</param>
    void OnTimeChanged(EEventState state, TimeSpan remainingTime);
}
