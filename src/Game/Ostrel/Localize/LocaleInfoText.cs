namespace Ostrel.Localize;

/// <inheritdoc/>
public sealed class LocaleInfoText : LocaleInfo;
