using System.Globalization;
using System.Numerics;
using Engine;
using Engine.Content;
using Engine.Drawing;
using Engine.Motion;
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
    private const float FadeTime = 0.2f;
    private const float EatenAtFirst = 36; // units: as much as hides behind the eater

    private readonly List<Texture> _films = [];
    private Action<bool>? _done;
    private bool _isRewarded;
    private bool _isCutShort;
    private float _elapsed;
    private bool? _answer;
    private Vector2 _eaterStart;

    /// <summary>Fades all of it. Set by the template like the settings below.</summary>
    public CanvasGroup Group { get; init; } = null!;

    /// <summary>Shows the scene.</summary>
    public RawImage Screen { get; init; } = null!;

    /// <summary>Shows who eats the seconds.</summary>
    public RawImage Eater { get; init; } = null!;

    /// <summary>The path of the scene with the eater.</summary>
    public string EaterScene { get; init; } = "";

    /// <summary>Along it the eater goes as time passes.</summary>
    public RectTransform Track { get; init; } = null!;

    /// <summary>Grows behind the eater.</summary>
    public RectTransform Eaten { get; init; } = null!;

    /// <summary>Holds what lies on the track.</summary>
    public RectTransform Dots { get; init; } = null!;

    /// <summary>Seconds until the gift is there.</summary>
    public Text CountDown { get; init; } = null!;

    /// <summary>Only where there is something to win.</summary>
    public SceneObject Gift { get; init; } = null!;

    /// <summary>Stands beside the way out where leaving costs the gift.</summary>
    public SceneObject CrossedGift { get; init; } = null!;

    public Button Close { get; init; } = null!;

    /// <summary>Hands over and leads back.</summary>
    public Button Finish { get; init; } = null!;

    private float Duration => _isRewarded ? RewardedTime : UnaskedTime;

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
        cover.Quitting += card.KeepGift;
        card._eaterStart = card.Eater.Place.AnchoredPosition;
        card.Play(scene, card.Screen);
        card.Play(card.EaterScene, card.Eater);
        card.ShowTime();
    }

    public void OnButtonEvent(Button button)
    {
        // Also by the way out, as long as that is still going.
        if (button == Close || button == Finish) Leave(isEarned: Finish.SceneObject.ActiveSelf);
    }

    public void OnToggleEvent(Toggle toggle)
    {
    }

    protected override void Update()
    {
        float step = Host.Clock.DeltaTime / FadeTime;
        Group.Alpha = Math.Clamp(Group.Alpha + (_answer is null ? step : -step), 0, 1);
        if (_answer is { } isEarned)
        {
            if (Group.Alpha == 0) End(isEarned);
            return;
        }

        _elapsed += Host.Clock.DeltaTime;
        ShowTime();
        if (_isCutShort && _elapsed >= CutShortTime) Leave(isEarned: false);
        else if (_elapsed >= Duration && _isRewarded) OfferGift();
        else if (_elapsed >= Duration) Leave(isEarned: false);
    }

    private static int PixelsOf(float units) => (int)(units * Canvases.PixelsPerUnit);

    private void Play(string scene, RawImage on)
    {
        if (Host.Content.Get<SceneObject>(scene)?.Copy() is not { } played || played.GetInChildren<Camera>() is not { } camera)
        {
            Host.Log.Error($"There is nothing to see in {scene}");
            return;
        }

        camera.Target = on.Texture = new Texture(PixelsOf(on.Place.Width), PixelsOf(on.Place.Height));
        _films.Add(on.Texture);
        played.GetInChildren<IAdScene>()?.Begin(Duration);
    }

    private void ShowTime()
    {
        float share = Math.Clamp(_elapsed / Duration, 0, 1);
        CountDown.Value = MathF.Ceiling(Duration * (1 - share)).ToString(CultureInfo.InvariantCulture);
        Eater.Place.AnchoredPosition = _eaterStart + new Vector2(share * Track.Width, 0);
        Eaten.Width = EatenAtFirst + (share * Track.Width);
        for (int i = 0; i < Dots.ChildCount; i++)
            if (share * Dots.ChildCount > i + 0.5f) Dots.Child(i).LocalScale = Vector3.Zero;
    }

    private void OfferGift()
    {
        if (Finish.SceneObject.ActiveSelf) return;
        Finish.SceneObject.SetActive(true);
        foreach (var part in (Component[])[Close, Gift.Transform])
            part.ScaleTo(0, FadeTime).OnDone(() => part.SceneObject.SetActive(false));
    }

    // Only the first answer counts.
    private void Leave(bool isEarned) => _answer ??= isEarned;

    // Whoever closes the whole game with the gift before him has earned it.
    private void KeepGift()
    {
        if (Finish.SceneObject.ActiveSelf) End(isEarned: true);
    }

    private void End(bool isEarned)
    {
        if (_done is not { } done) return;
        _done = null;
        foreach (var film in _films) film.Release();
        Host.Quit();
        done(isEarned);
    }
}
