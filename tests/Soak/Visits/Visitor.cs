using Coilrun.BoostItem;
using Coilrun.Lobby;
using Coilrun.UserData;
using Engine;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Players;

namespace Soak.Visits;

/// <summary>Goes through the screens beside the main road, as a curious player does: what he doesn't know yet he likes best.</summary>
/// <param name="chance">What he decides by.</param>
/// <param name="views">What he and the game have shown so far.</param>
internal sealed class Visitor(Chance chance, ShownViews views)
{
    private const float LongestWait = 60; // seconds until something can be pressed
    private const float LongestAd = 12;
    private const int MostWaysOut = 150;
    private const int TrailLength = 8;
    private const float Habit = 0.02f;
    private const float Novelty = 10;
    private const float Attraction = 4;
    private const string StartButton = "/HomeView/BTN_TapToStart";
    private const string MatchButton = "/BoostItemView/BTN_Start";

    // What leads out, the surest way first.
    private static readonly string[] Exits = ["Close", "NoThanks", "Leave", "Back", "Continue", "TapTo", "Claim", "Get", "Equip", "Done"];

    // What brings or costs something.
    private static readonly string[] Deeds = ["Buy", "Claim", "Purchase"];

    // Where he can follow one of the makers' channels.
    private static readonly string[] Follows =
        ["/SettingView/BTN_Youtube", "/SettingView/BTN_Instagram", "/SocialOfferView/BTN_GET", "/Social_Content/BTN_Open"];

    private readonly Hand _hand = new(chance);
    private readonly Dictionary<string, int> _used = [];

    private readonly Queue<string> _trail = new();

    /// <summary>Now and then he finds another sum in his purse than matches brought.</summary>
    public bool ChangesPurse { get; init; } = true;

    /// <summary>What he did last, for whoever wants to know how something came about.</summary>
    public string Trail => string.Join(" > ", _trail);

    /// <summary>Starts and ends in the lobby's Home.</summary>
    /// <exception cref="StuckException">Nothing leads on from where he is.</exception>
    public void Visit(GameRun run)
    {
        if (ChangesPurse && chance.Value < 0.4f) ChangePurse();
        LookAround(run, chance.Range(30, 80), static () => false);
        Leave(run, () => IsHome(run));
    }

    /// <summary>Looks around where a match waits for an answer, and lets it go on.</summary>
    /// <exception cref="StuckException">It never does.</exception>
    public void VisitBreak(GameRun run)
    {
        var match = run.Match;
        LookAround(run, chance.Range(1, 8), IsOver);
        Leave(run, IsOver);

        bool IsOver() => run.Host.Front == run.Host && (run.Match != match || match is { IsPaused: false, Outcome: null });
    }

    private static bool IsHome(GameRun run) => run.Host.Front == run.Host && LobbyManager.Instance.IsQuiet
        && Offers.Find(run.Host).Exists(static offer => offer.Name.EndsWith(StartButton, StringComparison.Ordinal));

    // Matches are for others. Without boosts to choose the first press starts one.
    private static bool IsMatchStart(Offer offer) =>
        offer.Name.EndsWith(MatchButton, StringComparison.Ordinal)
        || (offer.Name.EndsWith(StartButton, StringComparison.Ordinal) && !BoostItemManager.IsLive);

    private static int RankOf(Offer offer)
    {
        int rank = Array.FindIndex(Exits, exit => offer.Name.Contains($"BTN_{exit}", StringComparison.Ordinal));
        if (rank >= 0) return rank;
        return offer.Widget.GetInParents<LobbyMenuButton>() is { Type: ELobbyButtonType.Home } ? Exits.Length : Exits.Length + 1;
    }

    // What matches bring doesn't open every shop, and only who has nothing is told what he lacks.
    private void ChangePurse()
    {
        var wallet = UserDataManager.Wallet;
        bool isEmptied = chance.Value < 0.3f;
        wallet.UpdateCoin(isEmptied ? -wallet.Coin : chance.Range(1_000, 300_000), new SourceInfo(ECurrencySource.Etc));
        wallet.UpdateGem(isEmptied ? -wallet.Gem : chance.Range(10, 3_000), new SourceInfo(ECurrencySource.Etc));
    }

    private void LookAround(GameRun run, int presses, Func<bool> isOver)
    {
        for (; presses > 0 && !isOver(); presses--)
            if (Choose(Look(run, isOver)) is { } offer) Use(run, offer);
    }

    /// <returns>What he can use; nothing once it is over.</returns>
    private List<Offer> Look(GameRun run, Func<bool> isOver)
    {
        run.Run(chance.Range(0.2f, 1));
        // Only a video that was watched to its end brings something.
        if (run.Host.Front != run.Host && chance.Value < 0.5f) run.Run(LongestAd);
        for (double end = run.Host.Clock.RealTime + LongestWait; run.Host.Clock.RealTime < end; run.Run(0.25))
        {
            if (isOver()) return [];
            if (Offers.Find(run.Host.Front) is { Count: > 0 } offers) return offers;
        }

        throw new StuckException($"nothing could be pressed for {LongestWait} s");
    }

    private Offer? Choose(List<Offer> offers)
    {
        offers.RemoveAll(offer => IsMatchStart(offer) || IsForLater(offer));
        float draw = chance.Value * offers.Sum(Weigh);
        return offers.Find(offer => (draw -= Weigh(offer)) <= 0) ?? offers.LastOrDefault();
    }

    // Nobody offers him channels that he follows already.
    private bool IsForLater(Offer offer) => Array.Exists(Follows, follow => offer.Name.EndsWith(follow, StringComparison.Ordinal))
        && !(views.HasShown("SocialOfferView") && views.HasShown("Social_Content"));

    private float Weigh(Offer offer)
    {
        int known = _used.GetValueOrDefault(offer.Name);
        if (known == 0) return Novelty;
        bool isAttractive = offer.HasDot || Array.Exists(Deeds, deed => offer.Name.Contains(deed, StringComparison.Ordinal));
        return (Habit + (1f / (1 + (known * known)))) * (isAttractive ? Attraction : 1);
    }

    private void Use(GameRun run, Offer offer)
    {
        _used[offer.Name] = _used.GetValueOrDefault(offer.Name) + 1;
        _trail.Enqueue(offer.Name);
        if (_trail.Count > TrailLength) _trail.Dequeue();
        _hand.Use(run, offer);
    }

    // Whatever doesn't help he tries again only after everything else.
    private void Leave(GameRun run, Func<bool> isOut)
    {
        var tried = new Dictionary<string, int>();
        for (int left = MostWaysOut; left > 0; left--)
        {
            var offers = Look(run, isOut);
            if (isOut()) return;
            offers.RemoveAll(offer => IsMatchStart(offer) || IsForLater(offer));
            if (offers.MinBy(offer => (tried.GetValueOrDefault(offer.Name), RankOf(offer))) is not { } way) continue;
            tried[way.Name] = tried.GetValueOrDefault(way.Name) + 1;
            Use(run, way);
        }

        throw new StuckException($"none of these led out: {string.Join(", ", tried.Keys)}");
    }
}
