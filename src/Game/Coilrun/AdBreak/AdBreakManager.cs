using Engine;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.AdBreak;

/// <summary>Interrupts matches with an offer, of the kind that the remote settings choose.</summary>
public sealed class AdBreakManager : SingletonBase<AdBreakManager>
{
    private const string ALARM_VIEW_PATH = "AdBreak/Common/AlarmView";

    private static readonly LogClassPrinter Printer = new("AdBreakManager", "#08a4a7");

    private IAdBreak? _adBreak;
    private AlarmView? _alarmView;
    private bool _isInited;
    private bool _isStarted;

    /// <summary>Chooses the kind for the whole run.</summary>
    public void Init()
    {
        if (_isInited) return;
        _isInited = true;
        _adBreak = (EAdBreakType)RemoteConfig.ADBREAK_TYPE_V2.RemoteConfigAsInt() switch
        {
            EAdBreakType.HalfTime => new HalfTime(),
            EAdBreakType.BoostChance => new BoostChance(),
            _ => null,
        };
        _adBreak?.Init();
        Printer.Log("Init", _adBreak is null ? "AdBreak is not used." : $"AdBreak will operate as {_adBreak.GetType().Name}.");
    }

    public void OnStartGame(AdBreakMatch match)
    {
        if (_adBreak is null || _isStarted)
        {
            Printer.Log("OnStartGame", _isStarted
                ? "In-game pause content has already started."
                : "All in-game pause contents are deactivated.");
            return;
        }

        _isStarted = true;
        _alarmView = ObjectUtil.OpenView<AlarmView>(ALARM_VIEW_PATH, match.Owner.Transform);
        _adBreak.SetIntervals(match.Stage.adbreak_intervals);
        _adBreak.OnStartGame(match, _alarmView);
    }

    /// <summary>No break comes from now on. The match may say so more than once.</summary>
    public void OnEndGame()
    {
        if (!_isStarted)
        {
            Printer.Log("OnEndGame", "In-game pause content has already ended or not started.");
            return;
        }

        _isStarted = false;
        _adBreak?.OnEndGame();
        ObjectUtil.SafeDestroy(_alarmView);
        _alarmView = null;
    }

    /// <summary>For developers: opens the break of this run at once.</summary>
    public void ShowViewForCheat(Transform parent) => _adBreak?.ShowForCheat(parent);

    public bool IsBoostChanceLive() => _adBreak is BoostChance { IsLive: true };
}
