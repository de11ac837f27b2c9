/*
 * Plays the show of a newly opened lobby button as a coroutine, one overload for tabs and one for
 * side buttons. Both darken the rest, grow the button in the middle, wait for its own Open to
 * report back, lighten the dark and fly it home along a curve. Steps started with App.Coroutine
 * run beside the next one, while those yielded hold it up, so the durations must be read together.
 * Both end in Place, which clears the overlay and tells the caller; a show that is cut off before
 * it never calls doneCallback.
 */
using System.Collections;
using System.Numerics;
using Coilrun.Util;
using Engine;
using Engine.Drawing;
using Engine.UI;
using Ostrel.Core;
using Ostrel.Util;

namespace Coilrun.Lobby;

/// <summary>Presents a new button of the lobby: alone in the dark, large in the middle, then home to its place.</summary>
public static class ButtonShow
{
    private const float DimWhileShown = 0.8f;
    private const float DimWhileMoving = 0.4f;
    private const float BounceTime = 0.15f; // seconds
    private const float TabScale = 2;
    private const float SideScale = 2.5f;
    private const float HopHeight = 400; // pixels of the screen

    private static AnimationCurvePreset Curves => AnimationCurveHelper.Preset;

    /// <summary>A tab of the bar: only its icon travels.</summary>
    public static IEnumerator Co_Open(LobbyMenuButton button, RectTransform center, Action doneCallback)
    {
        button.BeforeOpen();
        FocusOverlayHelper.Apply(button.GO, DimWhileShown);
        var icon = button.Icon;
        // Read before the icon is moved, or the way home would be lost.
        Vector3 origin = icon.Position, target = center.Position;
        icon.Position = target;
        icon.LocalScale = Vector3.Zero;
        yield return SimpleLerp.Co_LerpScale(icon, Vector3.Zero, new Vector3(TabScale), Curves.EaseIn, 0.45f);
        yield return SimpleLerp.Co_Bounce_Horizontal(icon, BounceTime, Curves.EaseInOut);
        // Goes on only when the button calls done. False asks for the full opening, where HomeView
        // passes true to skip the show.
        yield return CoroutineWaiter.Call(done => button.Open(false, done));
        FocusOverlayHelper.SetDimdViewAlpha(DimWhileMoving);
        // Runs beside the flight and ends 0.05 seconds before it, so the icon lands at its normal
        // size.
        App.Coroutine(SimpleLerp.Co_LerpScale(icon, new Vector3(TabScale), Vector3.One, Curves.EaseOut, 0.3f));
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Lobby_Icon_Move_After_Unlock);
        // Bends the path: from (500, 900) to (300, 100) the mean is (400, 500), and the control
        // point becomes (560, 1000).
        var middle = (origin + target) / 2 * new Vector3(1.4f, 2, 1);
        yield return SimpleLerp.Co_LerpPosition_Bezier(icon, target, middle, origin, 0.35f, Curves.EaseIn);
        yield return SimpleLerp.Co_Bounce_Horizontal(icon, BounceTime, Curves.EaseOut);
        Place(button, doneCallback);
    }

    /// <summary>A button at the side, which travels as a whole.</summary>
    public static IEnumerator Co_Open(IOpenButton button, LayoutGroup column, RectTransform center, Action doneCallback)
    {
        button.GO.SetActive(true);
        button.CanvasGroup.Alpha = 0;
        // Active but transparent, the button gets a frame in which the column can give it a place.
        // Only then is the column switched off, as it would otherwise pull the button back during
        // its travel.
        yield return null;
        column.Enabled = false;
        yield return null;
        button.BeforeOpen();
        FocusOverlayHelper.Apply(button.GO, DimWhileShown);
        var place = button.RTF;
        // Position is that of the pivot, so this must precede reading origin; it also makes the
        // button grow from its middle.
        place.SetPivot(PivotType.CenterMiddle);
        Vector3 origin = place.Position, target = center.Position;
        yield return Co_Present(button, target);
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Lobby_Icon_Unlock);
        yield return CoroutineWaiter.Call(done => button.Open(false, done));
        FocusOverlayHelper.SetDimdViewAlpha(DimWhileMoving);
        yield return Co_BringHome(button, target, origin);
        // Only once the button is home may the column arrange it again.
        column.Enabled = true;
        Place(button, doneCallback);
    }

    private static IEnumerator Co_Present(IOpenButton button, Vector3 target)
    {
        if (button.Mask is { } mask)
            App.Coroutine(SimpleLerp.Co_LerpColor(mask, Color.White, Color.White.WithAlpha(0), 1, Curves.EaseOut));
        App.Coroutine(Co_Grow(button));
        // Start and end are the same point, so the curve rises to just half of HopHeight, 200, and
        // falls back. Growth and bounce take 0.45 + 0.15 = 0.6 seconds beside it and are over
        // before the title appears at 1.0.
        yield return SimpleLerp.Co_LerpPosition_Bezier(
            button.RTF, target, target + new Vector3(0, HopHeight, 0), target, 0.5f, Curves.EaseOut);
        yield return CoroutineUtil.WaitForSeconds(0.5);
        if (button.Gradation is { } glow) App.Coroutine(SimpleLerp.Co_LerpScale(glow, Curves.EaseIn, 0.25f));
        yield return SimpleLerp.Co_LerpScale(button.Title, Curves.EaseIn, 0.3f);
    }

    private static IEnumerator Co_Grow(IOpenButton button)
    {
        yield return SimpleLerp.Co_LerpScale(button.RTF, Vector3.Zero, new Vector3(SideScale), Curves.EaseIn, 0.45f);
        yield return SimpleLerp.Co_Bounce_Horizontal(button.Icon, BounceTime, Curves.EaseInOut);
    }

    private static IEnumerator Co_BringHome(IOpenButton button, Vector3 from, Vector3 home)
    {
        App.Coroutine(SimpleLerp.Co_LerpScale(button.RTF, new Vector3(SideScale), Vector3.One, Curves.EaseOut, 0.25f));
        App.Coroutine(Co_Land(button));
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Lobby_Icon_Move_After_Unlock);
        // Doubling the mean height gives the sum of both: from 960 to 1200 the control point lies
        // at 2160, which a screen of 1920 cuts to 1920.
        var middle = (from + home) / 2 * new Vector3(1, 2, 1);
        // From a place high up it would leave the screen.
        middle.Y = MathF.Min(middle.Y, Screen.Height);
        yield return SimpleLerp.Co_LerpPosition_Bezier(button.RTF, from, middle, home, 0.5f, Curves.EaseOut);
    }

    private static IEnumerator Co_Land(IOpenButton button)
    {
        // The bounce begins 0.05 seconds before the flight of 0.5 ends and outlasts it by 0.1. It
        // moves only the icon, so the column can already take the button back.
        yield return CoroutineUtil.WaitForSeconds(0.45);
        yield return SimpleLerp.Co_Bounce_Horizontal(button.Icon, BounceTime, Curves.EaseOut);
    }

    /// <summary>
    /// The callback comes last, so that the caller finds the overlay gone and AfterOpen done.
    /// </summary>
    private static void Place(IOpenButton button, Action doneCallback)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Lobby_Icon_Place_After_Unlock);
        FocusOverlayHelper.Clear();
        button.AfterOpen();
        doneCallback();
    }
}
