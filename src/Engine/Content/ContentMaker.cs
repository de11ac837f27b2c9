namespace Engine.Content;

/// <summary>Makes things of a type that have no file of their own.</summary>
/// <param name="Type">What comes out.</param>
/// <param name="Folder">How their paths begin.</param>
/// <param name="Make">Makes the thing at a path, or none.</param>
/// <param name="Paths">Those that can be told beforehand.</param>
internal sealed record ContentMaker(Type Type, string Folder, Func<string, object?> Make, Func<IEnumerable<string>> Paths);
