/*
 * Starts one recipe eight times and runs the host after each start, so that a single picture shows
 * it at eight ages, the copy made first being the oldest.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Particles;
using Gallery.World;

namespace Gallery.Motion;

/// <summary>One particle effect at eight ages, from the lower left to the upper right.</summary>
internal static class EffectScene
{
    private const int Ages = 8;

    public static void Open(Host host, ParticleRecipe recipe, float unit)
    {
        Show.Camera(Vector3.Zero, 20);
        new SceneObject("Ground").Add<GroundPlane>();
        // A looping emitter counts as 2 seconds, another until its last burst's longest-lived
        // particles are gone.
        float length = recipe.Emitters.Max(emitter => emitter.IsLooping ? 2 : emitter.Bursts.ToArray().Max(burst => burst.Time) + emitter.Life.High);
        for (int i = Ages; i > 0; i--)
        {
            var shown = new SceneObject($"{i}");
            shown.Transform.Position = new Vector3(i % 2 == 1 ? -5.5f : 5.5f, 0, ((i - 1) / 2 - 1.5f) * 13 - 1);
            shown.Transform.LocalScale = new Vector3(1 / unit);
            shown.Add<ParticleEffect>().Recipe = recipe;
            // Dividing by nine leaves the oldest at 8/9 of the length, before everything has
            // faded.
            host.Run(length / (Ages + 1));
        }
    }
}
