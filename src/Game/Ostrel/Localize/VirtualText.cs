using Engine.Lettering;
using Engine.UI;

namespace Ostrel.Localize;

/// <summary>A text of a screen or one that stands in the world, for code that writes both.</summary>
public sealed class VirtualText
{
    public VirtualText(Text text) => Screen = text;

    public VirtualText(WorldText text) => World = text;

    public Text? Screen { get; }

    public WorldText? World { get; }

    public string Value
    {
        get => Screen?.Value ?? World?.Value ?? "";
        set
        {
            if (Screen is not null) Screen.Value = value;
            if (World is not null) World.Value = value;
        }
    }

    public static implicit operator VirtualText(Text text) => new(text);

    public static implicit operator VirtualText(WorldText text) => new(text);
}
