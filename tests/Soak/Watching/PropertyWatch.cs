/*
 * Checks the player's currencies and permanent possessions against the state at the previous look.
 * Look does the comparison for both OnStart and FindAtHome: a balance must equal the old one plus
 * what the diary has recorded since, and no possession may have become fewer. Each look then
 * becomes the baseline of the next, so a loss is reported once and not again at every visit. What
 * a start reveals waits in a list until FindAtHome hands it out.
 */
using Coilrun.FeedShop;
using Coilrun.Shop;
using Coilrun.SkinShop;
using Coilrun.Talent;
using Coilrun.UserData;
using Ostrel.Statics;
using Players;

namespace Soak.Watching;

/// <summary>Finds what a player lost: coins and gems that nobody took from him, and things that were his for good.</summary>
internal sealed class PropertyWatch : IWatch
{
    private static readonly ECurrencyType[] Currencies = [ECurrencyType.Coin, ECurrencyType.Gem];

    private readonly DiaryReader _diary = new();
    private readonly List<string> _lostByStart = [];
    /// <summary>
    /// Null until the first look, which has no earlier balance to compare with and only sets the
    /// baseline.
    /// </summary>
    private Dictionary<ECurrencyType, long>? _balances;
    private Dictionary<string, int> _things = [];

    public void OnStart(GameRun run) => _lostByStart.AddRange(Look(run, "while the game was closed"));

    public IEnumerable<string> FindAtHome(GameRun run)
    {
        // Both parts are copied into a new list here, so clearing the stored findings afterwards
        // doesn't empty the result.
        List<string> found = [.. _lostByStart, .. Look(run, "since the last match")];
        _lostByStart.Clear();
        return found;
    }

    // Each with how much of it there is.
    private static IEnumerable<(string Thing, int Count)> ListThings() =>
    [
        .. SkinShopManager.Instance.HasSkins.Select(static id => ($"skin {id}", 1)),
        .. FeedShopManager.Instance.HasFeeds.Select(static id => ($"look of feed {id}", 1)),
        .. UserDataManager.Profile.OwnedFrames.Select(static frame => ($"frame {frame.FrameId}", 1)),
        .. ListTalents(ETalentType.Normal), .. ListTalents(ETalentType.Special),
        .. Enum.GetValues<EUpgradeType>().Select(static type => ($"upgrades of {type}", UserDataManager.Upgrade.GetValue(type))),
        ("stages", UserDataManager.Stage.StageNumber),
        ("freedom from ads", ShopManager.Instance.CheckNoAds() ? 1 : 0),
    ];

    private static IEnumerable<(string Thing, int Count)> ListTalents(ETalentType type) =>
        Enumerable.Range(0, TalentViewOrderData.GetCount(type))
            .Where(index => TalentManager.Instance.IsPurchased(type, index)).Select(index => ($"{type} talent {index}", 1));

    private List<string> Look(GameRun run, string when)
    {
        // Comes before all reading, so that the diary and the balances are compared only after
        // pending work is done.
        run.Host.SlowWork.Finish();
        var changes = _diary.ReadNew(run.Host.Files.Path).Where(static line => line.Name is "Currency_Get" or "Currency_Use").ToList();
        var balances = Currencies.ToDictionary(static type => type, UserDataManager.Wallet.GetValue);
        // The texts serve as keys and must be distinct, since a duplicate makes ToDictionary
        // throw.
        var things = ListThings().ToDictionary();
        // With 100 coins before, 30 got and 20 used, 110 are expected; 105 now is a finding, and
        // so is 115, as balances must match exactly. Things count only when they become fewer, and
        // one that is no longer listed counts as 0.
        List<string> lost =
        [
            .. Currencies.Where(_ => _balances is not null)
                .Select(type => (Type: type, Told: _balances![type] + changes.Sum(line => ChangeOf(type, line)), Now: balances[type]))
                .Where(static balance => balance.Told != balance.Now)
                .Select(balance => $"{balance.Now} {balance.Type}s, but {balance.Told} by what the diary tells {when}"),
            .. _things.Where(thing => things.GetValueOrDefault(thing.Key) < thing.Value)
                .Select(thing => $"{thing.Key}: {things.GetValueOrDefault(thing.Key)} instead of {thing.Value} {when}"),
        ];
        (_balances, _things) = (balances, things);
        return lost;
    }

    /// <summary>
    /// The field name is built from the enum name, so Coin reads "GetCoins" or "UseCoins". Any line
    /// but "Currency_Get" is subtracted, which relies on the filter in Look.
    /// </summary>
    private static long ChangeOf(ECurrencyType type, DiaryLine line) =>
        line.Name == "Currency_Get" ? line.Number($"Get{type}s") : -line.Number($"Use{type}s");
}
