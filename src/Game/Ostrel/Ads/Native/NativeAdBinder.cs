using System.Collections;
using System.Numerics;
using Engine;
using Engine.Motion;
using Engine.Overlay;
using Engine.UI;
using Ostrel.Core;
using Ostrel.Util;
using Services.Ads;

namespace Ostrel.Ads.Native;

/// <summary>
/// Asks the network for a picture that belongs into the scene. When none comes, or it goes again, one of the game's own takes its
/// place; until then the place stays empty.
/// </summary>
public abstract class NativeAdBinder : Component
{
    private const float PopTime = 0.3f; // seconds

    private static readonly LogClassPrinter Printer = new("NativeAdBinder", "#ffaa00");

    private IAdNetwork? _network;
    private bool _showsAd;

    /// <summary>The place at the network.</summary>
    public string UnitId { get; init; } = "";

    /// <summary>What holds the picture. It comes with the first one: nobody looks at an empty card.</summary>
    public Transform Card { get; init; } = null!;

    /// <summary>Seconds from its start to the request, so that not all ask in the same frame.</summary>
    public float DelayTime { get; set; }

    /// <summary>Where it hangs, as the log calls it.</summary>
    protected abstract string Place { get; }

    protected override IEnumerator Co_Start()
    {
        yield return CoroutineUtil.WaitForSeconds(DelayTime);
        _network = App.Services.Ads;
        _network.Reported += OnReported;
        _network.Load(EAdFormat.Native, UnitId);
    }

    protected override void Update()
    {
        if (!_showsAd || !Host.Pointer.IsClick) return;
        var screen = Host.Pointer.Position;
        var touched = Host.Canvases.FindAt(screen).Find(static widget => widget.Get<NativeAd_ClickFriendlyUI>() is null);
        if (Covers(screen, touched)) _network?.Click(UnitId);
    }

    protected override void OnDestroyed()
    {
        if (_network is not null) _network.Reported -= OnReported;
    }

    protected abstract void SetPicture(Picture picture);

    /// <summary>Whether a click there is meant for it.</summary>
    /// <param name="screen">In pixels of the game's screen.</param>
    /// <param name="touched">What lies topmost there and lets no click through.</param>
    protected abstract bool Covers(Vector2 screen, Widget? touched);

    private void Show(Picture picture)
    {
        SetPicture(picture);
        if (Card.SceneObject.ActiveSelf) return;
        Card.SceneObject.SetActive(true);
        var scale = Card.LocalScale;
        Card.LocalScale = Vector3.Zero;
        Card.ScaleTo(scale, PopTime).Ease(EEase.OutBack);
    }

    private void OnReported(AdReport report)
    {
        if (report.Format != EAdFormat.Native || report.UnitId != UnitId) return;
        if (report.Event == EAdEvent.Loaded)
        {
            if (Host.Content.Get<Picture>(report.Picture) is not { } picture) return;
            _showsAd = true;
            Show(picture);
        }
        else if (report.Event == EAdEvent.Clicked)
        {
            Printer.Warning("OnAdClicked", $"{Place} Ad Clicked!!");
        }
        else if (report.Event is EAdEvent.LoadFailed or EAdEvent.DisplayFailed or EAdEvent.Hidden)
        {
            _showsAd = false;
            Printer.Log("OnAdLoadFailed", $"{UnitId}: {report.Event} {report.Error}");
            if (NativeBackfill.Instance.GetFallbackImage() is { } poster) Show(poster);
        }
    }
}
