using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.SessionEvent.Restaurant;

/// <summary>Reads the numbers of the race, which its table keeps as texts.</summary>
internal static class RaceConfig
{
    /// <summary>What the points of a match are multiplied with, step by step. There is always a first step.</summary>
    public static IReadOnlyList<float> Ladder => Text(RestaurantEventConfig.MF_SCORES) is { Length: > 0 } steps ? steps.ToFloatList() : [1];

    public static int Number(string key) => Text(key).IntValue();

    public static IReadOnlyList<int> Numbers(string key) => Text(key).ToIntList();

    /// <summary>Two numbers. A single one stands for both.</summary>
    public static (int Least, int Most) Pair(string key) => Numbers(key) switch
    {
        [var least, var most, ..] => (least, most),
        [var only] => (only, only),
        _ => (0, 0),
    };

    private static string Text(string key) => DataBase.Get<RestaurantEventConfig>(key)?.value ?? "";
}
