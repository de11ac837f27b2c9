using Ostrel.Statics;

namespace Coilrun.LeaderBoard;

/// <summary>A day of the league that the player has just closed.</summary>
/// <param name="Day">The day of the season, from 1.</param>
/// <param name="Grade">In which he spent it.</param>
/// <param name="IsPromoted">He spends the next one in a higher grade.</param>
internal sealed record ClosedDay(int Day, ELeaderBoardGrade Grade, bool IsPromoted);
