/*
 * Times and lists what happens between two matches, one HomeVisit for each gap. While _visit is
 * null, Look only waits for a reason to begin one. Until an undecided match is there, all that is
 * on top goes to Results; then LookAtHome sorts it into guides, prizes and windows, and ends the
 * visit once the home view is ready.
 */
using Coilrun.Field;
using Coilrun.Lobby;
using Coilrun.Progress;
using Coilrun.SkinShop;
using Coilrun.SkinSlot;
using Coilrun.UserData;
using Coilrun.Util;
using Ostrel.AutoPlay;
using Ostrel.Statics;
using Players;

namespace Soak.Evenings;

/// <summary>Looks over a player's shoulder from the end of one match until he can start the next one.</summary>
internal sealed class HomeWatch
{
    private readonly HashSet<ELobbyButtonType> _buttons = [];
    private FieldManager? _match;
    private HomeVisit? _visit;
    private double _start;

    /// <summary>The last one last.</summary>
    public List<HomeVisit> Visits { get; } = [];

    /// <summary>To be called after every frame.</summary>
    public void Look(GameRun run, Moment now)
    {
        // The second condition also begins a visit when the program has just started and no
        // outcome was seen, so the way to the first match is noted too.
        if (_visit is null && (run.Match is { Outcome: not null } || run.Match != _match)) Begin(run, now);
        if (_visit is null) return;
        if (run.Match is not { Outcome: null } match)
        {
            foreach (var thing in FindOnTop(run)) _visit.Note(_visit.Results, thing);
            return;
        }

        if (match != _match)
        {
            _match = match;
            // _start moves on here, so the two times don't overlap: decided at 100, lobby at 108,
            // ready at 120 gives 8 and 12 seconds.
            _visit.SecondsOfResult = run.Host.Clock.RealTime - _start;
            _start = run.Host.Clock.RealTime;
        }

        LookAtHome(run, _visit);
    }

    private static IEnumerable<IAutoPlayable> FindOnTop(GameRun run) => run.Host.FindActive<IAutoPlayable>()
        .Where(static thing => thing.IsActive() && thing.GetOrder() > 0 && thing is not (HomeView or FadeView));

    private void Begin(GameRun run, Moment now)
    {
        _visit = new HomeVisit(now);
        Visits.Add(_visit);
        _start = run.Host.Clock.RealTime;
    }

    private void LookAtHome(GameRun run, HomeVisit visit)
    {
        foreach (var thing in FindOnTop(run))
        {
            visit.Note(
                thing switch
                {
                    IGuided or LobbyMenuButton => visit.Guides,
                    ProgressRewardView or SkinSlotView or SkinRewardView => visit.Prizes,
                    _ => visit.Windows,
                },
                thing);
        }

        bool isHome = LobbyManager.Instance.IsQuiet || UserDataManager.Stage.TotalAttempt == 0;
        if (!isHome || run.Host.FindActive<HomeView>() is not [IAutoPlayable home, ..] || !home.IsReady()) return;
        visit.SecondsAtHome = run.Host.Clock.RealTime - _start;
        // _buttons outlives the visits, so a button is listed only in the first one that finds it
        // open.
        foreach (var button in LobbyManager.Instance.OpenButtons)
            if (_buttons.Add(button)) visit.Opened.Add(button.ToString());
        _visit = null;
    }
}
