using Economy;
using Players;

namespace Balance;

/// <summary>What a cell is made of.</summary>
/// <param name="Day">The player's; none for one who was just put there.</param>
/// <param name="Player">What he is called.</param>
/// <param name="MakePilot">Steers his match, by its seed.</param>
/// <param name="Begin">How that match begins.</param>
internal sealed record Plan(int? Day, string Player, Func<int, Pilot?> MakePilot, Func<int, Beginning> Begin)
{
    private const int FirstStages = 4; // of the first evening

    private static readonly (string Name, Func<int, Pilot?> Make)[] Pilots =
    [
        ("nobody", static _ => null),
        ("careless", Pilot.Careless),
        ("decent", Pilot.Decent),
        ("good", Pilot.Good),
        ("walls", Pilot.AlongWalls),
    ];

    /// <summary>New players on some stages.</summary>
    public static IEnumerable<Plan> OnStages(Options options) =>
        from stage in options.Stages
        from pilot in Pilots
        where options.Plays(pilot.Name)
        select new Plan(null, pilot.Name, pilot.Make, _ => new Beginning(stage, options.Upgrades));

    /// <summary>Players as they are on some of their days. First they have to live until then.</summary>
    /// <param name="options">Which ones.</param>
    /// <param name="folder">Where their games are kept.</param>
    public static IEnumerable<Plan> OnDays(Options options, string folder)
    {
        int[] later = [.. options.Days.Where(static day => day > 1)];
        var skills = Enum.GetValues<ESkill>().Where(skill => options.Plays(NameOf(skill))).ToArray();
        var lives = later.Length == 0 ? null : skills
            .SelectMany(_ => Enumerable.Range(1, options.Lives), static (skill, seed) => (Skill: skill, Seed: seed))
            .AsParallel().WithDegreeOfParallelism(options.Processors)
            .Select(life => (life.Skill, life.Seed, Games: Lives.Live(life.Skill, life.Seed, later, folder)))
            .ToDictionary(static life => (life.Skill, life.Seed), static life => life.Games);
        return
            from day in options.Days
            from skill in skills
            let pilot = Pilots.First(pilot => pilot.Name == (options.Steerer ?? NameOf(skill)))
            select new Plan(day, NameOf(skill), pilot.Make, Begin(day, skill));

        Func<int, Beginning> Begin(int day, ESkill skill) => lives is null || day == 1
            ? static seed => new Beginning(1 + (seed % FirstStages))
            : seed => new Beginning(Game: lives[(skill, 1 + (seed % options.Lives))][day]);
    }

    private static string NameOf(ESkill skill) => $"{skill}".ToLowerInvariant();
}
