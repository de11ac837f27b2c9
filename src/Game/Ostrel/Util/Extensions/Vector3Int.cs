namespace Ostrel.Util;

/// <summary>A vector of three whole numbers.</summary>
public readonly record struct Vector3Int(int X, int Y, int Z);
