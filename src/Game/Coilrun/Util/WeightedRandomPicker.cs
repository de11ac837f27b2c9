/*
 * Keeps each item's weight in a dictionary and their sum in a field beside it, so that a draw
 * needs only one number below that sum. Add, ModifyWeight and Remove change both together, and a
 * refused call logs an error and changes nothing. RandomPick then walks the weights until their
 * running total passes the number.
 */
using System.Globalization;
using Engine;
using Ostrel.Util;

namespace Coilrun.Util;

/// <summary>Draws items by weight: an item of twice the weight comes twice as often.</summary>
public sealed class WeightedRandomPicker<T>
    where T : notnull
{
    private static readonly LogClassPrinter Printer = new("WeightedRandomPicker", "#ADF463");

    private readonly Dictionary<T, int> _dict = [];
    private int _sumOfWeights;

    public void Add(T item, int weight)
    {
        if (_dict.ContainsKey(item)) Error("Add", $"item({item})은 이미 포함되어있습니다.");
        else if (weight < 0) Error("Add", $"가중치({weight})를 0보다 작게 둘 수 없습니다.");
        else Set(item, weight);
    }

    public void ModifyWeight(T item, int weight)
    {
        if (!_dict.ContainsKey(item)) Error("ModifyWeight", $"item({item})은 포함되어있지 않습니다.");
        else if (weight < 0) Error("ModifyWeight", $"가중치({weight})를 0보다 작게 수정할 수 없습니다.");
        else Set(item, weight);
    }

    public void Remove(T item)
    {
        if (_dict.Remove(item, out int weight)) _sumOfWeights -= weight;
        else Error("Remove", $"item({item})은 포함되어 있지 않습니다.");
    }

    public void Clear()
    {
        _dict.Clear();
        _sumOfWeights = 0;
    }

    public T? RandomPick() => RandomPick(Host.Current.Chance.Range(0, _sumOfWeights));

    /// <summary>The item on which a number below the sum of all weights falls.</summary>
    public T? RandomPick(int rand)
    {
        // Without any weight this is -1, which the first item catches.
        int number = Math.Min(Math.Max(rand, 0), _sumOfWeights - 1);
        int current = 0;
        // With weights 2, 0 and 3, the numbers 0 and 1 fall on the first item and 2 to 4 on the
        // third. The running total doesn't grow at a weight of 0, so that item is passed over. An
        // empty picker gets through the loop to the error and the default.
        foreach (var (item, weight) in _dict)
        {
            current += weight;
            if (number < current) return item;
        }

        Error("RandomPick", $"실패하였습니다. rand({number}), current({current})");
        return default;
    }

    private static void Error(string function, FormattableString text) =>
        Printer.Error(function, text.ToString(CultureInfo.InvariantCulture));

    private void Set(T item, int weight)
    {
        // A new item counts as 0 before, so this serves adding and changing alike: from 5 to 2 the
        // sum falls by 3.
        _sumOfWeights += weight - _dict.GetValueOrDefault(item);
        _dict[item] = weight;
    }
}
