using System.Globalization;
using Coilrun.Util;
using Engine.UI;
using Ostrel.AutoPlay;

namespace Coilrun.SessionEvent.Restaurant.UI;

/// <summary>Tells on one page what the race is about.</summary>
public sealed class RestaurantGuideView : RestaurantGuideView_Base, IAutoPlayable
{
    private Action? _onTapToContinue;

    /// <summary>Tells of the events in the page's own movement. Set by the template.</summary>
    public AnimationTrigger AnimationTrigger { get; init; } = null!;

    Button IAutoPlayable.NextButton => BTN_TapToContinue;

    /// <param name="onTapToContinue">The player has read it.</param>
    /// <param name="multiplierDatas">What the points of a match are multiplied with, step by step.</param>
    public void Init(Action onTapToContinue, IReadOnlyList<float> multiplierDatas)
    {
        _onTapToContinue = onTapToContinue;
        TMP_MP_1.Value = TMP_MP_1_2.Value = Text(0);
        TMP_MP_2.Value = TMP_MP_2_2.Value = Text(1);
        TMP_MP_3.Value = Text(2);

        string Text(int step) => string.Create(CultureInfo.InvariantCulture, $"x{multiplierDatas.ElementAtOrDefault(step)}");
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        _onTapToContinue?.Invoke();
    }

    protected override void OnCreated()
    {
        Add(1, ESensoryFeedbackMoment.RestaurantEvent_Onboarding_Title_Bounce);
        foreach (int step in new[] { 2, 3, 4 }) Add(step, ESensoryFeedbackMoment.RestaurantEvent_Onboarding_Image_Bounce);
        Add(5, ESensoryFeedbackMoment.RestaurantEvent_Onboarding_Description_Bounce);

        void Add(int index, ESensoryFeedbackMoment moment) =>
            AnimationTrigger.AddAction(index, () => SensoryFeedbackManager.DoFeedback(moment));
    }
}
