using System.Globalization;
using Economy;
using Players;

namespace Balance;

/// <summary>What somebody has when he begins to play on one of his evenings.</summary>
/// <param name="Folder">Its files, which stay as they are.</param>
/// <param name="Evening">When that is.</param>
internal sealed record SavedGame(string Folder, DateTime Evening)
{
    private const string EveningForm = "yyyy-MM-dd HH-mm-ss";

    /// <summary>Lets somebody live until the last of some days.</summary>
    /// <param name="skill">How well he plays.</param>
    /// <param name="seed">For what happens to him.</param>
    /// <param name="days">From 2 on.</param>
    /// <param name="folder">Where his games are kept. Those that are there already needn't be lived again.</param>
    /// <returns>His game on each of the days.</returns>
    public static Dictionary<int, SavedGame> Live(ESkill skill, int seed, IReadOnlyCollection<int> days, string folder)
    {
        var games = days.Select(day => (Day: day, Game: Find(Path.Combine(folder, $"{skill}-{seed}-{day}"))))
            .Where(static known => known.Game is not null).ToDictionary(static known => known.Day, static known => known.Game!);
        if (games.Count == days.Count) return games;
        using var evenings = new Evenings(skill, watchesVideos: false, seed, isSaved: true);
        for (int day = 2; day <= days.Max(); day++)
        {
            for (int i = 0; i < Evenings.MatchesADay; i++) evenings.PlayMatch();
            evenings.Sleep();
            if (!days.Contains(day)) continue;
            var evening = evenings.Host.Clock.LocalNow;
            string place = Path.Combine(folder, $"{skill}-{seed}-{day}", evening.ToString(EveningForm, CultureInfo.InvariantCulture));
            games[day] = new SavedGame(place, evening);
            if (!Directory.Exists(place)) GameRun.CopyData(evenings.Host, place);
        }

        return games;
    }

    /// <summary>Files for one match, which changes them.</summary>
    public TemporaryFolder Copy()
    {
        var copy = new TemporaryFolder();
        foreach (string file in Directory.GetFiles(Folder)) File.Copy(file, Path.Combine(copy.Path, Path.GetFileName(file)));
        return copy;
    }

    private static SavedGame? Find(string place) => Directory.Exists(place) && Directory.GetDirectories(place) is [var game, ..]
        ? new SavedGame(game, DateTime.ParseExact(Path.GetFileName(game), EveningForm, CultureInfo.InvariantCulture))
        : null;
}
