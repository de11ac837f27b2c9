namespace Coilrun.Setting;

/// <param name="ClickContactUs">The player has a question.</param>
/// <param name="ClickRefund">The player wants his money back.</param>
/// <param name="HideView">The player is done.</param>
public sealed record SupportViewContext(Action ClickContactUs, Action ClickRefund, Action HideView);
