using Economy;

// Economy [SKILL]: how the tables' prices and rewards treat simulated players. With a skill, such as decent, it tells of one of them
// match by match.
if (args.Length > 0)
{
    PlayerCourse.Print(Enum.Parse<ESkill>(args[0], ignoreCase: true), PlayerTable.Matches);
    return;
}

var together = new ParallelOptions { MaxDegreeOfParallelism = 2 };
PlayerTable.Print(players: 10, together);
Console.WriteLine();
CollectorTable.Print(collectors: 10, together);
