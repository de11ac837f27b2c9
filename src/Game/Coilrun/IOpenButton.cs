using Engine;
using Engine.UI;

namespace Coilrun;

/// <summary>A button that the lobby opens with an animation, once the player has come far enough.</summary>
public interface IOpenButton
{
    SceneObject GO { get; }

    /// <summary>What the animation moves and scales.</summary>
    RectTransform RTF { get; }

    /// <summary>What bounces when the button opens.</summary>
    Transform Icon { get; }

    /// <summary>A white cover that it fades out. Only the lobby's bar has buttons without one.</summary>
    Image? Mask { get; }

    /// <summary>A glow behind the button that it makes grow.</summary>
    Transform? Gradation { get; }

    /// <summary>The caption, which it unfolds.</summary>
    Transform Title { get; }

    CanvasGroup CanvasGroup { get; }

    /// <summary>Folds the button for the animation.</summary>
    void BeforeOpen();

    /// <summary>Brings back the usual look, ready to be pressed.</summary>
    void AfterOpen();

    /// <summary>Plays the button's own unlocking.</summary>
    /// <param name="immediate">Without playing anything.</param>
    /// <param name="doneCallback">Called exactly once, in every case.</param>
    void Open(bool immediate, Action doneCallback);

    /// <summary>Points at the button.</summary>
    /// <param name="force">Darkens all else.</param>
    void ShowGuide(bool force, Action? guideCallback = null);
}
