namespace Engine.Particles;

/// <summary>An effect as it stands in a <c>.particles</c> file: one or more kinds of particles that come together.</summary>
/// <example><code>
/// [Crumbs]                          // a kind: its name, then what differs from the usual
/// burst 12 16                       // so many at once; "burst 12 16 at 0.2": later
/// life 0.4 0.7                      // each draws its own from this range
/// speed 3 6
/// size 0.3 0.5
/// size-over-life 1 1 0              // as shares, at even distances
/// color #FF5A6E #F5B54A             // each takes one of these
/// from cone 40 0.5                  // angle and radius
/// gravity 12
///
/// [Shine]
/// loop 2                            // seconds; without it the effect ends, see "length 2"
/// rate 20                           // a second
/// color-over-life #FFFFFF #FFFFFF00
/// glow 1                            // adds light
/// look dot                          // or ball or paper
/// stays-in-world                    // doesn't go with its object
/// </code></example>
public sealed class ParticleRecipe(string name, IReadOnlyList<EmitterRecipe> emitters)
{
    /// <summary>How messages call the file.</summary>
    public string Name { get; } = name;

    public IReadOnlyList<EmitterRecipe> Emitters { get; } = emitters;

    /// <exception cref="FormatException">Names file, line and reason.</exception>
    public static ParticleRecipe Parse(string file, string text) => new ParticleParser(file).Parse(text);
}
