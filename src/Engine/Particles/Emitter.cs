/*
 * Runs the particles of one recipe, from birth to removal. Begin makes the array and starts the
 * clock, then each Advance moves the living ones and adds new ones; End stops new ones but lets
 * the living finish. The first _count entries of the array are alive, in order of birth. _done is
 * how far the recipe's run has come, and _owed is the fraction of a particle that the rate still
 * has to give.
 */
using System.Numerics;
using Engine.Overlay;

namespace Engine.Particles;

/// <summary>The living particles of one recipe, in one flat array that is made once.</summary>
public sealed class Emitter
{
    private readonly Chance _chance;
    private Particle[] _particles = [];
    private double _done;
    private float _owed;
    private int _count;

    internal Emitter(EmitterRecipe recipe, Chance chance)
    {
        Recipe = recipe;
        _chance = chance;
    }

    public EmitterRecipe Recipe { get; }

    /// <summary>The oldest first.</summary>
    public ReadOnlySpan<Particle> Living => _particles.AsSpan(0, _count);

    /// <summary>True until the last one has come.</summary>
    public bool IsEmitting { get; private set; }

    /// <summary>Takes the place of the recipe's colour.</summary>
    internal Gradient? Color { get; set; }

    internal Gradient? ColorOverLife { get; set; }

    /// <summary>Those of the recipe that exist.</summary>
    internal IReadOnlyList<Picture> Pictures { get; init; } = [];

    public float SizeOf(in Particle particle) =>
        particle.Size * (Recipe.SizeOverLife?.Evaluate(particle.Age / particle.Life) ?? 1);

    public Color ColorOf(in Particle particle) =>
        (ColorOverLife ?? Recipe.ColorOverLife) is { } colors
            ? particle.Color * colors.Evaluate(particle.Age / particle.Life)
            : particle.Color;

    /// <summary>
    /// Splits the life evenly: of 4 pictures, the third (index 2) shows from half the life on.
    /// Needs at least one picture.
    /// </summary>
    internal Picture PictureOf(in Particle particle) =>
        Pictures[Math.Min((int)(particle.Age / particle.Life * Pictures.Count), Pictures.Count - 1)];

    internal void Begin()
    {
        if (_particles.Length == 0) _particles = new Particle[Recipe.Capacity];
        IsEmitting = true;
        _done = -1; // not even what comes at 0
        _owed = 0;
    }

    internal void End() => IsEmitting = false;

    internal void Clear() => _count = 0;

    /// <summary>
    /// Moves before it emits, so that new particles don't age in the step in which they are born.
    /// </summary>
    internal void Advance(float seconds, Transform place)
    {
        if (_count > 0) Move(seconds, Down(place) * (Recipe.Gravity * seconds));
        if (IsEmitting) Emit(seconds, place);
    }

    /// <summary>
    /// Particles that go with their object are kept in its own space, so the world's down is turned
    /// back by its rotation; they fall straight even when it is tilted.
    /// </summary>
    private Vector3 Down(Transform place) => Recipe.StaysInWorld
        ? new Vector3(0, -place.WorldScale.Y, 0)
        : Vector3.Transform(-Vector3.UnitY, Quaternion.Inverse(place.Rotation));

    private void Move(float seconds, Vector3 fall)
    {
        // An exponential makes the loss independent of the frame rate: two half steps keep as much
        // as a whole one.
        float kept = MathF.Exp(-Recipe.Drag * seconds);
        int living = 0;
        for (int i = 0; i < _count; i++)
        {
            ref var particle = ref _particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Life) continue;
            particle.Velocity = (particle.Velocity + fall) * kept;
            particle.Position += particle.Velocity * seconds;
            particle.Turn += particle.Spin * seconds;
            // Closes the gaps of the dead without changing the order. living never passes i, so
            // nothing unread is overwritten.
            _particles[living++] = particle;
        }

        _count = living;
    }

    private void Emit(float seconds, Transform place)
    {
        // With a length of 1, a step of 0.3 from 0.9 emits up to 1, then wraps to 0.2. A looping
        // recipe goes on from -1, so that a burst at 0 comes again.
        double to = Math.Max(_done, 0) + seconds;
        Emit(_done, Math.Min(to, Recipe.Length), place);
        if (to >= Recipe.Length)
        {
            // What a very long frame has skipped doesn't come all at once.
            to %= Recipe.Length;
            if (Recipe.IsLooping) Emit(-1, to, place);
            else IsEmitting = false;
        }

        _done = to;
    }

    private void Emit(double from, double to, Transform place)
    {
        // Open at the start and closed at the end, so a burst on the border of two steps comes
        // only once.
        foreach (var burst in Recipe.Bursts)
            if (burst.Time > from && burst.Time <= to) Emit(_chance.Range(burst.Least, burst.Most + 1), place);
        // At 10 a second, a step of 0.25 owes 2.5: two come now and the half is carried over. The
        // maximum keeps a start of -1 from counting as a second.
        _owed += Recipe.Rate * (float)(to - Math.Max(from, 0));
        int due = (int)_owed;
        _owed -= due;
        Emit(due, place);
    }

    private void Emit(int number, Transform place)
    {
        // What finds no room in the array is dropped, not made up for later.
        for (int last = Math.Min(_count + number, _particles.Length); _count < last; _count++)
            Emit(out _particles[_count], place);
    }

    private void Emit(out Particle particle, Transform place)
    {
        var (position, direction) = EmitterShapes.Draw(Recipe, _chance);
        particle = new Particle
        {
            Position = position,
            Velocity = direction * Recipe.Speed.Draw(_chance),
            Color = (Color ?? Recipe.Color).Evaluate(_chance.Value),
            Life = Recipe.Life.Draw(_chance),
            Size = Recipe.Size.Draw(_chance),
            Turn = Recipe.Turn.Draw(_chance),
            Spin = Recipe.Spin.Draw(_chance),
        };
        if (!Recipe.StaysInWorld) return;
        particle.Position = place.TransformPoint(position);
        // Needs the position in the world from the line above. The difference of two transformed
        // points leaves out the object's own place.
        particle.Velocity = place.TransformPoint(position + particle.Velocity) - particle.Position;
        particle.Size *= place.WorldScale.X;
    }
}
