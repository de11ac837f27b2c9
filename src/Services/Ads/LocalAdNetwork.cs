using System.Collections;
using Engine;

namespace Services.Ads;

/// <summary>
/// Shows the game's own little scenes where a phone would show ads. Nothing is asked for and nothing leaves this computer.
/// </summary>
public sealed partial class LocalAdNetwork(AdFaults faults) : IAdNetwork
{
    private const string Name = "Coilrun";

    // Nobody pays for a scene, but an ad that brings nothing doesn't count as seen.
    private const double Revenue = 0.01; // US dollars
    private const double BeforeCard = 0.15; // seconds

    private readonly HashSet<EAdFormat> _ready = [];
    private readonly Dictionary<EAdFormat, string> _units = [];
    private readonly AdScenes _scenes = new();
    private Waiter? _waiter;
    private bool _isMuted;

    public event Action<AdReport>? Reported;

    public void Start(string key, Action done)
    {
        var holder = new SceneObject("AdNetwork");
        holder.KeepAcrossScenes();
        _waiter = holder.Add<Waiter>();
        done();
    }

    public void SetConsent(bool isGiven, bool doNotSell)
    {
    }

    public void SetMuted(bool isMuted) => _isMuted = isMuted;

    public void Load(EAdFormat format, string unitId, string bid = "", BannerPlace? place = null)
    {
        if (format == EAdFormat.Native)
        {
            _waiter?.StartRoutine(Co_HangPoster(unitId));
            return;
        }

        _units[format] = unitId;
        if (format == EAdFormat.Banner) _bannerPlace = place;
        _waiter?.StartRoutine(Co_Load(format));
    }

    public bool IsReady(EAdFormat format) => _ready.Contains(format);

    public void Show(EAdFormat format, string placement)
    {
        if (!_ready.Remove(format)) return;
        if (faults[format] == EAdFault.Never) return;
        _waiter?.StartRoutine(format == EAdFormat.Banner ? Co_ShowBanner() : Co_Show(format, placement));
    }

    public void Hide(EAdFormat format)
    {
        if (format != EAdFormat.Banner || _banner.IsGone()) return;
        _banner.Destroy();
        Report(format, EAdEvent.Hidden, "");
    }

    private IEnumerator Co_Load(EAdFormat format)
    {
        yield return Wait.Seconds(faults.LoadTime);
        if (faults[format] == EAdFault.NotReady)
        {
            Report(format, EAdEvent.LoadFailed, "", "no ad");
            yield break;
        }

        _ready.Add(format);
        Report(format, EAdEvent.Loaded, "");
    }

    private IEnumerator Co_Show(EAdFormat format, string placement)
    {
        // Whoever asked has to be done with asking, and darkens the game.
        var clock = _waiter!.Host.Clock;
        for (double start = clock.UnscaledTime; clock.UnscaledTime < start + BeforeCard;) yield return null;
        // There is nothing for the small rectangle, and a whole screen must not take its place.
        if (faults[format] == EAdFault.Fails || format == EAdFormat.Mrec)
        {
            Report(format, EAdEvent.DisplayFailed, placement, "can't be shown");
            yield break;
        }

        Report(format, EAdEvent.Displayed, placement);
        Report(format, EAdEvent.RevenuePaid, placement);
        _waiter!.Host.CoverWith(cover => OpenCard(cover, format, placement));
    }

    private void OpenCard(Host cover, EAdFormat format, string placement)
    {
        var host = _waiter!.Host;
        if (_isMuted) cover.Sounds.HasListener = false;
        AdCard.Open(cover, _scenes.Next(cover), format == EAdFormat.Rewarded, isCutShort: faults[format] == EAdFault.Closed, isEarned =>
        {
            // Told once the game's frames run again.
            host.Post(() =>
            {
                if (isEarned) Report(format, EAdEvent.RewardEarned, placement);
                Report(format, EAdEvent.Hidden, placement);
            });
        });
    }

    private void Report(EAdFormat format, EAdEvent what, string placement, string error = "") =>
        Reported?.Invoke(new AdReport(format, what)
        {
            UnitId = _units.GetValueOrDefault(format, ""),
            Placement = placement,
            Network = Name,
            NetworkPlacement = placement,
            Revenue = what == EAdEvent.RevenuePaid ? Revenue : 0,
            Error = error,
        });

    /// <summary>Carries what takes time.</summary>
    private sealed class Waiter : Component;
}
