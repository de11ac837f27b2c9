namespace Coilrun.Field;

/// <summary>Counts for the Christmas event.</summary>
public sealed class ChristmasBauble : ScaleAdaptItem;
