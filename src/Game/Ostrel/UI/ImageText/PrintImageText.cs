using Engine;
using Engine.UI;

namespace Ostrel.UI;

/// <summary>Shows a number as a row of pictures, one for each character.</summary>
public sealed class PrintImageText : Component
{
    private readonly List<ImageTextModuleOnCanvas> _list = [];
    private ImageTextPools? _ownPools;

    /// <summary>Changes with the next number.</summary>
    public ImageTextTheme Theme { get; set; } = ImageTextTheme.Theme01;

    public bool NeedComma { get; set; }

    public bool NeedSign { get; set; }

    /// <summary>The height of the characters; 0 for the one in which they were drawn.</summary>
    public float FontSize { get; set; }

    /// <summary>Holds the characters. Set by the template like the next one.</summary>
    public Row Row { get; init; } = null!;

    public CanvasGroup CanvasGroup { get; init; } = null!;

    private ImageTextPools Pools => ImageTextSetting.Instance is { SetInnerObjectPool: true }
        ? _ownPools ??= new ImageTextPools(new SceneObject("ParentOfPools", Transform).Transform)
        : ImageTextManager.Instance.Pools;

    public void PrintText(int value) => Print(value < 0, ImageTextRules.Split(value, NeedComma));

    public void PrintText(float value) => Print(value < 0, ImageTextRules.Split(value, NeedComma));

    public void HideText()
    {
        foreach (var image in _list) image.ReturnToPool();
        _list.Clear();
    }

    public void ChangeAlpha(float alpha) => CanvasGroup.Alpha = alpha;

    /// <summary>Until the next number.</summary>
    public void ChangeColor(Color color)
    {
        foreach (var image in _list) image.Color = color;
    }

    protected override void OnDestroyed() => HideText();

    private void Print(bool isNegative, IReadOnlyList<CharacterType> characters)
    {
        HideText();
        if (Theme == ImageTextTheme.None)
        {
            Host.Log.Error("Please, Set 'Image Text Theme'");
            return;
        }

        if (NeedSign) Add(isNegative ? CharacterType.Minus : CharacterType.Plus);
        foreach (var character in characters) Add(character);
    }

    private void Add(CharacterType character)
    {
        if (Pools.GetImageTextFromObjectPool(Theme, character, Row.Transform) is not { } image) return;
        if (FontSize > 0) image.Place.SizeOffset *= FontSize / image.Place.SizeOffset.Y;
        _list.Add(image);
    }
}
