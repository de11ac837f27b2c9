using Services.Diary;

namespace Services.Attribution;

/// <summary>Players come by themselves: no campaign, and no network. What they do stands in the diary.</summary>
/// <param name="diary">Without one nothing is written down.</param>
public sealed class LocalAttribution(EventDiary? diary) : IAttribution
{
    private const string Name = "attribution";

    public void Start(string token, AppSecret? secret, Action<AttributionAnswer> onAnswer) =>
        onAnswer(new AttributionAnswer("", "", ""));

    public void Track(AttributionEvent sent)
    {
        var values = sent.Parameters.Select(static pair => KeyValuePair.Create<string, object>(pair.Key, pair.Value));
        if (sent.Revenue is { } revenue) values = [.. values, new("revenue", revenue), new("currency", sent.Currency)];
        diary?.Write(Name, sent.Token, values);
    }

    public void TrackAdRevenue(string source, double revenue, string network, string unit, string placement) => diary?.Write(
        Name, "ad_revenue", ("source", source), ("revenue", revenue), ("currency", "USD"), ("network", network), ("unit", unit),
        ("placement", placement));
}
