namespace Engine.Models;

/// <summary>What is wrong with a model recipe and where.</summary>
public sealed class RecipeException(string file, int line, string reason) : Exception($"{file}:{line}: {reason}");
