namespace Coilrun.Field;

/// <summary>Makes a snake faster for a while.</summary>
public sealed class Speed : ScaleAdaptItem;
