/*
 * Plays an announcement of four pieces as one sequence: background, "bigger" and "snake" come in
 * together, "world" takes the place of "snake", then the rest leaves. Init stores where the pieces
 * rest, and Play works out each start and end from those places. ReadyToPlayStep stops a running
 * sequence and hides the pieces, so it belongs before another Play.
 */
using System.Numerics;
using Engine.Motion;
using Engine.UI;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>Announces a growing arena to players who know it, in one go.</summary>
public sealed class FieldExpanderView2 : FieldExpanderView2_Base
{
    private const float Half = 0.5f; // of the time that a change takes

    private Vector2 _bgPosition;
    private Vector2 _biggerPosition;
    private Vector2 _snakePosition;
    private Vector2 _worldPosition;
    private Tween? _stepSequence;

    /// <summary>
    /// Must run before the first Play, which moves the pieces: taken later, a displaced position
    /// would count as the resting place.
    /// </summary>
    public void Init() => (_bgPosition, _biggerPosition, _snakePosition, _worldPosition) = (
        RTF_BG.AnchoredPosition, RTF_Bigger.AnchoredPosition, RTF_Snake.AnchoredPosition, RTF_World.AnchoredPosition);

    public void ReadyToPlayStep()
    {
        _stepSequence?.Stop();
        _stepSequence = null;
        foreach (var place in (RectTransform[])[RTF_BG, RTF_Bigger, RTF_Snake, RTF_World]) place.SceneObject.SetActive(false);
    }

    public void Play(float duration, float interval1, float interval2, Action? onComplete)
    {
        // Only the differences between the markers count. With markers at x -800, 0 and 800, a
        // piece that rests at 50 starts at -750 with from, or at 850 with to.
        var from = RTF_Point1.AnchoredPosition - RTF_Point2.AnchoredPosition;
        var to = RTF_Point3.AnchoredPosition - RTF_Point2.AnchoredPosition;
        Place(RTF_BG, _bgPosition + from);
        Place(RTF_Bigger, _biggerPosition + to);
        Place(RTF_Snake, _snakePosition + from);
        Place(RTF_World, _worldPosition + from);
        var steps = new Sequence();
        steps.Append(Fade(RTF_BG, 1, EEase.OutExpo)).Join(Move(RTF_BG, _bgPosition, EEase.OutExpo));
        steps.Join(Fade(RTF_Bigger, 1, EEase.OutBack)).Join(Move(RTF_Bigger, _biggerPosition, EEase.OutBack));
        steps.Join(Fade(RTF_Snake, 1, EEase.OutBack)).Join(Move(RTF_Snake, _snakePosition, EEase.OutBack));
        steps.Interval(interval1);
        // One after the other, in the time of one: both at once nobody could read.
        steps.Append(Fade(RTF_Snake, 0, EEase.InExpo, Half)).Join(Leave(RTF_Snake, _snakePosition + to, EEase.InExpo, Half));
        steps.Append(Fade(RTF_World, 1, EEase.OutBack, Half)).Join(Move(RTF_World, _worldPosition, EEase.OutBack, Half));
        steps.Interval(interval2);
        steps.Append(Fade(RTF_BG, 0, EEase.InExpo)).Join(Leave(RTF_BG, _bgPosition + to, EEase.InExpo));
        steps.Join(Fade(RTF_Bigger, 0, EEase.InExpo)).Join(Leave(RTF_Bigger, _biggerPosition + from, EEase.InExpo));
        steps.Join(Fade(RTF_World, 0, EEase.InExpo)).Join(Leave(RTF_World, _worldPosition + to, EEase.InExpo));
        // The whole takes three durations plus both intervals: with 0.5 for each value that is 2.5
        // seconds.
        _stepSequence = steps.TiedTo(this).OnDone(() => onComplete?.Invoke());

        Tween Move(RectTransform place, Vector2 end, EEase ease, float share = 1) =>
            place.AnchorTo(end, duration * share).Ease(ease);

        Tween Leave(RectTransform place, Vector2 end, EEase ease, float share = 1) =>
            Move(place, end, ease, share).OnDone(() => place.SceneObject.SetActive(false));

        Tween Fade(RectTransform place, float alpha, EEase ease, float share = 1)
        {
            var group = place.Get<CanvasGroup>()!; // each element of the template has one
            // Starts from the opposite of its goal, so alpha has to be 0 or 1. OutBack runs past 1
            // on its way, hence the clamp.
            return Tween.Number(1 - alpha, alpha, duration * share, now => group.Alpha = Math.Clamp(now, 0, 1)).Ease(ease);
        }
    }

    public void Hide() => ObjectUtil.SafeDestroy(this);

    private static void Place(RectTransform place, Vector2 position)
    {
        place.SceneObject.SetActive(true);
        place.AnchoredPosition = position;
        // The world piece is active from the start, and only this keeps it unseen until its turn.
        place.Get<CanvasGroup>()!.Alpha = 0;
    }
}
