/*
 * Files plays by key for Stop and StopAll; adding to a known key first sweeps ended plays out of
 * every list.
 */
namespace Ostrel.Core.Audio;

/// <summary>What sounds for whom, so that one caller's sounds can be stopped together.</summary>
internal sealed class AudioPlayList
{
    private readonly Dictionary<object, List<AudioPlayInfo>> _dict = new(ReferenceEqualityComparer.Instance);

    public void Add(object key, AudioPlayInfo info)
    {
        if (_dict.TryGetValue(key, out var plays))
        {
            foreach (var list in _dict.Values) list.RemoveAll(static play => !play.IsPlaying);
        }
        else
        {
            _dict[key] = plays = [];
        }

        plays.Add(info);
    }

    public void StopAll()
    {
        // Stop empties the lists but leaves the keys, so the dictionary doesn't change while it is
        // walked.
        foreach (object key in _dict.Keys) Stop(key);
    }

    public void Stop(object key)
    {
        if (!_dict.TryGetValue(key, out var plays)) return;
        foreach (var play in plays) play.Stop();
        plays.Clear();
    }
}
