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
    private const string CountKey = "banner_signs";

    private Texture? _film;
    private SceneObject? _played;
    private float _left;

    /// <summary>Shows the scene. Set by the template like the settings below.</summary>
    public RawImage Screen { get; init; } = null!;

    /// <summary>The path of the scene.</summary>
    public string Scene { get; init; } = "";

    /// <summary>How long a stroll takes, and a sign stands.</summary>
    public float Seconds { get; init; } = 16;

    public Text Sign { get; init; } = null!;

    /// <summary>For beginners.</summary>
    [Names("text")]
    public IReadOnlyList<string> Tips { get; init; } = [];

    /// <summary>For those who have seen enough of the others.</summary>
    [Names("text")]
    public IReadOnlyList<string> LaterTips { get; init; } = [];

    /// <summary>How many signs beginners see.</summary>
    public int FirstSigns { get; init; } = 100;

    /// <summary>Moves it from the lower edge. A narrower one is smaller as a whole, so that its sign still fits.</summary>
    internal void Put(BannerPlace place)
    {
        Screen.Place.Anchor = place.Edge;
        if (place.Width is { } width) Screen.Place.LocalScale = Vector3.One * Math.Clamp(width / Screen.Place.Width, 0, 1);
    }

    protected override void Start()
    {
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
        if (ChooseTip() is { } tip) Sign.Locale = tip;
    }

    // Counted over all starts, so that each of them comes up.
    private string? ChooseTip()
    {
        int seen = Host.Preferences.GetInt(CountKey);
        Host.Preferences.Set(CountKey, seen + 1);
        var tips = seen < FirstSigns || LaterTips.Count == 0 ? Tips : LaterTips;
        return tips.Count == 0 ? null : tips[seen % tips.Count];
    }

    protected override void OnDestroyed()
    {
        _film?.Release();
        if (!_played.IsGone()) _played.Destroy();
    }
}
