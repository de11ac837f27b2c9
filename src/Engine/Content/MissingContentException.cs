namespace Engine.Content;

/// <summary>A file is sound itself but names another one that doesn't exist.</summary>
internal sealed class MissingContentException(string reason) : FormatException(reason);
