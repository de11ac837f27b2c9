namespace Engine.Lettering;

/// <summary>A stretch of a text that is set alike.</summary>
/// <param name="Text">Its letters, without tags.</param>
/// <param name="Color">None is the text's own.</param>
/// <param name="Rim">Around them, if the text has rims; none is the text's own.</param>
/// <param name="Size">Of the font; none is the text's own.</param>
/// <param name="Link">What a press on it stands for.</param>
internal readonly record struct TextSpan(string Text, Color? Color, Color? Rim, float? Size, bool IsBold, bool IsItalic, string? Link = null);
