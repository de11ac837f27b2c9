using System.Globalization;
using Engine.UI;

namespace Coilrun.Profile.UI;

/// <summary>Lets developers give themselves a frame by its number.</summary>
public sealed class FrameCheat : FrameCheat_Base
{
    private Action<int>? _addFrame;

    public InputField InputField { get; init; } = null!;

    /// <param name="addFrame">None for players, who don't see it.</param>
    public void Init(Action<int>? addFrame)
    {
        _addFrame = addFrame;
        SceneObject.SetActive(addFrame is not null);
    }

    public override void OnButtonEvent(Button button)
    {
        if (int.TryParse(InputField.Value, CultureInfo.InvariantCulture, out int frameID)) _addFrame?.Invoke(frameID);
    }
}
