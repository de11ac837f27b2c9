namespace Ostrel.Core;

/// <summary>The game can't even show its loading screen. What is wrong with its files stands in the log.</summary>
public sealed class DamagedGameException(Exception? cause = null) : Exception(Text, cause)
{
    /// <summary>What a player is told, who needn't know which file it is. No texts in his language are sure to be there.</summary>
    public const string Text = "The game's files are damaged. Please install it again.";
}
