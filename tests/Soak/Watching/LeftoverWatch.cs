/*
 * Reports screen state still in force in the idle lobby: leftover blockers and dimming, a guide,
 * an open popup, extra followers of the counters, loading, multi-touch and slowed time. FindAtHome
 * checks them one after another, so one visit can yield several findings. For blockers and
 * dimming, FindHolders asks the census which fields still hold such an object, to point at the
 * code that kept it.
 */
using Coilrun.CurrencyHUD;
using Coilrun.Popup;
using Coilrun.Util;
using Engine;
using Ostrel.Util;
using Players;

namespace Soak.Watching;

/// <summary>Finds what a screen forgot to take away when it closed: the player may not even see it, but it stands in his way.</summary>
internal sealed class LeftoverWatch : IWatch
{
    /// <summary>
    /// Nothing is remembered between visits, so a start needs no preparation.
    /// </summary>
    public void OnStart(GameRun run)
    {
    }

    public IEnumerable<string> FindAtHome(GameRun run)
    {
        var host = run.Host;
        if (host.FindAll<TouchBlocker>().Count > 0) yield return $"a touch blocker stayed, known to {FindHolders<TouchBlocker>(host)}";
        if (host.FindAll<DimdView>().Count > 0) yield return $"the screen is still dimmed by {FindHolders<DimdView>(host)}";
        if (FocusOverlayHelper.IsActive) yield return "a guide still points at something";
        if (PopupManager.Instance.LastPopup is { } popup) yield return $"{popup.Name} counts as an open popup";
        var callers = CurrencyHUDManager.Instance.Callers.ToList();
        if (callers.Count != 1) yield return $"the counters follow {string.Join(" < ", callers)}, not only the lobby";
        if (SimpleLoading.IsVisibleFullOfScreen || SimpleLoading.IsVisiblePartsOfScreen) yield return "something still counts as loading";
        if (MultiTouchHelper.IsEnabled) yield return "several fingers still count, as in a match";
        if (host.Clock.TimeScale < 1) yield return $"time runs at {host.Clock.TimeScale}";
    }

    private static string FindHolders<T>(Host host)
    {
        // Compares the declared field type exactly: a field typed as a base class, an interface or
        // a list of T isn't named, so "nobody" doesn't prove that the object is unreferenced.
        string[] holders =
        [
            .. Census.Of(host).Holdings.Where(static holding => holding.Key.FieldType == typeof(T) && holding.Value.Count > 0)
                .Select(static holding => holding.Value.Name),
        ];
        return holders.Length > 0 ? string.Join(", ", holders) : "nobody";
    }
}
