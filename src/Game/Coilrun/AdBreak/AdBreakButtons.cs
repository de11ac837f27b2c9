using Coilrun.Util;
using Engine.UI;

namespace Coilrun.AdBreak;

/// <summary>The answers that every break takes: a game without ads, the video, or going on.</summary>
public readonly record struct AdBreakButtons(Button NoAds, Button Video, Button Continue)
{
    public void SetInteractable(bool active) => NoAds.IsInteractable = Video.IsInteractable = Continue.IsInteractable = active;

    public void Press(Button button, AdBreakContext context)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (button == NoAds)
        {
            context.OnClickNoADS();
            return;
        }

        // First, as the answer may come at once and free them again.
        SetInteractable(false);
        if (button == Video) context.OnClickVideo();
        else context.OnClickContinue();
    }
}
