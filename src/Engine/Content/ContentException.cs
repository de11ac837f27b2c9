namespace Engine.Content;

/// <summary>What is wrong with a content file, and on which line.</summary>
public sealed class ContentException(string file, int line, string reason)
    : Exception(line > 0 ? $"{file}:{line}: {reason}" : $"{file}: {reason}");
