using Engine;
using Engine.UI;

namespace Ostrel.AutoPlay;

/// <summary>
/// What a player that plays by itself can handle. Most views only name the button that he presses:
/// <code>
/// Button IAutoPlayable.NextButton => BTN_Close;
/// </code>
/// </summary>
public interface IAutoPlayable
{
    Transform Transform { get; }

    bool IsActiveAndEnabled { get; }

    /// <summary>What leads on. None where it isn't a button.</summary>
    Button? NextButton => null;

    /// <summary>Higher ones are handled first. A view is as high as its canvas.</summary>
    int GetOrder() => (Transform as RectTransform)?.Order ?? 0;

    /// <summary>It takes part.</summary>
    bool IsActive() => IsActiveAndEnabled;

    /// <summary>It can be played now.</summary>
    bool IsReady() => IsActive() && NextButton is { IsActiveAndEnabled: true, IsUsable: true };

    /// <summary>Plays it and calls back when done.</summary>
    void AutoPlay(Action doneCallback)
    {
        NextButton?.Click();
        doneCallback();
    }
}
