using System.Globalization;
using Economy;

// Economy [SKILL | gifts [DAYS [SKILL]] | attendance | league]: how the tables' prices and rewards treat simulated players. With a skill,
// such as decent, it tells of one of them match by match; with gifts only of what waits at home, by days; with attendance of what a month
// of coming back pays, and with league of their seasons.
var together = new ParallelOptions { MaxDegreeOfParallelism = 2 };
if (args is ["gifts", .. var how])
{
    int days = how.Length > 0 ? int.Parse(how[0], CultureInfo.InvariantCulture) : GiftTable.TwoWeeks;
    GiftTable.Print(days, how.Length > 1 ? Skill(how[1]) : ESkill.Decent, players: 20, together);
}
else if (args is ["attendance"])
{
    AttendanceMonth.Print();
}
else if (args is ["league"])
{
    LeagueTable.Print(seasons: 100);
}
else if (args is [var skill])
{
    PlayerCourse.Print(Skill(skill), PlayerTable.Matches);
}
else
{
    PlayerTable.Print(players: 10, together);
    Console.WriteLine();
    GiftTable.Print(GiftTable.TwoWeeks, ESkill.Decent, players: 10, together);
    Console.WriteLine();
    CollectorTable.Print(collectors: 10, together);
    Console.WriteLine();
    LeagueTable.Print(seasons: 100);
}

static ESkill Skill(string name) => Enum.Parse<ESkill>(name, ignoreCase: true);
