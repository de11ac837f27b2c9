namespace Coilrun.SessionEvent.Piggybank.UI;

/// <summary>The looks of a bank that would fill during a match. Nothing is behind them: banks fill after it.</summary>
public sealed class PiggybankHUD : PiggybankHUD_Base, IBaseUI
{
    public void Initialize(BaseSessionEventModel model)
    {
    }

    public void Deinitialize()
    {
    }

    public void Show(Action? closeCallback) => closeCallback?.Invoke();

    public void Hide()
    {
    }

    public void OnStateChanged(EEventState state)
    {
    }

    public void OnTimeChanged(EEventState state, TimeSpan remainingTime)
    {
    }
}
