namespace Coilrun.Snake;

/// <summary>The small mouth: takes what no magnet pulls.</summary>
public sealed class SnakeMouth_Fixed : SnakeMouth;
