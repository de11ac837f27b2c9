using System.Globalization;

namespace Soak.Evenings;

/// <summary>What lies between a decided match and the next one.</summary>
/// <param name="when">Which match was decided.</param>
internal sealed class HomeVisit(Moment when)
{
    public const string Head = """
        | after | result, seconds | until he is home | home, seconds | new buttons | prizes of a victory | windows that he didn't ask for | guides |
        |---|---|---|---|---|---|---|---|
        """;

    private readonly HashSet<object> _known = [];

    /// <summary>What he sees before he is home.</summary>
    public List<string> Results { get; } = [];

    /// <summary>Buttons of features that opened.</summary>
    public List<string> Opened { get; } = [];

    /// <summary>What a victory gives him.</summary>
    public List<string> Prizes { get; } = [];

    /// <summary>What he has to close at home, one after the other, without having asked for it.</summary>
    public List<string> Windows { get; } = [];

    /// <summary>What points somewhere and lets him do nothing else.</summary>
    public List<string> Guides { get; } = [];

    /// <summary>Until the lobby appears.</summary>
    public double SecondsOfResult { get; set; }

    /// <summary>From then on until he can start the next match.</summary>
    public double SecondsAtHome { get; set; }

    /// <summary>Notes each thing once, however often it has to be pressed.</summary>
    public void Note(List<string> what, object thing)
    {
        if (_known.Add(thing)) what.Add(thing.GetType().Name);
    }

    public override string ToString() => string.Create(
        CultureInfo.InvariantCulture,
        $"| {when} | {SecondsOfResult:F1} | {List(Results)} | {SecondsAtHome:F1} | {List(Opened)} | {List(Prizes)} | {List(Windows)} | {List(Guides)} |");

    private static string List(List<string> things) => string.Join(", ", things);
}
