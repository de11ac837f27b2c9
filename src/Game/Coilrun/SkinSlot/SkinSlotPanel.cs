using System.Collections;
using System.Numerics;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Engine.Overlay;
using Engine.UI;
using Ostrel.Statics;
using Ostrel.UI;
using Ostrel.Util;

namespace Coilrun.SkinSlot;

/// <summary>One of the three cards.</summary>
public sealed class SkinSlotPanel : SkinSlotPanel_Base
{
    private const float FadeInDuration = 0.5f; // seconds
    private const float BounceTime = 0.1f;
    private const float BounceScale = 1.2f;
    private const float TurnTime = 0.2f;
    private const float SmallScale = 0.84f;

    private Action? _onClick;
    private Tween? _bounce;

    /// <summary>Set by the template like the next ones.</summary>
    public Curve BounceCurve { get; init; } = null!;

    public ESkinGrade Grade { get; init; }

    public Box Tile { get; init; } = null!;

    /// <summary>The coloured field behind the snake.</summary>
    public Box Field { get; init; } = null!;

    /// <summary>How the card lies in the player's hand while it isn't chosen, in degrees.</summary>
    public float Tilt { get; set; }

    public bool IsSelected { get; private set; }

    /// <summary>How often it was tapped.</summary>
    public int ClickCount { get; private set; }

    public void Init(Picture? icon, string name, Action onClick)
    {
        if (icon is not null) IMG_Icon.Picture = icon;
        GradeLook.Paint(Grade, Tile, Field, TMP_Name);
        TMP_Name.Locale = name;
        _onClick = onClick;
        ActiveSelect(active: false, bounce: false);
    }

    /// <summary>A chosen card stands straight and comes nearer.</summary>
    public void ActiveSelect(bool active, bool bounce)
    {
        IsSelected = active;
        GO_Check.SetActive(active);
        GO_Outglow.SetActive(active);
        TF_Card.ScaleTo(active ? 1 : SmallScale, TurnTime).Ease(EEase.OutBack);
        TF_Card.TurnTo(new Vector3(0, 0, active ? 0 : Tilt), TurnTime).Ease(EEase.OutBack);
        _bounce?.Stop();
        Transform.LocalScale = Vector3.One;
        if (bounce) _bounce = this.ScaleTo(BounceScale, BounceTime / 2).Ease(BounceCurve).Loop(ELoop.Yoyo, 2);
    }

    public void ShowFadeIn()
    {
        this.SpringUp();
        StartRoutine(Co_FadeIn());
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        _onClick?.Invoke();
        ClickCount++;
    }

    private IEnumerator Co_FadeIn()
    {
        IMG_Mask.Color = Color.White;
        yield return IMG_Mask.FadeTo(0, FadeInDuration).Ease(EEase.Linear);
    }
}
