using System.Globalization;
using Economy;

// Economy [season [DAYS [PLAYERS]] | gifts | news | league | SKILL]: how the tables' prices and rewards treat simulated players. season
// tells what players of three skills get from where, what they spend it on and how far they come; gifts what each gift of coins is worth
// to them over two months; news what is new on each of the first thirty evenings; league how far it takes whoever plays more or less; a
// skill, such as decent, tells of one player match by match.
switch (args)
{
    case ["gifts"]:
        GiftTable.Print(players: 6);
        break;
    case ["news"]:
        NewsTable.Print(days: 30);
        break;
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
