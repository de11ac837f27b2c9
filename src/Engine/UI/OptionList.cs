/*
 * Builds the list of choices for the Dropdown found among its parents, and hands the choice back
 * to it. OnCreated lays out a large button behind everything, then a card with a scrolling column
 * of one button per option, and lets the card spring open. Every press ends in OnButtonEvent,
 * which closes the list and sets the owner's Index if an option was pressed.
 */
using System.Numerics;
using Engine.Content;
using Engine.Motion;

namespace Engine.UI;

/// <summary>The open list of a drop-down, above everything else, until one is chosen or the player presses elsewhere.</summary>
internal sealed class OptionList : Component, IButtonListener
{
    internal const int AboveAll = 10000;

    private const float SpringTime = 0.18f; // seconds
    private const float FadeTime = 0.08f;
    private const float Longest = 560;
    private const float Gap = 8;
    private const float Border = 12;

    private static readonly Vector3 Small = new(0.7f, 0.4f, 1);

    /// <summary>
    /// In the order of the owner's Options, so a button's place here is the index of its option.
    /// </summary>
    private readonly List<Button> _options = [];
    private Dropdown _owner = null!; // there before this component

    public void OnButtonEvent(Button button)
    {
        // The button around the card isn't in the list and gives -1: the drop-down closes and
        // keeps its choice.
        int index = _options.IndexOf(button);
        _owner.Close();
        if (index >= 0) _owner.Index = index;
    }

    public void OnToggleEvent(Toggle toggle)
    {
    }

    protected override void OnCreated()
    {
        _owner = GetInParents<Dropdown>()!;
        ((RectTransform)Transform).Order = AboveAll;
        // Twice the screen's size, so it reaches every edge even when its middle lies in a corner.
        var elsewhere = new SceneObject("Elsewhere", Transform, place: new RectTransform { SizeOffset = Canvases.Size * 2 });
        elsewhere.Add<Button>();
        var card = AddCard();
        var scroll = AddList(card).Add<ScrollView>();
        var column = new SceneObject("Content", scroll.Transform, place: new RectTransform()).Add<Column>();
        column.Gap = Gap;
        for (int i = 0; i < _owner.Options.Count; i++) AddOption(column.Transform, i);
        // Needs the options added above, and an owner's Index that lies within them.
        scroll.GlideTo(_options[_owner.Index].Place);
        SpringOpen(card);
    }

    private static SceneObject AddList(SceneObject card) =>
        new("List", card.Transform, place: new AreaTransform { Margin = new Vector4(Border) });

    // Out of the field that was pressed.
    private static void SpringOpen(SceneObject card)
    {
        // Grows around the pivot that AddCard put on the side facing the field.
        card.Transform.LocalScale = Small;
        card.Transform.ScaleTo(1, SpringTime).Ease(EEase.OutBack);
        var group = card.Add<CanvasGroup>();
        group.Alpha = 0;
        group.FadeTo(1, FadeTime);
    }

    private SceneObject AddCard()
    {
        float row = Host.Content.Theme.Find<ButtonStyle>("quiet-small")?.Height ?? 0;
        // One gap fewer than rows: 3 rows of 50 give 3 * 58 - 8 + 24 = 190. From 560 on, the rest
        // scrolls.
        float height = MathF.Min(Longest, (_owner.Options.Count * (row + Gap)) - Gap + (2 * Border));
        var place = new RectTransform { Width = _owner.Place.Width, Height = height };
        var card = new SceneObject("Card", Transform, place: place);
        card.Add<Box>().Surface = Host.Content.Theme.Find<SurfaceStyle>("card");
        // Upwards where the screen ends below.
        float below = _owner.Place.ToScreen(_owner.Place.Rect.Min).Y / Canvases.PixelsPerUnit;
        bool opensUp = below < height + Gap;
        place.AnchorMin = place.AnchorMax = new Vector2(0.5f, opensUp ? 1 : 0);
        place.Pivot = new Vector2(0.5f, opensUp ? 0 : 1);
        place.AnchoredPosition = new Vector2(0, opensUp ? Gap : -Gap);
        return card;
    }

    private void AddOption(Transform column, int index)
    {
        var item = new SceneObject("Option", column, place: new RectTransform { Stretch = EStretch.Width });
        var button = item.Add<Button>();
        button.Style = Host.Content.Theme.Find<ButtonStyle>(index == _owner.Index ? "sky-small" : "quiet-small");
        Dropdown.Show(_owner.Options[index], item.Transform);
        _options.Add(button);
    }
}
