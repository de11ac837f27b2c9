using Engine;
using Engine.Overlay;
using Ostrel.Util;

namespace Ostrel.Ads.Native;

/// <summary>The game's own posters. They hang where the network has none, one after the other.</summary>
public sealed class NativeBackfill : SingletonBase<NativeBackfill>
{
    private const string FOLDER = "NativeAdsBackfill";

    private IReadOnlyList<Picture>? _fallbackImages;
    private uint _fallbackImageIndex;

    /// <summary>Loads them, once a run.</summary>
    /// <param name="first">With which one this run begins; it may count on and on.</param>
    public void Init(int first)
    {
        if (_fallbackImages is not null) return;
        _fallbackImages = Host.Current.Content.GetAll<Picture>(FOLDER);
        // A spoiled save may say that fewer than no matches were played.
        _fallbackImageIndex = unchecked((uint)first);
    }

    /// <summary>None without posters.</summary>
    public Picture? GetFallbackImage() =>
        _fallbackImages is { Count: > 0 } images ? images[(int)(_fallbackImageIndex++ % (uint)images.Count)] : null;
}
