/*
 * Plays the strip and the posters as routines on the waiter that Start creates, and tells of each
 * step through Reported. A strip is first loaded, then shown by Show and taken away by Hide. A
 * poster has no such second step: its load waits, picks a picture and reports it as paid at once.
 * The faults decide where either routine stops.
 */
using System.Collections;
using Engine;
using Engine.Overlay;

namespace Services.Ads;

/// <summary>What shows within the game: the strip at the edge of the screen, and posters wherever the game has room for them.</summary>
public sealed partial class LocalAdNetwork
{
    private const string Strip = "Ads/Banner";
    private const string Posters = "NativeAdsBackfill";
    private const float CutShortTime = 1; // seconds

    private SceneObject? _banner;
    private BannerPlace? _bannerPlace;
    private int _posterCount;

    public void Click(string unitId) => Tell(unitId, EAdEvent.Clicked);

    private IEnumerator Co_ShowBanner()
    {
        yield return null;
        // A planned failure and a missing template both leave null here, and so end in the same
        // DisplayFailed report.
        _banner = faults[EAdFormat.Banner] == EAdFault.Fails ? null : _waiter!.Host.Content.Get<SceneObject>(Strip)?.Copy();
        if (_banner is null)
        {
            Report(EAdFormat.Banner, EAdEvent.DisplayFailed, "", "can't be shown");
            yield break;
        }

        _banner.KeepAcrossScenes();
        if (_bannerPlace is { } place) _banner.Get<AdBanner>()?.Put(place);
        Report(EAdFormat.Banner, EAdEvent.Displayed, "");
        if (faults[EAdFormat.Banner] != EAdFault.Closed) yield break;
        yield return Wait.Seconds(CutShortTime);
        Hide(EAdFormat.Banner);
    }

    // The game shows it by itself, several at once.
    private IEnumerator Co_HangPoster(string unitId)
    {
        yield return Wait.Seconds(faults.LoadTime);
        var posters = _waiter!.Host.Content.PathsOf(typeof(Picture), Posters);
        // Without posters the load fails whatever fault is set, even Never, which would otherwise
        // stay silent.
        var fault = posters.Count == 0 ? EAdFault.NotReady : faults[EAdFormat.Native];
        if (fault == EAdFault.Never) yield break;
        if (fault == EAdFault.NotReady) Tell(unitId, EAdEvent.LoadFailed, error: "no ad");
        else if (fault == EAdFault.Fails) Tell(unitId, EAdEvent.DisplayFailed, error: "can't be shown");
        if (fault is EAdFault.NotReady or EAdFault.Fails) yield break;
        // The count runs on across all units: with three posters, successive loads get 0, 1, 2,
        // then 0 again.
        Tell(unitId, EAdEvent.Loaded, posters[_posterCount++ % posters.Count]);
        Tell(unitId, EAdEvent.RevenuePaid);
        if (fault != EAdFault.Closed) yield break;
        yield return Wait.Seconds(CutShortTime);
        Tell(unitId, EAdEvent.Hidden);
    }

    /// <summary>
    /// Takes the unit from the caller, since several posters hang at once and Load keeps no unit
    /// for this format.
    /// </summary>
    private void Tell(string unitId, EAdEvent what, string picture = "", string error = "") =>
        Reported?.Invoke(new AdReport(EAdFormat.Native, what)
        {
            UnitId = unitId,
            Network = Name,
            Revenue = what == EAdEvent.RevenuePaid ? Revenue : 0,
            Picture = picture,
            Error = error,
        });
}
