using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Sound;
using Raylib_cs;

namespace Desktop;

/// <summary>Plays what the game's mixer adds up. Without a sound card the game is silent.</summary>
internal sealed unsafe class Speakers : IDisposable
{
    private const int Channels = 2;

    // The device asks from a thread of its own and knows nothing but a plain function.
    private static SoundMixer? _mixer;

    private readonly AudioStream _stream;

    public Speakers(SoundMixer mixer)
    {
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady()) return;
        mixer.HasListener = true;
        _mixer = mixer;
        _stream = Raylib.LoadAudioStream(SoundClip.Rate, sizeof(float) * 8, Channels);
        Raylib.SetAudioStreamCallback(_stream, &Fill);
        Raylib.PlayAudioStream(_stream);
    }

    public void Dispose()
    {
        if (!Raylib.IsAudioDeviceReady()) return;
        Raylib.UnloadAudioStream(_stream);
        Raylib.CloseAudioDevice();
        _mixer = null;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(void* samples, uint count) => _mixer?.Mix(new Span<float>(samples, (int)count * Channels));
}
