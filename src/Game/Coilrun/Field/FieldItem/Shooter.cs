namespace Coilrun.Field;

/// <summary>Arms a snake with a few shots of fire or ice.</summary>
public sealed class Shooter : ScaleAdaptItem;
