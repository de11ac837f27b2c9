namespace Coilrun.Field;

/// <summary>Protects a snake for a while.</summary>
public sealed class Shield : ScaleAdaptItem;
