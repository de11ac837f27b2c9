namespace Soak;

/// <summary>The game doesn't go on. Whatever plays it gives up, up to whoever can start it again.</summary>
internal sealed class StuckException(string message) : Exception(message);
