using System.Numerics;
using Engine;
using Engine.Content;
using Engine.Drawing;
using Engine.UI;

namespace Services.Ads;

/// <summary>A strip, usually at the lower edge, on the room that the lobby leaves for it, and below all other screens: a snake strolls by, behind a sign that tells what is worth knowing.</summary>
[OwnPlace(typeof(AreaTransform))]
public sealed class AdBanner : Component
{
    private Texture? _film;
    private SceneObject? _played;
    private float _left;
    private int _tip;

    /// <summary>Shows the scene. Set by the template like the settings below.</summary>
    public RawImage Screen { get; init; } = null!;

    /// <summary>The path of the scene.</summary>
    public string Scene { get; init; } = "";

    /// <summary>How long a stroll takes, and a sign stands.</summary>
    public float Seconds { get; init; } = 16;

    public Text Sign { get; init; } = null!;

    [Names("text")]
    public IReadOnlyList<string> Tips { get; init; } = [];

    /// <summary>Moves it from the lower edge. A narrower one is smaller as a whole, so that its sign still fits.</summary>
    internal void Put(BannerPlace place)
    {
        Screen.Place.Anchor = place.Edge;
        if (place.Width is { } width) Screen.Place.LocalScale = Vector3.One * Math.Clamp(width / Screen.Place.Width, 0, 1);
    }

    protected override void Start()
    {
        _tip = Host.Chance.Range(0, Tips.Count);
        _played = Host.Content.Get<SceneObject>(Scene)?.Copy();
        if (_played?.GetInChildren<Camera>() is not { } camera) return;
        _played.KeepAcrossScenes();
        var size = Screen.Place.Size * Canvases.PixelsPerUnit;
        camera.Target = Screen.Texture = _film = new Texture((int)size.X, (int)size.Y);
    }

    protected override void Update()
    {
        _left -= Host.Clock.DeltaTime;
        if (_left > 0) return;
        _left = Seconds;
        _played?.GetInChildren<IAdScene>()?.Begin(Seconds);
        if (Tips.Count > 0) Sign.Locale = Tips[_tip++ % Tips.Count];
    }

    protected override void OnDestroyed()
    {
        _film?.Release();
        if (!_played.IsGone()) _played.Destroy();
    }
}
