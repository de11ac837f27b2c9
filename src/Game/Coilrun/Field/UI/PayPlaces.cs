using System.Numerics;

namespace Coilrun.Field;

/// <summary>Where on the canvas the pay of a match stands, and from where it flies.</summary>
public readonly record struct PayPlaces(Vector3 Coin, Vector3 Gem, Vector3 Bauble);
