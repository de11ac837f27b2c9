/*
 * Loads a clip on first request and hands out its ClipInfo, whose play count and live sources
 * decide what may be dropped. Room is made just before a new clip is stored.
 */
using Engine;
using Engine.Sound;

namespace Ostrel.Core.Audio;

/// <summary>Keeps the sounds that are played. Before it gets too full it lets go of those that are played least.</summary>
internal sealed class CacheAudio(Host host, int autoClearCondition, int autoClearTargetCount)
{
    private const int LeastCondition = 16;
    private const int LeastTarget = 8;

    private readonly int _autoClearCondition = Math.Max(autoClearCondition, LeastCondition);
    private readonly int _autoClearTargetCount = Math.Max(autoClearTargetCount, LeastTarget);
    private readonly Dictionary<string, ClipInfo> _dict = [];

    public int Count => _dict.Count;

    public bool Cache(string path)
    {
        if (_dict.ContainsKey(path)) return true;
        if (host.Content.Get<SoundClip>(path) is not { } clip)
        {
            host.Log.Warning($"[CacheAudio - OnPreloadAudio] Clip({path}) is null !");
            return false;
        }

        // With 64 and 32, a new clip that finds 63 entries cuts them to 31 and becomes the 32nd,
        // provided enough are idle.
        if (_dict.Count >= _autoClearCondition - 1) ClearAudio_BasedOnPriority(_autoClearTargetCount - 1);
        _dict[path] = new ClipInfo(clip);
        return true;
    }

    public ClipInfo? GetClipInfo(string path)
    {
        if (Cache(path)) return _dict[path];
        host.Log.Warning($"[CacheAudio - GetClipInfo] Clip({path}) is null !");
        return null;
    }

    /// <summary>What sounds at the moment stays, however many that are.</summary>
    public void ClearAudio_BasedOnPriority(int target)
    {
        if (_dict.Count <= target) return;
        // Asking HasValidChain also drops ended sources from the chain. The fewest plays come
        // first; if too few clips are idle, more than the target remain.
        var idle = _dict.Where(static entry => !entry.Value.HasValidChain).OrderBy(static entry => entry.Value.Priority).ToList();
        foreach (var (path, _) in idle.Take(_dict.Count - target)) _dict.Remove(path);
    }

    /// <summary>
    /// Unlike clearing by priority, this also drops entries that still sound.
    /// </summary>
    public void Clear() => _dict.Clear();
}
