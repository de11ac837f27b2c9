using System.Numerics;
using Engine;
using Engine.Content;
using Engine.Motion;
using Engine.UI;

namespace Ostrel.UI;

/// <summary>
/// A switch between a few pages: buttons side by side, of which the chosen one is raised. The view hears of them as of any button.
/// </summary>
public sealed class Segments : Component
{
    private const float SlideTime = 0.12f; // seconds

    // Free sides, and the lower edge of the chosen one's body.
    private static readonly Vector4 Padding = new(10, 7, 10, 0);

    private readonly List<Button> _buttons = [];
    private Tween? _slide;

    /// <summary>Holds the buttons.</summary>
    public RectTransform Room { get; init; } = null!;

    /// <summary>Stands below the chosen one.</summary>
    public RectTransform Body { get; init; } = null!;

    public TextStyle ChosenText { get; set; } = null!;

    public TextStyle OtherText { get; init; } = null!;

    public int Chosen { get; set; }

    /// <summary>Chooses one from code. Only a press slides there.</summary>
    public void Choose(int index)
    {
        bool isOther = index != Chosen;
        Chosen = index;
        ShowTexts();
        if (!isOther || !IsActiveAndEnabled) return;
        _slide?.Stop();
        MoveBody(index);
    }

    protected override void OnEnabled()
    {
        _buttons.Clear();
        foreach (var child in Room.Children)
            if (child.Get<Button>() is { } button) _buttons.Add(button);
        for (int i = 0; i < _buttons.Count; i++)
        {
            Hold(_buttons[i].Place, i);
            _buttons[i].Padding = Padding;
            _buttons[i].Clicked += OnClicked;
        }

        MoveBody(Chosen);
        ShowTexts();
    }

    protected override void OnDisabled()
    {
        foreach (var button in _buttons) button.Clicked -= OnClicked;
    }

    private void OnClicked(Button button)
    {
        float from = Chosen;
        Choose(_buttons.IndexOf(button));
        if (from != Chosen) _slide = Tween.Number(from, Chosen, SlideTime, MoveBody).Ease(EEase.OutQuad).TiedTo(this);
    }

    private void MoveBody(float index) => Hold(Body, index);

    // All are equally wide, however long their texts are.
    private void Hold(RectTransform place, float index)
    {
        place.AnchorMin = new Vector2(index / _buttons.Count, 0);
        place.AnchorMax = new Vector2((index + 1) / _buttons.Count, 1);
    }

    private void ShowTexts()
    {
        for (int i = 0; i < _buttons.Count; i++)
            if (_buttons[i].GetInChildren<Text>() is { } text) text.Style = i == Chosen ? ChosenText : OtherText;
    }
}
