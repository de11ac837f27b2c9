using System.Numerics;
using Engine.Motion;
using Engine.UI;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>Tells a player who doesn't know it yet that the arena grows. Its words fly in and out step by step.</summary>
public sealed class FieldExpanderView : FieldExpanderView_Base
{
    private const float WarningTime = 1.5f; // seconds
    private const float Tilt = 0.1f; // of its height, by which a tilted thing is wider

    private readonly Dictionary<RectTransform, Vector2> _homes = [];

    private static float Width => Canvases.Size.X;

    public void ReadyToPlayStep()
    {
        ((RectTransform)Transform).Rebuild(); // or the words have no width yet
        foreach (var place in (RectTransform[])[RTF_BG, RTF_Bigger, RTF_Snake, RTF_World, RTF_Warning])
            _homes[place] = place.AnchoredPosition;
        RTF_BG.AnchoredPosition = Beside(RTF_BG, 1, 1.7f);
        RTF_Bigger.AnchoredPosition = Beside(RTF_Bigger, -1, 0.4f);
        RTF_Snake.AnchoredPosition = Beside(RTF_Snake, 1, 1.7f);
        RTF_World.AnchoredPosition = Beside(RTF_World, 1, 1.8f);
        RTF_Warning.AnchoredPosition = Beside(RTF_Warning, -1, 1);
        RTF_World.SceneObject.SetActive(false);
        RTF_Warning.SceneObject.SetActive(false);
    }

    /// <summary>Shows the snake that has grown.</summary>
    public void PlayStep_1(float delay, float duration) => After(delay)
        .Append(RTF_BG.AnchorTo(_homes[RTF_BG], duration).Ease(EEase.OutExpo))
        .Join(RTF_Bigger.AnchorTo(_homes[RTF_Bigger], duration).Ease(EEase.OutBack))
        .Join(RTF_Snake.AnchorTo(_homes[RTF_Snake], duration).Ease(EEase.OutBack));

    /// <summary>Shows the bigger arena that it gets.</summary>
    public void PlayStep_2(float delay, float duration) => After(delay)
        .Call(() => RTF_World.SceneObject.SetActive(true))
        .Append(RTF_Snake.AnchorTo(Beside(RTF_Snake, -1, 0.1f), duration * 0.5f).Ease(EEase.InExpo))
        .Append(RTF_World.AnchorTo(_homes[RTF_World], duration).Ease(EEase.OutBack)); // not over the words that go

    public void PlayStep_3(float delay, float duration) => After(delay)
        .Append(RTF_Bigger.AnchorTo(Beside(RTF_Bigger, 1, 1.7f), duration).Ease(EEase.InExpo))
        .Join(RTF_World.AnchorTo(Beside(RTF_World, -1, 0.3f), duration).Ease(EEase.InExpo))
        .Join(RTF_BG.AnchorTo(Beside(RTF_BG, -1, 0.3f), duration).Ease(EEase.InExpo));

    /// <summary>Tells the player what changes for him.</summary>
    public void PlayStep_4(float delay, float duration) => After(delay)
        .Call(() => RTF_Warning.SceneObject.SetActive(true))
        .Append(RTF_Warning.AnchorTo(_homes[RTF_Warning], duration).Ease(EEase.OutExpo))
        .Interval(WarningTime)
        .Append(RTF_Warning.AnchorTo(Beside(RTF_Warning, 1, 1), duration).Ease(EEase.InExpo))
        .Call(Hide); // not with the growth: nobody could read it by then

    public void Hide() => ObjectUtil.SafeDestroy(this);

    private Sequence After(float delay)
    {
        var steps = new Sequence();
        steps.Interval(delay).TiedTo(this);
        return steps;
    }

    // Just outside the screen, at a share of the height at which it stands.
    private Vector2 Beside(RectTransform place, float side, float height) =>
        new(side * (((Width + place.Rect.Width) / 2) + (place.Rect.Height * Tilt)), _homes[place].Y * height);
}
