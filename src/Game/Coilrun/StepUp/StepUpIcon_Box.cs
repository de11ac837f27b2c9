using System.Collections;
using Engine.Content;
using Engine.UI;

namespace Coilrun.StepUp;

/// <summary>One that may be the large gift, and opens when it is taken.</summary>
[OwnPlace(typeof(RectTransform))]
public sealed class StepUpIcon_Box : StepUpIcon
{
    private const string ANI_OPEN = "Open";

    /// <param name="callback">Called when it is open.</param>
    public void Open(Action callback) => StartRoutine(Co_Open(callback));

    private IEnumerator Co_Open(Action callback)
    {
        Ani?.Play(ANI_OPEN);
        yield return null;
        while (Ani is { IsActiveAndEnabled: true, NormalizedTime: < 1 }) yield return null;
        callback();
    }
}
