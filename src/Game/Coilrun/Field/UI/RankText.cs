namespace Coilrun.Field;

/// <summary>How a place in a ranking is written, in every language.</summary>
public static class RankText
{
    public static string Of(int rank) => (rank % 100 is 11 or 12 or 13 ? 0 : rank % 10) switch
    {
        1 => $"{rank}st",
        2 => $"{rank}nd",
        3 => $"{rank}rd",
        _ => $"{rank}th",
    };
}
