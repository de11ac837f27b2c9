using Economy;

// Economy [SKILL | gifts]: how the tables' prices and rewards treat simulated players. With a skill, such as decent, it tells of one
// of them match by match; with gifts only of their first two weeks.
var together = new ParallelOptions { MaxDegreeOfParallelism = 2 };
if (args is ["gifts"])
{
    GiftTable.Print(players: 10, together);
    return;
}

if (args.Length > 0)
{
    PlayerCourse.Print(Enum.Parse<ESkill>(args[0], ignoreCase: true), PlayerTable.Matches);
    return;
}

PlayerTable.Print(players: 10, together);
Console.WriteLine();
GiftTable.Print(players: 10, together);
Console.WriteLine();
CollectorTable.Print(collectors: 10, together);
