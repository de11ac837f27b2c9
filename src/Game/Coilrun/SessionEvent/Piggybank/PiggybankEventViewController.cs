using System.Numerics;
using Coilrun.SessionEvent.Piggybank.UI;
using Engine;
using Ostrel.Util;

namespace Coilrun.SessionEvent.Piggybank;

/// <summary>The bank's popup and its button in the lobby.</summary>
internal sealed class PiggybankEventViewController
{
    private const string PATH_BUTTON = "SessionEvent/Piggybank/PiggybankButton";
    private const string PATH_VIEW = "SessionEvent/Piggybank/PiggybankView";

    private PiggybankView? _pbView;
    private PiggybankButton? _pbButton;

    /// <summary>The popup is open.</summary>
    public bool IsViewOpen => !_pbView.IsGone() && _pbView.IsActiveAndEnabled;

    public IOpenButton? ShowButton(PiggybankModel model, Transform parent, Action onClick)
    {
        if (_pbButton.IsGone()) _pbButton = ObjectUtil.OpenView<PiggybankButton>(PATH_BUTTON, parent);
        _pbButton?.Show(model, onClick, parent);
        return _pbButton?.Body;
    }

    public void HideButton()
    {
        if (!_pbButton.IsGone()) _pbButton.Hide();
        ObjectUtil.SafeDestroy(_pbButton);
    }

    public void RefreshButton()
    {
        if (!_pbButton.IsGone()) _pbButton.Refresh();
    }

    /// <param name="model">What it shows.</param>
    /// <param name="onClose">Called once: when it is closed, or at once when it can't open.</param>
    public void ShowView(PiggybankModel model, Action? onClose)
    {
        if (_pbView.IsGone()) _pbView = ObjectUtil.OpenView<PiggybankView>(PATH_VIEW);
        if (_pbView is null) onClose?.Invoke();
        else _pbView.Show(model, onClose);
    }

    /// <summary>Closes it, which calls back as promised.</summary>
    public void HideView()
    {
        var view = _pbView;
        _pbView = null;
        if (!view.IsGone()) view.Leave();
    }

    /// <param name="doneCallback">The hammer has fallen.</param>
    public void StartBreakPiggy(Action doneCallback)
    {
        if (_pbView.IsGone()) doneCallback();
        else _pbView.StartBreakPiggy(doneCallback);
    }

    /// <summary>Where the coins of the broken one fly from.</summary>
    public Vector3 GetSpreadPoint() => _pbView.IsGone() ? Vector3.Zero : _pbView.GetSpreadPoint();

    /// <param name="doneCallback">The next one stands in its place.</param>
    public void MoveToNextReward(Action doneCallback)
    {
        if (_pbView.IsGone()) doneCallback();
        else _pbView.MoveToNextReward(doneCallback);
    }
}
