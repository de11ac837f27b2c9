namespace Economy;

/// <summary>What each day's gifts were worth to a player, and when he met what for the first time.</summary>
internal sealed class GiftDiary
{
    private readonly List<GiftDay> _days = [];

    public IReadOnlyList<GiftDay> Days => _days;

    /// <summary>The day on which each thing was met.</summary>
    public Dictionary<string, int> FirstDays { get; } = [];

    public void TurnTo(int day)
    {
        while (_days.Count < day) _days.Add(new GiftDay());
    }

    public void Meet(string what) => FirstDays.TryAdd(what, _days.Count);

    /// <summary>Lets a match pay: by this the gifts are measured.</summary>
    public void NoteMatch(Action pay) => _days[^1].Matches.Add(Measure(pay));

    /// <param name="from">What gives it.</param>
    /// <param name="videos">How many it cost.</param>
    /// <param name="take">Grants it.</param>
    public void Note(string from, int videos, Action take) => _days[^1].Gifts.Add(new Gift(from, videos, Measure(take)));

    private static double Measure(Action grant)
    {
        var before = Purse.Now;
        grant();
        return Purse.Now.WorthSince(before);
    }
}
