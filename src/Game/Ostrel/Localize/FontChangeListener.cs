using Engine;
using Engine.Content;
using Engine.Lettering;
using Engine.UI;

namespace Ostrel.Localize;

/// <summary>
/// Lets the text beside it look different in some languages: "title-Korean" in the theme is the style "title" as Korean shows it.
/// Its letters are in the font of the language anyway.
/// </summary>
public sealed class FontChangeListener : Component
{
    public bool CanChangeFont { get; init; } = true;

    /// <summary>The style of the text in all other languages.</summary>
    public string MaterialKey { get; init; } = "text";

    /// <summary>For which the text was made; while it is spoken nothing has to change.</summary>
    public ELanguage CurrentLanguage { get; init; } = ELanguage.English;

    internal void Apply(TextStyle style)
    {
        if (Get<Text>() is { } text) text.Style = style;
        if (Get<WorldText>() is { } worldText) worldText.Style = style;
    }

    protected override void Start()
    {
        if (!CanChangeFont) return;
        if (FontManager.CurrentLanguage != CurrentLanguage) FontManager.ApplyFont(this);
        FontManager.RegisterListener(this);
    }

    protected override void OnDestroyed() => FontManager.UnregisterListener(this);
}
