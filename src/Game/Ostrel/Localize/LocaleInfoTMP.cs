using Engine.Lettering;

namespace Ostrel.Localize;

/// <summary>Gives the text beside it the words of a key, also one that stands in the world.</summary>
public sealed class LocaleInfoTMP : LocaleInfo
{
    protected override VirtualText? Target => Get<WorldText>() is { } text ? new VirtualText(text) : base.Target;
}
