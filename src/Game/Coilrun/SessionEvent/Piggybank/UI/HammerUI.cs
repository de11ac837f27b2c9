using Engine;
using Engine.Content;
using Engine.Motion;
using Engine.UI;

namespace Coilrun.SessionEvent.Piggybank.UI;

/// <summary>The hammer. Its clip tells the moment in which it lands.</summary>
[OwnPlace(typeof(RectTransform))]
public sealed class HammerUI : Component, IClipListener
{
    private Action? _onSwingDone;

    public void PlaySwing(Action onSwingDone)
    {
        _onSwingDone = onSwingDone;
        Get<Animator>()?.Play("Hammer");
    }

    void IClipListener.OnClipEvent(int number) => OnSwingDone();

    // When it is taken away in mid-swing, whoever waits for the blow still hears of it.
    protected override void OnDisabled() => OnSwingDone();

    private void OnSwingDone()
    {
        var call = _onSwingDone;
        _onSwingDone = null;
        call?.Invoke();
    }
}
