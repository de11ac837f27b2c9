using Economy;
using Players;

namespace Balance;

/// <summary>Lets players live, and keeps their games.</summary>
internal static class Lives
{
    /// <summary>Lets somebody live until the last of some days.</summary>
    /// <param name="skill">How well he plays.</param>
    /// <param name="seed">For what happens to him.</param>
    /// <param name="days">From 2 on.</param>
    /// <param name="folder">Where his games are kept. Those that are there already needn't be lived again.</param>
    /// <returns>His game on each of the days.</returns>
    public static Dictionary<int, SavedGame> Live(ESkill skill, int seed, IReadOnlyCollection<int> days, string folder)
    {
        var games = days.Select(day => (Day: day, Place: PlaceOf(day))).Where(static known => Directory.Exists(known.Place))
            .ToDictionary(static known => known.Day, static known => SavedGame.Open(Directory.GetDirectories(known.Place)[0]));
        if (games.Count == days.Count) return games;
        using var evenings = new Evenings(skill, watchesVideos: false, seed, isSaved: true);
        for (int day = 2; day <= days.Max(); day++)
        {
            for (int i = 0; i < Evenings.MatchesADay; i++) evenings.PlayMatch();
            evenings.Sleep();
            if (days.Contains(day)) games[day] = SavedGame.Keep(evenings.Host, PlaceOf(day));
        }

        return games;

        string PlaceOf(int day) => Path.Combine(folder, $"{skill}-{seed}-{day}");
    }
}
