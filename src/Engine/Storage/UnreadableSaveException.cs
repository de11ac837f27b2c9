namespace Engine.Storage;

/// <summary>A save lies there, but another program has it, or this one may not read it.</summary>
public sealed class UnreadableSaveException(Exception cause) : Exception($"The saved game can't be read: {cause.Message}", cause);
