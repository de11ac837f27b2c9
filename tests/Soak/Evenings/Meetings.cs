using Coilrun.Field;
using Engine;
using Ostrel.UIv2;

namespace Soak.Evenings;

/// <summary>Remembers when a player met each thing for the first time.</summary>
internal sealed class Meetings
{
    private const int ViewInterval = 10; // frames
    private const int ArenaInterval = 120; // frames; it holds thousands of things

    private readonly Dictionary<(string Feature, string Thing), Moment> _first = [];

    /// <summary>To be called after every frame.</summary>
    public void Look(Host host, Moment now)
    {
        if (host.Clock.Frame % ViewInterval == 0)
            foreach (var view in host.Canvases.FindActive<UIBase>()) Meet(FeatureOf(view.GetType()), view.GetType().Name, now);
        if (host.Clock.Frame % ArenaInterval != 0) return;
        foreach (var item in host.FindActive<FieldItem>()) Meet("Items in the arena", item.Type.ToString(), now);
        foreach (var obstacle in host.FindActive<ObstacleBase>()) Meet("Obstacles", obstacle.Type.ToString(), now);
    }

    public void Meet(string feature, string thing, Moment now) => _first.TryAdd((feature, thing), now);

    /// <summary>A line for each feature, in the order in which he met them.</summary>
    public IEnumerable<string> Describe() => _first
        .GroupBy(static meeting => meeting.Key.Feature)
        .Select(static things => things.OrderBy(static thing => thing.Value.Match).ToList())
        .OrderBy(static things => things[0].Value.Match)
        .Select(static things => $"| {things[0].Key.Feature} | {things[0].Value} | {string.Join(", ", things.Select(static thing => $"{thing.Key.Thing} {thing.Value.Match}"))} |");

    // Coilrun.SessionEvent.Piggybank.UI is the piggy bank.
    private static string FeatureOf(Type view)
    {
        var names = view.Namespace!.Split('.').Where(static name => name is not ("UI" or "View"));
        return names.Last();
    }
}
