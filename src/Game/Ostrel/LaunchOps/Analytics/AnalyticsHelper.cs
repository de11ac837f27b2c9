/*
 * Builds and sends the events that the nested classes describe. Init stores the player and
 * SetIngameInfo the running match in a State that the host keeps. Send puts the player's common
 * values first and the event's own after them, sorts both into a text list and a number list, and
 * SendEvent passes these on. An event that reaches Send before Init is dropped, not kept for
 * later.
 */
using Engine;
using Ostrel.BuildTools;
using Ostrel.Core;
using Ostrel.Core.AnalyticsV3;
using Ostrel.Statics;

namespace Ostrel.LaunchOps.Analytics;

/// <summary>What the game reports of its players. Each event is one operation here; it begins with how far the player has come.</summary>
public static partial class AnalyticsHelper
{
    private static State Current => Host.Current.Get<State>();

    /// <summary>From now on events are sent: before it nobody plays whom they could tell of.</summary>
    public static void Init(IPlayerFacts player) => Current.Player = player;

    /// <param name="ingameInfo">Of the match that runs; none after it.</param>
    public static void SetIngameInfo(IngameInfo? ingameInfo) => Current.Match = ingameInfo;

    /// <summary>
    /// Makes new lists for each event, so no values carry over. Stage 0 is reported as 1, an
    /// upgrade never bought as level 1, and a playtime of 59.9 seconds as 59.
    /// </summary>
    private static void GenerateCommonParams(
        IPlayerFacts player, out AnalyticsStringParamList stringParams, out AnalyticsLongParamList longParams)
    {
        stringParams = new AnalyticsStringParamList();
        longParams = new AnalyticsLongParamList();
        Add(
            stringParams, longParams,
            ("PID", player.DeviceId),
            ("UserGroup", player.UserGroup),
            ("CalendarDay", player.CalendarDay),
            ("PlayDay", player.PlayDay),
            ("StageLevel", Math.Max(1, player.StageNumber)),
            ("StageAttemptCount", player.StageAttempt),
            ("TotalAttemptCount", player.TotalAttempt),
            ("StagePlaytime", (long)player.StagePlaytime),
            ("TotalPlaytime", (long)player.TotalPlaytime),
            ("TotalISWatchCount", player.TotalISWatchCount),
            ("TotalRVWatchCount", player.TotalRVWatchCount),
            ("CurrentUpgradeLevel", player.GetUpgrade(EUpgradeType.Level) + 1),
            ("CurrentUpgradeSpeed", player.GetUpgrade(EUpgradeType.Speed) + 1),
            ("CurrentUpgradeItem", player.GetUpgrade(EUpgradeType.Item) + 1),
            ("isNoAdsActive", User.NoAds),
            ("isVIPActive", player.IsVip),
            ("ReserveCoins", player.GetBalance(ECurrencyType.Coin)),
            ("ReserveGems", player.GetBalance(ECurrencyType.Gem)));
    }

    /// <summary>
    /// The lists are written out as text only in a development build whose log is read. Without a
    /// VerboseEvent the event is dropped silently.
    /// </summary>
    private static void SendEvent(string eventName, AnalyticsStringParamList stringParams, AnalyticsLongParamList longParams)
    {
        if (BuildSetting.IS_DEV && Host.Current.Log is { IsRead: true } log)
        {
            log.Info($"[AnalyticsHelper] SendEvent: {eventName}");
            log.Info($"[AnalyticsHelper] - stringParams: {Describe(stringParams)}");
            log.Info($"[AnalyticsHelper] - longParams: {Describe(longParams)}");
        }

        AnalyticsManager.Instance.VerboseEvent?.Send(eventName, stringParams, longParams, null);
    }

    /// <summary>
    /// The values are worked out by the caller before the player is checked; use the other overload
    /// when they need the player.
    /// </summary>
    private static void Send(string eventName, params ReadOnlySpan<(string Key, EventValue Value)> values)
    {
        if (Current.Player is not { } player) return;
        GenerateCommonParams(player, out var stringParams, out var longParams);
        Add(stringParams, longParams, values);
        SendEvent(eventName, stringParams, longParams);
    }

    /// <summary>
    /// Runs describe only once a player is set, so it never gets null; its array then goes to the
    /// overload above.
    /// </summary>
    private static void Send(string eventName, Func<IPlayerFacts, (string Key, EventValue Value)[]> describe)
    {
        if (Current.Player is { } player) Send(eventName, describe(player));
    }

    private static void Add(
        AnalyticsStringParamList stringParams,
        AnalyticsLongParamList longParams,
        params ReadOnlySpan<(string Key, EventValue Value)> values)
    {
        foreach (var (key, value) in values) value.AddTo(stringParams, longParams, key);
    }

    /// <summary>
    /// Makes log text such as "(PlayDay:2), (StageLevel:3)"; an empty list gives an empty text.
    /// </summary>
    private static string Describe<TParam, TValue>(AnalyticsParamList<TParam, TValue> values)
        where TParam : AnalyticsParam<TValue>, new() =>
        string.Join(", ", Enumerable.Range(0, values.Count).Select(i => $"({values[i].Key}:{values[i].Value})"));

    private sealed class State
    {
        public IPlayerFacts? Player { get; set; }

        /// <summary>
        /// Null outside a match, which makes RV_Watched leave out the match values.
        /// </summary>
        public IngameInfo? Match { get; set; }
    }
}
