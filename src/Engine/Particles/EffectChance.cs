namespace Engine.Particles;

/// <summary>The chance of everything that only looks nice: it must never change how a match goes.</summary>
internal sealed class EffectChance
{
    public Chance Chance { get; } = new(1);
}
