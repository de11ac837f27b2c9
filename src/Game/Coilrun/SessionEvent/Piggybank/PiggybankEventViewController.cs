using System.Numerics;
using Coilrun.Lobby;
using Engine;

namespace Coilrun.SessionEvent.Piggybank;

/// <summary>The bank's popup and its button in the lobby.</summary>
internal sealed class PiggybankEventViewController
{
    /// <summary>The popup is open.</summary>
    public bool IsViewOpen => false;

    public IOpenButton? ShowButton(PiggybankModel model, Transform parent, Action onClick) => null;

    public void HideButton()
    {
    }

    public void RefreshButton()
    {
    }

    /// <param name="model">What it shows.</param>
    /// <param name="onClose">Called once: when it is closed, or at once when it can't open.</param>
    public void ShowView(PiggybankModel model, Action? onClose) => onClose?.Invoke();

    /// <summary>Closes it, which calls back as promised.</summary>
    public void HideView()
    {
    }

    /// <param name="doneCallback">The hammer has fallen.</param>
    public void StartBreakPiggy(Action doneCallback) => doneCallback();

    /// <summary>Where the coins of the broken one fly from.</summary>
    public Vector3 GetSpreadPoint() => Vector3.Zero;

    /// <param name="doneCallback">The next one stands in its place.</param>
    public void MoveToNextReward(Action doneCallback) => doneCallback();
}
