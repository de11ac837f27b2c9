/*
 * Chooses by the recipe's shape where a particle starts and which way it heads, in the object's
 * own space with y up. Directions have length 1, so the emitter can multiply them by a speed. The
 * round shapes build on a random direction in a circle or on a sphere, and scale it by a share of
 * the radius.
 */
using System.Numerics;

namespace Engine.Particles;

/// <summary>Draws the place and direction in which a particle begins.</summary>
internal static class EmitterShapes
{
    public static (Vector3 Position, Vector3 Direction) Draw(EmitterRecipe recipe, Chance chance)
    {
        switch (recipe.Shape)
        {
            case EShape.Circle:
                var upright = InCircle(chance, out float share);
                return (upright * (share * recipe.Radius), upright);
            case EShape.Disc:
                var flat = Lay(InCircle(chance, out share));
                return (flat * (share * recipe.Radius), flat);
            case EShape.Cone:
                // The further from the middle, the more it leans outwards.
                var outwards = Lay(InCircle(chance, out share));
                // With an angle of 30, a particle halfway out leans by 15 degrees, and one in the
                // middle goes straight up.
                var (side, up) = MathF.SinCos(recipe.Angle * share * Space.Degree);
                return (outwards * (share * recipe.Radius), outwards * side + Vector3.UnitY * up);
            case EShape.Edge:
                return (new Vector3(chance.Range(-recipe.Radius, recipe.Radius), 0, 0), Vector3.UnitY);
            case EShape.Sphere:
                var around = OnSphere(chance);
                // The cube root spreads them evenly over the volume: a draw of 0.125 gives half
                // the radius, which encloses an eighth of the ball.
                return (around * (recipe.Radius * MathF.Cbrt(chance.Value)), around);
            default:
                return (Vector3.Zero, OnSphere(chance));
        }
    }

    // The root spreads them evenly over the area.
    private static Vector3 InCircle(Chance chance, out float share)
    {
        var (y, x) = MathF.SinCos(chance.Value * MathF.Tau);
        share = MathF.Sqrt(chance.Value);
        return new Vector3(x, y, 0);
    }

    private static Vector3 Lay(Vector3 upright) => new(upright.X, 0, upright.Y);

    private static Vector3 OnSphere(Chance chance)
    {
        // Even heights give even cover of the sphere; even angles would crowd the poles.
        float height = chance.Range(-1f, 1f);
        var (y, x) = MathF.SinCos(chance.Value * MathF.Tau);
        float radius = MathF.Sqrt(1 - height * height);
        return new Vector3(x * radius, height, y * radius);
    }
}
