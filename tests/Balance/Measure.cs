using static Balance.Figures;

namespace Balance;

/// <summary>Something that can be said of what players saw, in a whole match as in a part of it.</summary>
/// <param name="Title">A word or two.</param>
/// <param name="Tell">Answers it from the looks of each match.</param>
internal sealed record Measure(string Title, Func<Look[][], string> Tell)
{
    public static readonly Measure BestRival = new("best rival", static matches => Percent(At(matches.Select(static looks => looks[^1].BestRival))));

    /// <summary>In the order in which they are shown.</summary>
    public static readonly Measure[] All =
    [
        new("food", static matches => Write($"{At(Merge(matches).Select(static look => look.Food))}")),
        new($"< {Look.EnoughFood}", static matches => Percent(Share(Merge(matches), static look => look.IsHungry))),
        // In nine of ten matches.
        new("longest", static matches => Write($"{At(matches.Select(static looks => looks.Max(static look => look.HungryFor)), 0.9):F1}s")),
        new("pickup", static matches => Percent(Share(Merge(matches), static look => look.HasPickup))),
        new("heads", static matches => Write($"{Mean(Merge(matches), static look => look.Heads):F1}")),
        new("stronger", static matches => Percent(Share(Merge(matches), static look => look.IsThreatened))),
        new("rivals", static matches => Write($"{At(Merge(matches).Select(static look => look.Rivals))}")),
    ];

    private static Look[] Merge(Look[][] matches) => [.. matches.SelectMany(static looks => looks)];
}
