using Engine.UI;

namespace Game.Tests.Ostrel.UIv2;

/// <summary>A view that stands in another one.</summary>
internal sealed class SampleCard : SampleCard_Base
{
    public int Presses { get; private set; }

    public Button Open => BTN_Open;

    public override void OnButtonEvent(Button button) => Presses += button == BTN_Open ? 1 : 0;
}
