/*
 * Draws an effect's living particles as flat quads that face the camera, and measures the sphere
 * that holds them. Surround and AddTo both walk the emitters of the ParticleEffect on the same
 * object and place particles through PlaceOf, so bounds and drawing agree. The particles are only
 * read here; the effect moves them.
 */
using System.Numerics;
using Engine.Drawing;

namespace Engine.Particles;

/// <summary>Shows the particles of the effect on the same object in the world. An effect brings it along.</summary>
internal sealed class WorldParticles : Drawable
{
    private ParticleEffect _effect = null!; // there before this component

    protected override void OnCreated() => _effect = Get<ParticleEffect>()!;

    protected override void LateUpdate()
    {
        if (_effect.IsAlive) MarkResized();
    }

    protected override (Vector3 Center, float Radius) Surround()
    {
        // Starts inside out, so the first particle sets both corners; if none lives, low stays
        // above high and the radius is 0.
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        float largest = 0;
        foreach (var emitter in _effect.Emitters)
        {
            var (place, scale) = PlaceOf(emitter);
            foreach (ref readonly var particle in emitter.Living)
            {
                var position = Vector3.Transform(particle.Position, place);
                (low, high) = (Vector3.Min(low, position), Vector3.Max(high, position));
                largest = MathF.Max(largest, emitter.SizeOf(particle) * scale);
            }
        }

        // Half the diagonal of the box, plus one full particle width, since corners reach about
        // 0.71 of it past the particle's place. Places 4 apart with size 1 give radius 3.
        return low.X > high.X ? (Transform.Position, 0) : ((low + high) / 2, Vector3.Distance(low, high) / 2 + largest);
    }

    protected internal override void AddTo(Shot shot)
    {
        var corners = shot.QuadsOf(null).Corners;
        foreach (var emitter in _effect.Emitters)
        {
            var (place, scale) = PlaceOf(emitter);
            int layers = ParticleQuad.CountOf(emitter.Recipe.Look);
            foreach (ref readonly var particle in emitter.Living)
            {
                var position = Vector3.Transform(particle.Position, place);
                float size = emitter.SizeOf(particle) * scale;
                // Layer 0 goes in first: for a ball the outline, then the face, then the glint.
                for (int i = 0; i < layers; i++)
                    Add(corners.Add(4), shot.Lens, position, ParticleQuad.Of(emitter, particle, i, size));
            }
        }
    }

    /// <summary>
    /// Lays the quad's flat x and y along the lens's right and up. Corners go round from the lower
    /// left; a reach of 0 puts all four in the middle of the dot, which fills the quad to its
    /// edges.
    /// </summary>
    private static void Add(Span<QuadCorner> four, in Lens lens, Vector3 position, in ParticleQuad quad)
    {
        var center = position + lens.Right * quad.Center.X + lens.Up * quad.Center.Y;
        var right = lens.Right * quad.Right.X + lens.Up * quad.Right.Y;
        var up = lens.Right * quad.Up.X + lens.Up * quad.Up.Y;
        float reach = quad.Reach;
        four[0] = new QuadCorner { Position = center - right - up, Uv = new Vector2(-reach, reach), Color = quad.Color };
        four[1] = new QuadCorner { Position = center + right - up, Uv = new Vector2(reach, reach), Color = quad.Color };
        four[2] = new QuadCorner { Position = center + right + up, Uv = new Vector2(reach, -reach), Color = quad.Color };
        four[3] = new QuadCorner { Position = center - right + up, Uv = new Vector2(-reach, -reach), Color = quad.Color };
    }

    /// <summary>
    /// Particles that stay in the world already hold world positions. For the others, size follows
    /// the object's X scale alone.
    /// </summary>
    private (Matrix4x4 Place, float Scale) PlaceOf(Emitter emitter) =>
        emitter.Recipe.StaysInWorld ? (Matrix4x4.Identity, 1) : (Transform.LocalToWorld, Transform.WorldScale.X);
}
