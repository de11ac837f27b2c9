namespace Engine.Sound;

/// <summary>Sounds that are turned up and down together.</summary>
public sealed class SoundGroup
{
    public float Volume { get; set; } = 1;
}
