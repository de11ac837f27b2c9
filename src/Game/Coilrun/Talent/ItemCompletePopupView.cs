using System.Numerics;
using Engine.Motion;
using Engine.UI;

namespace Coilrun.Talent;

/// <summary>Says what was learned just now.</summary>
public sealed class ItemCompletePopupView : ItemCompletePopupView_Base
{
    private const float Way = 50; // up
    private const float FadeTime = 0.3f; // seconds
    private const float StayTime = 1;

    private CanvasGroup Group => Get<CanvasGroup>()!;

    /// <param name="talent">What was learned.</param>
    /// <param name="order">Among the canvases; none for that of the board.</param>
    /// <param name="done">Called when it has gone.</param>
    public void Show(Talent talent, int? order, Action done)
    {
        Hide();
        SceneObject.SetActive(true);
        var place = (RectTransform)Transform;
        place.Order = order;
        TMP_AbilityType.Locale = TalentUtil.GetNameKey(talent.Item.AbilityType);
        TMP_AbilityValue.Value = $"+{talent.Value}";
        place.AnchorTo(new Vector2(0, Way), StayTime).Ease(EEase.OutExpo);
        Group.Alpha = 0;
        Group.FadeTo(1, FadeTime);
        Group.FadeTo(0, FadeTime).Delay(StayTime).OnDone(() =>
        {
            Hide();
            done();
        });
    }

    public void Hide()
    {
        this.StopTweens();
        ((RectTransform)Transform).AnchoredPosition = Vector2.Zero;
        SceneObject.SetActive(false);
    }
}
