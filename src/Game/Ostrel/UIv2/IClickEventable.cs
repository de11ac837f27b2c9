using Engine.UI;

namespace Ostrel.UIv2;

/// <summary>Hears of the buttons and toggles below it, unless another one stands between.</summary>
public interface IClickEventable : IButtonListener;
