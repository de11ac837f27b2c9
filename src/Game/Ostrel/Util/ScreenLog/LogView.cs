using Engine.UI;

namespace Ostrel.Util;

/// <summary>A page of log lines, the newest at the end.</summary>
public sealed class LogView : LogView_Base
{
    public void Show(IReadOnlyList<LogLine> lines)
    {
        foreach (var line in lines)
            if (ObjectUtil.OpenView<Text>($"Ostrel/LogLine_{line.Kind}", SR_Lines.Content) is { } text) text.Value = line.Text;
        SR_Lines.Position = 0;
    }

    public override void OnButtonEvent(Button button) => SceneObject.Destroy();
}
