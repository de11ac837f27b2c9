namespace Soak.Evenings;

/// <summary>When something happened to a player.</summary>
/// <param name="Day">From 1.</param>
/// <param name="Match">The one that he plays or has just played, from 1 on his first day.</param>
internal readonly record struct Moment(int Day, int Match)
{
    public override string ToString() => $"day {Day}, match {Match}";
}
