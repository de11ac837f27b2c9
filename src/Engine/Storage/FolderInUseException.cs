namespace Engine.Storage;

/// <summary>Another running game keeps its files in the same folder.</summary>
public sealed class FolderInUseException(string folder) : Exception($"The game is already running with the saved game in {folder}.");
