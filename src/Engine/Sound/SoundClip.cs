namespace Engine.Sound;

/// <summary>A finished sound of one channel. Its samples are computed when it is first to be heard.</summary>
public sealed class SoundClip
{
    /// <summary>Samples a second.</summary>
    public const int Rate = 44100;

    private readonly Func<float[]> _render;
    private volatile float[]? _samples;
    private bool _isAsked;

    /// <param name="name">In its file.</param>
    /// <param name="length">In seconds.</param>
    /// <param name="render">Computes its samples.</param>
    internal SoundClip(string name, float length, Func<float[]> render) => (Name, Length, _render) = (name, length, render);

    public string Name { get; }

    /// <summary>In seconds, at its own pitch.</summary>
    public float Length { get; }

    /// <summary>None as long as they are being computed.</summary>
    internal float[]? Samples => _samples;

    /// <summary>Lets them be computed, which takes as long as a whole frame.</summary>
    internal void Prepare(SlowWork work)
    {
        if (_isAsked) return;
        _isAsked = true;
        work.Do(() => _samples = _render());
    }
}
