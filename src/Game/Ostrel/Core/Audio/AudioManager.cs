using System.Collections;
using System.Numerics;
using Engine;
using Engine.Sound;
using Ostrel.Util;

namespace Ostrel.Core.Audio;

/// <summary>Plays one piece of music and many sounds at once. The player's choice to mute them is kept.</summary>
public sealed class AudioManager : Component
{
    private const int SfxSources = 64;
    private const int ClearCondition = 64;
    private const int ClearTarget = 32;
    private const string KeyMuteBgm = "IsMuteBGM";
    private const string KeyMuteSfx = "IsMuteSFX";

    // Plays that nobody gave a key.
    private readonly object _defaultKey = new();
    private readonly List<SoundSource> _sfxPool = [];
    private readonly AudioPlayList _playList = new();
    private SoundSource _bgm = null!; // made by Init, before anyone gets the manager
    private CacheAudio _cachedAudio = null!;
    private Transform _listener = null!;
    private Routine? _coroutinePlayBGMList;
    private Routine? _coroutineListenerAutoPositioning;
    private int _lastPlayedIndex = -1;

    public static AudioManager Instance
    {
        get
        {
            Init();
            return Current.Manager!;
        }
    }

    public static bool IsMuteBGM
    {
        get => Host.Current.Preferences.GetInt(KeyMuteBgm) == 1;
        set
        {
            Host.Current.Preferences.Set(KeyMuteBgm, value ? 1 : 0);
            Instance._bgm.IsMuted = value;
        }
    }

    public static bool IsMuteSFX
    {
        get => Host.Current.Preferences.GetInt(KeyMuteSfx) == 1;
        set
        {
            Host.Current.Preferences.Set(KeyMuteSfx, value ? 1 : 0);
            foreach (var source in Instance._sfxPool) source.IsMuted = value;
            App.Services.Ads.SetMuted(value);
        }
    }

    public static bool IsPlayingBGM => Current.Manager is { _bgm.IsPlaying: true };

    private static Holder Current => Host.Current.Get<Holder>();

    /// <summary>Makes the one manager; later calls change nothing.</summary>
    public static void Init(
        int sfxPoolingCount = SfxSources, int autoClearCondition = ClearCondition, int autoClearTargetCount = ClearTarget)
    {
        if (!Current.Manager.IsGone()) return;
        var manager = new SceneObject(nameof(AudioManager)).Add<AudioManager>();
        Current.Manager = manager;
        manager.SceneObject.KeepAcrossScenes();
        manager.Begin(sfxPoolingCount, autoClearCondition, autoClearTargetCount);
    }

    /// <summary>Gets a sound ready before it is needed.</summary>
    public static bool CacheAudio(string resourcePath) => Instance._cachedAudio.Cache(resourcePath);

    public static void ClearAudio_All()
    {
        Instance._playList.StopAll();
        Instance._cachedAudio.Clear();
    }

    public static void ClearAudio_BasedOnPriority(int targetRemainingCount) =>
        Instance._cachedAudio.ClearAudio_BasedOnPriority(targetRemainingCount);

    /// <summary>Plays music from its beginning, also when it plays already.</summary>
    public static AudioPlayInfo PlayBGM(string resourcePath, float volume = 1, float pitch = 1, bool loop = true, float delay = 0)
    {
        var manager = Instance;
        StopBGMList();
        if (manager._cachedAudio.GetClipInfo(resourcePath) is not { } info) return default;
        var play = PlayBGM(info.Clip, volume, pitch, loop, delay);
        info.Chain(manager._bgm);
        return play;
    }

    /// <inheritdoc cref="PlayBGM(string, float, float, bool, float)"/>
    public static AudioPlayInfo PlayBGM(SoundClip clip, float volume = 1, float pitch = 1, bool loop = true, float delay = 0)
    {
        var manager = Instance;
        StopBGMList();
        manager.StartMusic(clip, volume, pitch, loop, delay);
        return manager.Register(manager._defaultKey, manager._bgm, delay);
    }

    /// <summary>Plays one piece after the other.</summary>
    public static AudioPlayInfo PlayBGMList(
        IReadOnlyList<string> resourcePaths, float volume = 1, float pitch = 1, bool loop = true)
    {
        var manager = Instance;
        manager._coroutinePlayBGMList?.Stop();
        manager._coroutinePlayBGMList = manager.StartRoutine(manager.Co_PlayBGMList(resourcePaths, volume, pitch, loop));
        return manager.Register(manager._defaultKey, manager._bgm, 0);
    }

    public static void StopBGMList()
    {
        Instance._coroutinePlayBGMList?.Stop();
        Instance._bgm.Stop();
    }

    /// <inheritdoc cref="PlaySFX(object, string, float, float, bool, float, PlayOption3D)"/>
    public static AudioPlayInfo PlaySFX(
        string resourcePath, float volume = 1, float pitch = 1, bool loop = false, float delay = 0, PlayOption3D option3D = default) =>
        PlaySFX(Instance._defaultKey, resourcePath, volume, pitch, loop, delay, option3D);

    /// <param name="key">Whose sound it is, for <see cref="StopAudio_TargetKey"/>.</param>
    /// <param name="resourcePath">Where the sound lies.</param>
    /// <param name="volume">1 is its own.</param>
    /// <param name="pitch">1 is its own.</param>
    /// <param name="loop">Again and again until it is stopped.</param>
    /// <param name="delay">Seconds until it begins.</param>
    /// <param name="option3D">Where in the world it sounds; an empty one is heard everywhere alike.</param>
    public static AudioPlayInfo PlaySFX(
        object key, string resourcePath, float volume = 1, float pitch = 1, bool loop = false, float delay = 0,
        PlayOption3D option3D = default)
    {
        var manager = Instance;
        if (manager._cachedAudio.GetClipInfo(resourcePath) is not { } info) return default;
        var play = PlaySFX(key, info.Clip, volume, pitch, loop, delay, option3D);
        if (play.Source is { } source) info.Chain(source);
        return play;
    }

    /// <inheritdoc cref="PlaySFX(object, string, float, float, bool, float, PlayOption3D)"/>
    public static AudioPlayInfo PlaySFX(
        SoundClip clip, float volume = 1, float pitch = 1, bool loop = false, float delay = 0, PlayOption3D option3D = default) =>
        PlaySFX(Instance._defaultKey, clip, volume, pitch, loop, delay, option3D);

    /// <inheritdoc cref="PlaySFX(object, string, float, float, bool, float, PlayOption3D)"/>
    public static AudioPlayInfo PlaySFX(
        object key, SoundClip clip, float volume = 1, float pitch = 1, bool loop = false, float delay = 0,
        PlayOption3D option3D = default)
    {
        var manager = Instance;
        if (manager.GetSource() is not { } source) return default;
        (source.Clip, source.Volume, source.Pitch, source.IsLooping) = (clip, volume, pitch, loop);
        (option3D == PlayOption3D.Empty ? PlayOption3D.GenerateDefaultOption() : option3D).ApplyOption(source);
        source.Play(delay);
        return manager.Register(key, source, delay);
    }

    public static void StopAudio_All() => Instance._playList.StopAll();

    public static void StopAudio_TargetKey(object key) => Instance._playList.Stop(key);

    public static void StopAudio_PlayInfo(AudioPlayInfo info) => info.Stop();

    /// <summary>Where the player listens, for sounds that have a place.</summary>
    public static void SetListener_Position(Vector3 worldPosition) => Instance._listener.Position = worldPosition;

    /// <summary>He listens from wherever a thing goes, until it is gone.</summary>
    public static void SetListener_AutoPositioning(Transform? target)
    {
        var manager = Instance;
        manager.SwapCoroutine(ref manager._coroutineListenerAutoPositioning, manager.Co_Follow(target));
    }

    /// <summary>Lets all sounds but the music go through one group.</summary>
    public static void SetSfxMixer(SoundGroup group)
    {
        if (Current.Manager.IsGone())
        {
            Host.Current.Log.Warning("[AudioManager - SetSfxMixer] _instance is null !");
            return;
        }

        foreach (var source in Current.Manager._sfxPool) source.Group = group;
    }

    private void Begin(int sfxPoolingCount, int autoClearCondition, int autoClearTargetCount)
    {
        Host.Sounds.Ears = _listener = new SceneObject("Listener", Transform).Transform;
        _bgm = new SceneObject("BGM", Transform).Add<SoundSource>();
        _bgm.IsMuted = IsMuteBGM;
        var pool = new SceneObject("SFXPool", Transform).Transform;
        for (int i = 0; i < sfxPoolingCount; i++)
        {
            var source = new SceneObject($"SFX_{i:00}", pool).Add<SoundSource>();
            source.IsMuted = IsMuteSFX;
            _sfxPool.Add(source);
        }

        _cachedAudio = new CacheAudio(Host, autoClearCondition, autoClearTargetCount);
    }

    // The one after the last, so that each sound rings out as long as possible.
    private SoundSource? GetSource()
    {
        for (int step = 1; step <= _sfxPool.Count; step++)
        {
            int index = (_lastPlayedIndex + step) % _sfxPool.Count;
            if (_sfxPool[index].IsPlaying) continue;
            _lastPlayedIndex = index;
            return _sfxPool[index];
        }

        Host.Log.Warning("[AudioManager - GetSource] Need more SFX's Source !");
        return null;
    }

    private IEnumerator Co_Follow(Transform? target)
    {
        if (target is null) Host.Log.Warning("[AudioManager - CoroutineListener_AutoPositioning] Target is null !");
        while (!target.IsGone())
        {
            _listener.Position = target.Position;
            yield return null;
        }
    }

    private void StartMusic(SoundClip clip, float volume, float pitch, bool loop, float delay)
    {
        (_bgm.Clip, _bgm.Volume, _bgm.Pitch, _bgm.IsLooping) = (clip, volume, pitch, loop);
        _bgm.Play(delay);
    }

    private AudioPlayInfo Register(object key, SoundSource source, float delay)
    {
        var info = new AudioPlayInfo(source, delay);
        _playList.Add(key, info);
        return info;
    }

    private IEnumerator Co_PlayBGMList(IReadOnlyList<string> paths, float volume, float pitch, bool loop)
    {
        var pieces = paths.Where(static path => path.Length > 0).Select(_cachedAudio.GetClipInfo).OfType<ClipInfo>().ToList();
        if (pieces.Count == 0) yield break;
        do
        {
            foreach (var piece in pieces)
            {
                StartMusic(piece.Clip, volume, pitch, loop: false, delay: 0);
                do yield return null;
                while (_bgm.IsPlaying);
            }
        }
        while (loop);
    }

    private sealed class Holder
    {
        public AudioManager? Manager { get; set; }
    }
}
