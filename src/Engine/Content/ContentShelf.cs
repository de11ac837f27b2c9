namespace Engine.Content;

/// <summary>A kind of thing of which one file holds many: its path is that of the file below a folder, then its name.</summary>
/// <param name="Type">What comes out.</param>
/// <param name="Folder">Where its files lie.</param>
/// <param name="Ending">The ending of its files.</param>
/// <param name="Find">Makes the thing at a path, or none after it has logged why.</param>
/// <param name="NamesIn">What one file holds.</param>
internal sealed record ContentShelf(
    Type Type, string Folder, string Ending, Func<string, object?> Find, Func<string, IEnumerable<string>> NamesIn);
