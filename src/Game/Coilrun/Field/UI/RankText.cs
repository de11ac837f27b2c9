using Engine;
using Ostrel.Core;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>How a place in a ranking is written.</summary>
public static class RankText
{
    public static string Of(int rank) => LocaleKey.RANKING_PLACE.Locale(App.Language == ELanguage.English ? InEnglish(rank) : $"{rank}");

    // There alone the ending changes from place to place.
    private static string InEnglish(int rank) => (rank % 100 is 11 or 12 or 13 ? 0 : rank % 10) switch
    {
        1 => $"{rank}st",
        2 => $"{rank}nd",
        3 => $"{rank}rd",
        _ => $"{rank}th",
    };
}
