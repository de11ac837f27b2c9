using System.Collections;
using Engine;
using Ostrel.Core;
using Ostrel.Statics;

namespace Coilrun.InterstitialAds;

/// <summary>Waits quietly for a while, and counts the last seconds.</summary>
/// <param name="evtCompleteCountdown">Called at the end. It may play the next one.</param>
public sealed class CountdownInst(Action evtCompleteCountdown) : ICountdownInst
{
    // Read once: a change counts from the next start of the game.
    private readonly float _delay = RemoteConfig.IS_LOBBY_CNTDN_DELAY.RemoteConfigAsFloat();
    private readonly float _time = RemoteConfig.IS_LOBBY_CNTDN.RemoteConfigAsFloat();

    private Routine? _coLoop;
    private float _elapsed;

    public enum EState
    {
        None = 0,
        Delay = 1,
        Countdown = 2,
    }

    public int Countdown { get; private set; }

    public EState CurState { get; private set; }

    public void Play()
    {
        _elapsed = 0;
        _coLoop ??= App.Coroutine(Co_Play());
    }

    public void Stop()
    {
        _coLoop?.Stop();
        _coLoop = null;
        (CurState, Countdown) = (EState.None, 0);
    }

    /// <summary>Back to the start of the quiet time.</summary>
    public void Rewind() => _elapsed = 0;

    private IEnumerator Co_Play()
    {
        while (_elapsed < _delay + _time)
        {
            bool isQuiet = _elapsed < _delay;
            CurState = isQuiet ? EState.Delay : EState.Countdown;
            Countdown = isQuiet ? 0 : (int)MathF.Ceiling(_delay + _time - _elapsed);
            yield return null;
            _elapsed += Host.Current.Clock.DeltaTime;
        }

        Stop();
        evtCompleteCountdown();
    }
}
