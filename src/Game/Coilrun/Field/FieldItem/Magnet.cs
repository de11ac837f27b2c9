namespace Coilrun.Field;

/// <summary>Lets a snake pull food in from afar for a while.</summary>
public sealed class Magnet : ScaleAdaptItem;
