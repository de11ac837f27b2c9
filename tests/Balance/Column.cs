namespace Balance;

/// <summary>A figure of each cell.</summary>
/// <param name="Title">Stands above it, and is as wide as it may get.</param>
/// <param name="Tell">Finds it.</param>
internal sealed record Column(string Title, Func<Cell, string> Tell);
