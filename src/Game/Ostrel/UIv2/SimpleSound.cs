using Engine;
using Engine.Sound;
using Engine.UI;
using Ostrel.Core.Audio;

namespace Ostrel.UIv2;

/// <summary>Sounds when the button that it stands on is pressed. On anything else, when that shows up.</summary>
public sealed class SimpleSound : Component
{
    public SoundClip Clip { get; init; } = null!;

    protected override void OnEnabled()
    {
        if (Get<Button>() is { } button) button.Clicked += OnClicked;
        else AudioManager.PlaySFX(Clip);
    }

    protected override void OnDisabled()
    {
        if (Get<Button>() is { } button) button.Clicked -= OnClicked;
    }

    private void OnClicked(Button button) => AudioManager.PlaySFX(Clip);
}
