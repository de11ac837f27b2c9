using Engine;
using Services.Ads;

namespace Coilrun.Skits;

/// <summary>
/// A little joke without words, told by a template alone. Everything in it follows from the second that is shown, so it can also be
/// told faster, or from its middle on.
/// </summary>
public sealed class Skit : Component, IAdScene
{
    private List<IActor> _cast = [];
    private float _now = -1;
    private float _speed = 1;

    /// <summary>In seconds. From then on the last picture lives on.</summary>
    public float Length { get; init; } = 9.5f;

    /// <summary>The second from which on it can be understood too, for those who have less time.</summary>
    public float ShortFrom { get; init; }

    public void Begin(float seconds)
    {
        float from = seconds < Length ? ShortFrom : 0;
        _speed = MathF.Max(1, (Length - from) / seconds);
        _cast = SceneObject.GetAllInChildren<IActor>();
        _now = -1;
        Show(from);
    }

    protected override void Start()
    {
        if (_cast.Count == 0) Begin(Length);
    }

    protected override void Update() => Show(_now + (Host.Clock.DeltaTime * _speed));

    private void Show(float now)
    {
        foreach (var actor in _cast) actor.Act(_now, now);
        _now = now;
    }
}
