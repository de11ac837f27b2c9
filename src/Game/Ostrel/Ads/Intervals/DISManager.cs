using System.Collections;
using Engine;
using Ostrel.Core;
using Ostrel.Statics;
using Ostrel.Util;

namespace Ostrel.Ads.Intervals;

/// <summary>Shows the interstitials of the schedule by itself, some of them behind a popup that offers something.</summary>
/// <typeparam name="T">The popup.</typeparam>
public sealed class DISManager<T> : SingletonBase<DISManager<T>>
    where T : Component, IPopupView
{
    private const float LookTime = 0.25f; // seconds

    private DISContext? _context;
    private T? _popup;
    private Routine? _coShow;
    private Action<bool>? _asked;
    /// <summary>Remote settings let the popup come.</summary>
    public bool EnablePopup { get; private set; }

    /// <summary>Holds back the next one.</summary>
    public bool Paused { get => Schedule.Paused; set => Schedule.Paused = value; }

    /// <summary>It is time for one, and the game has to ask for it.</summary>
    public bool IsWaitingForCommandToShow { get; private set; }

    private static DynamicIntervalManager Schedule => DynamicIntervalManager.Instance;

    public bool Init(DISContext context, bool useDebugLogScreen)
    {
        if (!Schedule.Init(useDebugLogScreen)) return false;
        _context = context;
        EnablePopup = RemoteConfig.DISWP_P_A.RemoteConfigAsInt() == 1;
        return true;
    }

    public void Start()
    {
        if (_context is not { } context) return;
        Schedule.StartUpdate();
        _coShow ??= App.Coroutine(Co_Show(context));
    }

    public void Stop()
    {
        App.ReleaseCoroutine(ref _coShow);
        Schedule.StopUpdate();
        (IsWaitingForCommandToShow, _asked) = (false, null);
    }

    /// <summary>Another schedule from now on; the present one stays when there is no such group.</summary>
    public bool OverrideGroupID(int groupId) => Schedule.OverrideGroupID(groupId);

    public bool RefreshGroupIDFromRemoteConfig() => Schedule.RefreshGroupIDFromRemoteConfig();

    /// <summary>The present interval counts from now.</summary>
    public void ResetInterval() => Schedule.ResetInterval();

    /// <param name="done">Told whether one came; at once when it isn't time for one.</param>
    public void TryShowInterstitial(Action<bool> done)
    {
        if (IsWaitingForCommandToShow) (IsWaitingForCommandToShow, _asked) = (false, done);
        else done(false);
    }

    private IEnumerator Co_Show(DISContext context)
    {
        while (true)
        {
            while (!Schedule.IsIntervalOver || !context.IsInterstitialReady()) yield return Wait.Seconds(LookTime);
            IsWaitingForCommandToShow = !context.AutoInterstitialExposure;
            while (IsWaitingForCommandToShow) yield return Wait.Seconds(LookTime);
            int reward = 0;
            if (EnablePopup && Schedule.CurrentIntervalData is { NeedPopupExposure: true } interval && OpenPopup(context) is { } popup)
            {
                reward = interval.RewardAmount;
                yield return Co_WaitFor(done => popup.Show(reward, done));
            }

            yield return Co_WaitFor(context.TryShowInterstitial);
            var asked = _asked;
            _asked = null;
            asked?.Invoke(true);
            if (reward > 0) context.RequestRewardDistribution(reward);
            Schedule.MoveNextInterval();
        }
    }

    private static IEnumerator Co_WaitFor(Action<Action> ask)
    {
        bool isDone = false;
        ask(() => isDone = true);
        while (!isDone) yield return null;
    }

    private T? OpenPopup(DISContext context)
    {
        if (!_popup.IsGone()) return _popup;
        _popup = ObjectUtil.OpenView<T>(context.PopupPath);
        _popup?.SceneObject.KeepAcrossScenes();
        _popup?.Init();
        return _popup;
    }
}
