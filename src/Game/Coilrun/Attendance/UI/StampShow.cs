using System.Numerics;
using Coilrun.Util;
using Engine.Motion;
using Engine.Particles;
using Engine.UI;

namespace Coilrun.Attendance.UI;

/// <summary>Presses a stamp on something that was taken.</summary>
internal static class StampShow
{
    private const float RaisedScale = 2.3f;
    private const float StampTime = 0.2f; // seconds

    /// <param name="stamp">It lies on what it marks, in its own place and turned as it shall be.</param>
    /// <param name="doneCallback">Called when it is down.</param>
    public static void Press(Image stamp, Action doneCallback)
    {
        stamp.SceneObject.SetActive(true);
        stamp.Transform.LocalScale = new Vector3(RaisedScale);
        stamp.ScaleTo(1, StampTime).Ease(EEase.InExpo).OnDone(() =>
        {
            stamp.SceneObject.GetInChildren<ParticleEffect>()?.Play();
            SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Achievement_Stamp_Sound);
            doneCallback();
        });
    }
}
