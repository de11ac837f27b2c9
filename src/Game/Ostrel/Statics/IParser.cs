namespace Ostrel.Statics;

/// <summary>Knows the game's tables by name.</summary>
public interface IParser
{
    /// <summary>Reads the text of the table <paramref name="key"/> into the store.</summary>
    void ParseStatic(string key, string jsonString);
}
