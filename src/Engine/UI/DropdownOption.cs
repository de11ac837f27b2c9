using Engine.Overlay;

namespace Engine.UI;

/// <summary>One of the things to choose from: a text, a picture or both.</summary>
public sealed record DropdownOption(string Text = "", Picture? Picture = null);
