using Coilrun.Util;
using Engine;
using Engine.Overlay;

namespace Coilrun.Profile.UI;

/// <summary>Shows a frame that was just won, and lets it fly to where it can be found.</summary>
public sealed class FrameUnlockView : FrameUnlockView_Base
{
    public UnlockShow Stage { get; init; } = null!;

    /// <param name="targetTF">Where it flies.</param>
    /// <param name="doneCallback">Called once, also when the view is taken away.</param>
    public void Show(Transform targetTF, Picture? frameSprite, Action doneCallback)
    {
        IMG_Icon.Picture = frameSprite;
        Stage.Play(SceneObject, targetTF, doneCallback);
    }
}
