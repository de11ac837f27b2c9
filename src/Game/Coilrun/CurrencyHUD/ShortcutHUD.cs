using System.Numerics;
using Coilrun.Util;
using Engine;
using Engine.UI;
using Ostrel.Core;
using Ostrel.UI;
using Ostrel.Util;

namespace Coilrun.CurrencyHUD;

/// <summary>A counter of the row with the button that leads to more.</summary>
public abstract class ShortcutHUD : CurrencyHUDBase_Long, ICurrencyHUD, IButtonListener
{
    private const float HAPTIC_INTERVAL = 0.5f; // seconds
    private const int MAX_HAPTIC_COUNT = 5;
    private const float BounceTime = 0.15f;

    private static readonly Vector3 Bounced = new(1.1f);

    private Action? _onClickShortcut;
    private Routine? _coBounce;
    private DateTime _lastHapticTime = DateTime.MinValue;
    private int _hapticCount;

    public abstract ECurrencyHUDType Type { get; }

    public SceneObject GO => SceneObject;

    /// <summary>The button. Set by the template.</summary>
    public CanvasGroup? Shortcut { get; init; }

    /// <summary>What is heard when one lands; none for silence.</summary>
    protected abstract ESensoryFeedbackMoment? AbsorbMoment { get; }

    public void AddOnClickShortcut(Action onClick) => _onClickShortcut += onClick;

    public void RemoveOnClickShortcut(Action onClick) => _onClickShortcut -= onClick;

    public void EnableShortcut(bool isEnable) => Shortcut?.Fade(isEnable);

    public void OnClickShortcut()
    {
        _onClickShortcut?.Invoke();
        if (!SceneObject.ActiveInHierarchy) return;
        // It goes on where the press hides the counter, and a second one begins anew: so it always comes back to its size.
        Transform.LocalScale = Vector3.One;
        App.SwapCoroutine(
            ref _coBounce, SimpleLerp.Co_BounceScale(Transform, Bounced, AnimationCurveHelper.Preset.EaseInOut, BounceTime));
    }

    void IButtonListener.OnButtonEvent(Button button) => OnClickShortcut();

    void IButtonListener.OnToggleEvent(Toggle toggle)
    {
    }

    protected static void UseFX<T>(bool use)
        where T : ShortcutHUD
    {
        if (GetFocusedHUD<T>() is { } counter) counter.UseAbsorbFx = use;
        else Host.Current.Log.Info($"{typeof(T).FullName}에 맞는 HUD가 없습니다.");
    }

    // A whole shower of coins would rattle: after a few, silence until it pauses.
    protected override void _OnAbsorbParticle()
    {
        if (AbsorbMoment is not { } moment) return;
        var now = User.LocalNow;
        if (now > _lastHapticTime.AddSeconds(HAPTIC_INTERVAL)) _hapticCount = 0;
        else if (_hapticCount > MAX_HAPTIC_COUNT) return;
        SensoryFeedbackManager.DoFeedback(moment);
        _hapticCount++;
        _lastHapticTime = now;
    }
}
