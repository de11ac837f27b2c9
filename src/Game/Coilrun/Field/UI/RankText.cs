namespace Coilrun.Field;

/// <summary>How a place in a ranking is written.</summary>
public static class RankText
{
    public static string Of(int rank) => rank switch
    {
        1 => "1st",
        2 => "2nd",
        3 => "3rd",
        _ => $"{rank}th",
    };
}
