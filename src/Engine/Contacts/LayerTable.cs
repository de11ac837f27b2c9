using System.Numerics;

namespace Engine.Contacts;

/// <summary>The names of the 32 layers and which of them meet. The game fills it once, before its first scene.</summary>
public sealed class LayerTable
{
    public const int Count = 32;

    private readonly string?[] _names = new string?[Count];
    private readonly uint[] _sought = new uint[Count];

    public void Name(int layer, string name) => _names[layer] = name;

    /// <summary>The number of a layer, or -1 when none has this name.</summary>
    public int Find(string name) => Array.IndexOf(_names, name);

    /// <summary>
    /// Lets a layer meet others, and makes it the side that looks for them, every frame and along its whole step.
    /// So let the few do it that run and look about; the thousands only wait to be found.
    /// </summary>
    public void Search(int layer, params ReadOnlySpan<int> others)
    {
        foreach (int other in others)
            if ((_sought[other] & Bit(layer)) == 0 || other == layer) _sought[layer] |= Bit(other);
    }

    internal uint SoughtBy(int layer) => _sought[layer];

    internal bool Searches(int layer) => _sought[layer] != 0;

    /// <summary>The lowest layer of a set, taken out of it.</summary>
    internal static int TakeLowest(ref uint layers)
    {
        int lowest = BitOperations.TrailingZeroCount(layers);
        layers &= layers - 1;
        return lowest;
    }

    private static uint Bit(int layer) => 1u << layer;
}
