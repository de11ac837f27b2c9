using Engine;
using Engine.Content;
using Engine.UI;

namespace Ostrel.Localize;

/// <summary>Gives the text beside it the words of a key. In a screen, the text's own <c>locale</c> is shorter.</summary>
public class LocaleInfo : Component
{
    [Names("text")]
    public string LocaleKey { get; init; } = LocaleHelper.NOP_KEY;

    protected virtual VirtualText? Target => Get<Text>() is { } text ? new VirtualText(text) : null;

    protected override void Start()
    {
        if (LocaleKey is not ("" or LocaleHelper.NOP_KEY)) LocaleHelper.Localize(Target, LocaleKey);
    }
}
