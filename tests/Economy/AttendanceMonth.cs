using Coilrun.Skin;
using Coilrun.UserData;

namespace Economy;

/// <summary>
/// What the attendance board paid on each day of a month, to somebody who comes every evening but two. The first time he saves his
/// week by a video, the second time not. Once he opens the board at five to midnight and takes what it gives at five past.
/// </summary>
internal static class AttendanceMonth
{
    private const int Days = 31;
    private const int DaySaved = 11;
    private const int DayLost = 20;
    private const int DayLate = 26;
    private const int MatchesBefore = 3;

    private static readonly DateTime FirstEvening = new(2026, 6, 1, 19, 0, 0, DateTimeKind.Utc);
    private static readonly TimeSpan UntilMidnight = TimeSpan.FromMinutes((5 * 60) - 5);

    public static void Print()
    {
        string folder = Directory.CreateTempSubdirectory("attendance-").FullName;
        Console.WriteLine("day    coins  gems  skins                     board");
        for (int day = 1; day <= Days; day++) Console.WriteLine($"{day,3}  {(day is DaySaved or DayLost ? "away" : Play(folder, day))}");
        Directory.Delete(folder, recursive: true);
    }

    private static string Play(string folder, int day)
    {
        bool isLate = day == DayLate;
        var now = FirstEvening.AddDays(day - 1) + (isLate ? UntilMidnight : TimeSpan.Zero);
        using var host = ScreenlessGame.Open(day, folder, now);
        for (int match = 0; day == 1 && match < MatchesBefore; match++) UserDataManager.Stage.OnStartGame();
        string line = Describe(() => AttendanceBoards.Visit(watchesVideos: day < DayLost, isLate));
        if (isLate) line += Environment.NewLine + "     " + Describe(static () => AttendanceBoards.Visit(watchesVideos: false));
        return line;
    }

    private static string Describe(Func<string?> visit)
    {
        var before = Purse.Now;
        string news = visit() ?? "nothing due";
        var after = Purse.Now;
        var skins = after.Skins.Except(before.Skins).Select(static id => SkinManager.Instance.GetSkinItem(id)).Select(static skin => $"{skin?.Grade} {skin?.ID}");
        return $"{after.Coins - before.Coins,7} {after.Gems - before.Gems,5}  {string.Join(", ", skins),-24}  {news}";
    }
}
