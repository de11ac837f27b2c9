/*
 * Writes progress, sales, design events and dimensions into the diary as they are called. Paid ads
 * come another way: Start subscribes to the ad network, whose reports then lead to lines without
 * further calls.
 */
using Services.Ads;
using Services.CustomEvents;
using Services.Diary;

namespace Services.GameStats;

/// <summary>Writes into the diary.</summary>
/// <param name="diary">Without one nothing is written down.</param>
public sealed class LocalGameStats(EventDiary? diary) : IGameStats
{
    private const string Name = "game-stats";

    public void Start(string build, IAdNetwork ads)
    {
        diary?.Write(Name, "start", ("build", build));
        // Each call adds another handler, so Start belongs once to a network; after two calls a
        // paid ad would stand there twice.
        ads.Reported += report =>
        {
            if (report.Event != EAdEvent.RevenuePaid) return;
            diary?.Write(
                Name, "impression", ("network", report.Network), ("format", report.Format), ("placement", report.Placement),
                ("revenue", report.Revenue));
        };
    }

    public void SetDimension(int number, string value) => diary?.Write(Name, "dimension", ("number", number), ("value", value));

    /// <summary>
    /// No score leaves the value out of the line, while a score of 0 is written.
    /// </summary>
    public void SendProgress(EProgressStatus status, string step, int? score = null) =>
        diary?.Write(Name, "progress", ("status", status), ("step", step), ("score", score));

    /// <summary>
    /// The id itself becomes the event's name, and without fields the line ends after it.
    /// </summary>
    public void SendDesign(string id, IReadOnlyDictionary<string, object>? fields = null) =>
        diary?.Write(Name, id, fields ?? new Dictionary<string, object>());

    public void SendBusiness(string currency, int amount, string itemType, string itemId, string cartType) => diary?.Write(
        Name, "business", ("currency", currency), ("amount", amount), ("type", itemType), ("id", itemId), ("cart", cartType));
}
