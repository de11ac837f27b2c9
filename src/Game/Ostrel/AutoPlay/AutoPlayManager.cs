/*
 * Runs one endless coroutine that watches the last key and DefaultType and runs playing, recording
 * or repeating, one mode at a time because it waits for each to end. Init starts it; key presses,
 * the view's button and SetDefaultType only set fields that it reads. Playing takes turns between
 * a short wait, in which it can be stopped, and letting the topmost ready targets act.
 */
using System.Collections;
using Engine;
using Engine.UI;
using Ostrel.AutoPlay.TouchMacro;
using Ostrel.Core;
using Ostrel.Util;

namespace Ostrel.AutoPlay;

/// <summary>Lets the game play itself, and records and repeats touches. For developers and tests.</summary>
public sealed class AutoPlayManager : SingletonBase<AutoPlayManager>
{
    private const string PATH_VIEW = "AutoPlayView";
    private const string FILENAME = "CapturedTouches.json";
    private const float Interval = 0.2f; // seconds of the game between two acts

    private bool _isInit;
    private Func<bool>? _blockChecker;
    private Routine? _shortcutRoutine;
    private AutoPlayView? _autoPlayView;
    /// <summary>
    /// Set together with its frame by OnKeyPressed; a key counts only in the frame in which it
    /// came, and a later one in the same frame replaces it.
    /// </summary>
    private EKey _lastKey;
    private long _lastKeyFrame;

    public EDefaultType DefaultType { get; private set; }

    /// <summary>Begins to listen to the shortcuts, once.</summary>
    /// <param name="defaultType">What the game does from the start.</param>
    /// <param name="blockChecker">While it says so, nothing is pressed.</param>
    public void Init(EDefaultType defaultType, Func<bool>? blockChecker)
    {
        if (_isInit) return;
        (DefaultType, _blockChecker) = (defaultType, blockChecker);
        Host.Current.Pointer.KeyPressed += OnKeyPressed;
        App.SwapCoroutine(ref _shortcutRoutine, Co_Shortcut());
        _autoPlayView = ObjectUtil.OpenView<AutoPlayView>(PATH_VIEW);
        _autoPlayView?.Init(() => DefaultType == EDefaultType.Autoplay, Play);
        _autoPlayView?.SceneObject.SetActive(false);
        _autoPlayView?.SceneObject.KeepAcrossScenes();
        _isInit = true;
    }

    /// <summary>Shows or hides the button that starts and stops it.</summary>
    public void SetActive(bool active)
    {
        if (!_autoPlayView.IsGone()) _autoPlayView.SceneObject.SetActive(active);
    }

    public void SetDefaultType(EDefaultType defaultType) => DefaultType = defaultType;

    public IEnumerator Co_Shortcut()
    {
        while (true)
        {
            if (IsPressed(EKey.Shift3) || DefaultType == EDefaultType.Autoplay)
            {
                AutoPlayUtils.PrintLog("오토-플레이 시작!!");
                yield return Co_AutoPlay(() => IsPressed(EKey.Shift3) || DefaultType != EDefaultType.Autoplay);
                AutoPlayUtils.PrintLog("오토-플레이가 종료되었습니다.");
                // Without this a play stopped by key would begin again at the next look, as
                // DefaultType would still be Autoplay.
                DefaultType = EDefaultType.None;
            }

            if (IsPressed(EKey.Shift1) || DefaultType == EDefaultType.Record)
            {
                AutoPlayUtils.PrintLog("터치입력-레코드 시작!!");
                yield return new TouchMacroRecorder(FILENAME).Co_Record(() => IsPressed(EKey.Shift1));
                AutoPlayUtils.PrintLog("터치입력-레코드 종료되었습니다.");
                DefaultType = EDefaultType.None;
            }

            if (IsPressed(EKey.Shift2) || DefaultType == EDefaultType.Simulate)
            {
                AutoPlayUtils.PrintLog("터치-시뮬레이션 시작!!");
                yield return new TouchMacroSimulator(FILENAME).Co_Simulate(() => IsPressed(EKey.Shift2));
                AutoPlayUtils.PrintLog("터치-시뮬레이션이 종료되었습니다.");
                DefaultType = EDefaultType.None;
            }

            // Gives the frame back when nothing was asked for; the loop would otherwise spin
            // within one frame.
            yield return null;
        }
    }

    /// <summary>Handles what lies on top, again and again.</summary>
    public IEnumerator Co_AutoPlay(Func<bool> stopCondition)
    {
        // A key counts for the whole frame in which it came, so the first look at the stop
        // condition is put off to the next frame.
        yield return null;
        while (true)
        {
            // Counts the game's time, so a clock that stands still holds back the next act but not
            // the stop. At 0.1 seconds a frame there are two looks. Nothing looks at the condition
            // during an act, which therefore runs to its end.
            for (float left = Interval; left > 0; left -= Host.Current.Clock.DeltaTime)
            {
                if (stopCondition())
                {
                    AutoPlayUtils.PrintLog("AutoPlayer - 정지(중단)");
                    yield break;
                }

                yield return null;
            }

            // A block costs this frame and then a whole Interval before it is asked about again.
            if (_blockChecker?.Invoke() == true) yield return null;
            else yield return Co_PlayForemost();
        }
    }

    private static IEnumerator Co_PlayForemost()
    {
        bool hasPlayed = false;
        foreach (var target in FindForemost())
        {
            // The one before it may have closed it.
            if (target.Transform.IsGone() || !target.IsReady()) continue;
            hasPlayed = true;
            yield return CoroutineWaiter.Call(target.AutoPlay);
        }

        if (!hasPlayed) yield return null;
    }

    // Whoever isn't ready yet holds up those below it too: they are covered.
    private static List<IAutoPlayable> FindForemost()
    {
        var foremost = new List<IAutoPlayable>();
        int highest = int.MinValue;
        foreach (var target in Host.Current.FindActive<IAutoPlayable>())
        {
            // Leaves out what lies below the highest so far, while an equal order joins it: 1, 3,
            // 2, 3 leave both with 3.
            if (!target.IsActive() || target.GetOrder() is var order && order < highest) continue;
            if (order > highest) foremost.Clear();
            highest = order;
            foremost.Add(target);
        }

        return foremost;
    }

    /// <summary>
    /// Starts and stops nothing itself; Co_Shortcut sees the change, and a running play ends
    /// through its stop condition.
    /// </summary>
    private void Play(bool isPlaying) => DefaultType = isPlaying ? EDefaultType.Autoplay : EDefaultType.None;

    private void OnKeyPressed(EKey key) => (_lastKey, _lastKeyFrame) = (key, Host.Current.Clock.Frame);

    // In this frame.
    private bool IsPressed(EKey key) => _lastKey == key && _lastKeyFrame == Host.Current.Clock.Frame;
}
