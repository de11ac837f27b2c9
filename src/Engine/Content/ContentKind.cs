namespace Engine.Content;

/// <summary>A kind of thing that the game loads by path.</summary>
/// <param name="Type">What comes out.</param>
/// <param name="Ending">The ending of its files.</param>
/// <param name="Read">Makes the thing of a file.</param>
internal sealed record ContentKind(Type Type, string Ending, Func<ContentFile, object> Read);
