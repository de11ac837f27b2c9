namespace Coilrun.Field;

/// <summary>Lets a snake pull feed in from afar for a while.</summary>
public sealed class Magnet : ScaleAdaptItem;
