namespace Ostrel.Util;

/// <summary>A colour in whole channel values, 0 to 255.</summary>
public readonly record struct Color32(byte R, byte G, byte B, byte A = byte.MaxValue);
