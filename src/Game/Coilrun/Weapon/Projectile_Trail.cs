using Engine.Particles;

namespace Coilrun.Weapon;

/// <summary>Leaves bands behind, as wide as itself.</summary>
public sealed class Projectile_Trail : Projectile
{
    public IReadOnlyList<Trail> TrailRenderers { get; init; } = [];

    protected override void OnInit()
    {
        foreach (var trail in TrailRenderers) trail.StartWidth *= Transform.LocalScale.X;
    }
}
