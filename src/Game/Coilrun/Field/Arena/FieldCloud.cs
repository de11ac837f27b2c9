namespace Coilrun.Field;

/// <summary>The clouds around an arena that is about to grow.</summary>
public sealed class FieldCloud : ExpandingPlace;
