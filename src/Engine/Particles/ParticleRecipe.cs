namespace Engine.Particles;

/// <summary>An effect as it stands in a <c>.particles</c> file: one or more kinds of particles that come together.</summary>
public sealed class ParticleRecipe(string name, IReadOnlyList<EmitterRecipe> emitters)
{
    /// <summary>How messages call the file.</summary>
    public string Name { get; } = name;

    public IReadOnlyList<EmitterRecipe> Emitters { get; } = emitters;

    /// <exception cref="FormatException">Names file, line and reason.</exception>
    public static ParticleRecipe Parse(string file, string text) => new ParticleParser(file).Parse(text);
}
