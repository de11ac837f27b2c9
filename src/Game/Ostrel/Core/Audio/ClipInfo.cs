using Engine;
using Engine.Sound;

namespace Ostrel.Core.Audio;

/// <summary>A sound that is kept, and who plays it now.</summary>
internal sealed class ClipInfo(SoundClip clip)
{
    private readonly List<SoundSource> _chain = [];

    public SoundClip Clip => clip;

    /// <summary>How often it was played.</summary>
    public uint Priority { get; private set; }

    public bool HasValidChain
    {
        get
        {
            _chain.RemoveAll(source => source.IsGone() || !source.IsPlaying || source.Clip != clip);
            return _chain.Count > 0;
        }
    }

    public void Chain(SoundSource source)
    {
        _ = HasValidChain;
        _chain.Add(source);
        Priority++;
    }
}
