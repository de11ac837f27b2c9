/*
 * One flag button of the nation list: it marks itself when pressed and reports through the
 * callback given to Init. NationSelectView then clears the other marks and starts the bounce.
 */
using System.Numerics;
using Coilrun.Util;
using Engine.Motion;
using Engine.Overlay;
using Engine.UI;

namespace Coilrun.TeamMode;

/// <summary>A flag to choose.</summary>
public sealed class NationSelectButton : NationSelectButton_Base
{
    private const float BounceTime = 0.1f; // seconds

    private static readonly Vector3 Bounced = new(1.1f);

    private Action? _onClick;

    public Curve BounceCurve { get; init; } = AnimationCurveHelper.Preset.EaseInOut;

    public Picture? Icon => IMG_Flag.Picture;

    public void Init(Picture? icon, Action onClick)
    {
        IMG_Flag.Picture = icon;
        _onClick = onClick;
        // Starts unmarked; the view marks the earlier choice only after Init.
        Check(false);
    }

    public void Check(bool isChosen) => GO_Selected.SetActive(isChosen);

    public void Bounce() => StartRoutine(SimpleLerp.Co_BounceScale(Transform, Bounced, BounceCurve, BounceTime));

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        // Marked before the callback, so that whatever the callback sets stands.
        Check(true);
        _onClick?.Invoke();
    }
}
