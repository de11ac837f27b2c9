/*
 * Deals with whatever covers the host, called once a frame: on every 20th look it searches for a
 * button and presses it, and the next look releases it at the same place. _frames counts these
 * looks and starts over when the host is in front again.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Players;
using Services.Ads;

namespace Soak;

/// <summary>Watches the ads that cover the game, most of them to their end.</summary>
internal sealed class AdViewer(Chance chance)
{
    private const float LeaveShare = 0.2f;
    private const int LookInterval = 20; // frames
    private const int LongestPatience = 480;

    private int _frames;
    private int _patience;
    private Vector2? _pressed;

    /// <summary>To be called after every frame.</summary>
    public void Look(GameRun run)
    {
        var ad = run.Host.Front;
        if (ad == run.Host)
        {
            (_frames, _pressed) = (0, null);
            return;
        }

        // Drawn once, at the first look. A draw below 0.2 sets a limit in frames; with
        // int.MaxValue the close button is never chosen.
        if (_frames++ == 0) _patience = chance.Value < LeaveShare ? chance.Range(LookInterval, LongestPatience) : int.MaxValue;
        if (_pressed is { } place)
        {
            ad.Pointer.Release(place);
            _pressed = null;
        }
        else if (_frames % LookInterval == 0 && FindWayOut(ad) is { } button)
        {
            _pressed = button.Place.ToScreen(button.Place.Rect.Center);
            ad.Pointer.Press(_pressed.Value);
        }
    }

    private Button? FindWayOut(Host ad)
    {
        if (ad.FindAll<AdCard>() is not [var card, ..]) return null;
        if (card.Finish.IsActiveAndEnabled) return card.Finish;
        return _frames > _patience ? card.Close : null;
    }
}
