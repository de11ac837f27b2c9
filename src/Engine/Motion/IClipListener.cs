namespace Engine.Motion;

/// <summary>Hears the events of the clips that an <see cref="Animator"/> plays on the same object.</summary>
public interface IClipListener
{
    void OnClipEvent(int number);
}
