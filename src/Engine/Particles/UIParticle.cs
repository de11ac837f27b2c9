using System.Numerics;
using Engine.Overlay;
using Engine.UI;

namespace Engine.Particles;

/// <summary>
/// Shows the particles of the effect on the same object on the canvas, in its units. An effect brings it along.
/// </summary>
internal sealed class UIParticle : Widget
{
    private ParticleEffect _effect = null!; // there before this component

    protected override void OnCreated() => _effect = Get<ParticleEffect>()!;

    protected internal override void Draw(in Pen pen)
    {
        foreach (var emitter in _effect.Emitters)
        {
            // What stays behind was let out on the screen and keeps its place there.
            var (place, scale) = emitter.Recipe.StaysInWorld
                ? (Matrix4x4.Identity, 1)
                : (Transform.LocalToWorld, pen.Frame.Scale);
            int layers = ParticleQuad.CountOf(emitter.Recipe.Look);
            foreach (ref readonly var particle in emitter.Living)
            {
                var at = Vector3.Transform(particle.Position, place);
                float size = emitter.SizeOf(particle) * scale;
                if (emitter.Pictures.Count > 0)
                    DrawPicture(pen, new Vector2(at.X, at.Y), emitter, particle, size);
                else
                    for (int i = 0; i < layers; i++) Draw(pen, new Vector2(at.X, at.Y), ParticleQuad.Of(emitter, particle, i, size));
            }
        }
    }

    private void DrawPicture(in Pen pen, Vector2 at, Emitter emitter, in Particle particle, float size)
    {
        // One size for all of them, or each would be drawn anew in every frame.
        float largest = emitter.Recipe.Size.High * pen.Frame.Scale;
        if (Host.Pictures.Find(emitter.PictureOf(particle), new Vector2(largest), 1) is not { } part) return;
        var (sin, cos) = MathF.SinCos(particle.Turn * Space.Degree);
        Vector2 right = new Vector2(cos, sin) * size, up = new Vector2(-sin, cos) * size;
        var frame = new ScreenAxes(at - (right / 2) - (up / 2), right, up);
        (pen with { Frame = frame }).Picture(part.Texture, new Rect(0, 0, 1, 1), part.Source, emitter.ColorOf(particle));
    }

    private static void Draw(in Pen pen, Vector2 at, in ParticleQuad quad)
    {
        at += quad.Center;
        var frame = new ScreenAxes(at - quad.Right - quad.Up, quad.Right * 2, quad.Up * 2);
        (pen with { Frame = frame }).Spark(quad.Reach > 0, quad.Color);
    }
}
