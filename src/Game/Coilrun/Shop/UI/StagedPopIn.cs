using System.Numerics;
using Engine;
using Engine.Motion;
using Engine.UI;

namespace Coilrun.Shop.UI;

/// <summary>Lets the parts of a popup appear one after the other. Nothing can be pressed before the last one is there.</summary>
public sealed class StagedPopIn : Component
{
    private const float FirstTime = 0.24f; // seconds
    private const float StepTime = 0.12f;
    private const float NoteTime = 0.2f;

    private Sequence? _showSequence;

    /// <summary>The first is what holds the others.</summary>
    public IReadOnlyList<RectTransform> Steps { get; init; } = [];

    /// <summary>Fades in before the last step.</summary>
    public CanvasGroup Note { get; init; } = null!;

    public CanvasGroup Group { get; init; } = null!;

    /// <param name="done">Called when it can be used.</param>
    public void Play(Action done)
    {
        (Group.IsInteractable, Note.Alpha) = (false, 0);
        foreach (var step in Steps) step.LocalScale = Vector3.Zero;
        _showSequence = new Sequence();
        foreach (var (i, step) in Steps.Index())
        {
            if (i > 0 && i == Steps.Count - 1) _showSequence.Append(Note.FadeTo(1, NoteTime));
            _showSequence.Append(step.ScaleTo(1, i == 0 ? FirstTime : StepTime).Ease(EEase.OutBack));
        }

        _showSequence.Call(() =>
        {
            Group.IsInteractable = true;
            done();
        }).TiedTo(this);
    }

    /// <summary>Shows all of them now.</summary>
    public void Finish() => _showSequence?.Finish();

    public void Stop() => _showSequence?.Stop();
}
