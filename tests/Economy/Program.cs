using System.Globalization;
using Economy;

// Economy [season [DAYS [PLAYERS]] | league | SKILL]: how the tables' prices and rewards treat simulated players. season tells what
// players of three skills get from where, what they spend it on and how far they come; league how far it takes whoever plays more or
// less; a skill, such as decent, tells of one player match by match.
switch (args)
{
    case ["league"]:
        LeagueTable.Print(seasons: 100);
        break;
    case [] or ["season", ..]:
        int[] numbers = [.. args.Skip(1).Select(static number => int.Parse(number, CultureInfo.InvariantCulture))];
        SeasonTable.Print(numbers.ElementAtOrDefault(0) is > 0 and var days ? days : 60, numbers.ElementAtOrDefault(1) is > 0 and var players ? players : 3);
        break;
    case [var skill]:
        PlayerCourse.Print(Enum.Parse<ESkill>(skill, ignoreCase: true), matches: 200);
        break;
}
