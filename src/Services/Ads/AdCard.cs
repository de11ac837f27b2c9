using System.Globalization;
using Engine;
using Engine.Content;
using Engine.Drawing;
using Engine.UI;

namespace Services.Ads;

/// <summary>
/// A full screen that covers the game: a television with a little scene. What is to bring something counts down and hands over
/// at the end; leaving earlier forfeits it. What nobody asked for closes by itself.
/// </summary>
[OwnPlace(typeof(AreaTransform))]
public sealed class AdCard : Component, IButtonListener
{
    private const string Path = "Ads/Card";
    private const float RewardedTime = 10; // seconds
    private const float UnaskedTime = 5;
    private const float CutShortTime = 1;

    private Action<bool>? _done;
    private bool _isRewarded;
    private bool _isCutShort;
    private float _elapsed;

    /// <summary>Shows what the scene's camera sees. Set by the template like the settings below.</summary>
    public RawImage Screen { get; init; } = null!;

    /// <summary>Fills up as time passes.</summary>
    public Slider Progress { get; init; } = null!;

    /// <summary>Seconds until the gift is there.</summary>
    public Text CountDown { get; init; } = null!;

    /// <summary>Only where there is something to win.</summary>
    public SceneObject Gift { get; init; } = null!;

    /// <summary>Stands beside the way out as long as leaving costs the gift.</summary>
    public SceneObject CrossedGift { get; init; } = null!;

    public Button Close { get; init; } = null!;

    /// <summary>Hands over and leads back.</summary>
    public Button Finish { get; init; } = null!;

    private float Duration => _isCutShort ? CutShortTime : _isRewarded ? RewardedTime : UnaskedTime;

    /// <param name="cover">The host that covers the game. It quits before the answer comes.</param>
    /// <param name="scene">The path of what is played.</param>
    /// <param name="isRewarded">It was asked for, and brings something.</param>
    /// <param name="isCutShort">It breaks off, as others' sometimes do.</param>
    /// <param name="done">Told once whether it was watched to the end.</param>
    public static void Open(Host cover, string scene, bool isRewarded, bool isCutShort, Action<bool> done)
    {
        if (cover.Content.Get<SceneObject>(Path)?.Copy().Get<AdCard>() is not { } card)
        {
            cover.Log.Error($"There is no template {Path}");
            cover.Quit();
            done(false);
            return;
        }

        (card._done, card._isRewarded, card._isCutShort) = (done, isRewarded, isCutShort);
        card.Gift.SetActive(isRewarded);
        card.CrossedGift.SetActive(isRewarded);
        card.Finish.SceneObject.SetActive(false);
        card.Play(scene);
    }

    public void OnButtonEvent(Button button)
    {
        if (button == Close) End(isEarned: false);
        else if (button == Finish) End(isEarned: true);
    }

    public void OnToggleEvent(Toggle toggle)
    {
    }

    protected override void Update()
    {
        _elapsed += Host.Clock.DeltaTime;
        Progress.Value = _elapsed / Duration;
        int left = (int)MathF.Ceiling(Math.Max(0, Duration - _elapsed));
        CountDown.Value = left.ToString(CultureInfo.InvariantCulture);
        if (left > 0 || _done is null) return;
        if (!_isRewarded || _isCutShort) End(isEarned: false);
        else ShowEnd();
    }

    private void Play(string scene)
    {
        if (Host.Content.Get<SceneObject>(scene)?.Copy() is not { } played) return;
        if (played.GetInChildren<Camera>() is not { } camera) return;
        var size = Screen.Place.Size * Canvases.PixelsPerUnit;
        camera.Target = Screen.Texture = new Texture((int)size.X, (int)size.Y);
    }

    private void ShowEnd()
    {
        if (Finish.SceneObject.ActiveSelf) return;
        Close.SceneObject.SetActive(false);
        CrossedGift.SetActive(false);
        Finish.SceneObject.SetActive(true);
    }

    private void End(bool isEarned)
    {
        if (_done is not { } done) return;
        _done = null;
        Host.Quit();
        done(isEarned);
    }
}
