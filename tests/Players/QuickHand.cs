using System.Numerics;
using Coilrun.Snake;
using Coilrun.Util;
using Engine.UI;
using Ostrel.AutoPlay;
using Services.Ads;

namespace Players;

/// <summary>Somebody who wants to play on: he presses what leads to the next match as soon as he sees it.</summary>
/// <param name="run">His game.</param>
/// <param name="isHasty">Meanwhile he presses where there is nothing to press.</param>
public sealed class QuickHand(GameRun run, bool isHasty)
{
    private const double PressTime = 0.1; // seconds, as all below
    private const double RestTime = 0.2;
    private const double LongestWay = 180;

    // Where there is often nothing to press.
    private static readonly Vector2[] Gaps = [new(540, 1150), new(540, 1600), new(40, 1000), new(1040, 1000)];

    private double _start;
    private Button? _seen;

    /// <summary>What he pressed, and how many seconds after he began.</summary>
    public List<(string Button, double Seconds)> Presses { get; } = [];

    /// <summary>How long he has been on his way.</summary>
    public double Seconds { get; private set; }

    /// <summary>Lets him go on until he is where he wants to be.</summary>
    /// <exception cref="TimeoutException">He never gets there.</exception>
    public void GoOn(Func<bool> isThere)
    {
        _start = run.Host.Clock.RealTime;
        while (!isThere())
        {
            if (Seconds > LongestWay) throw new TimeoutException($"Nothing leads on after {string.Join(", ", Presses)}");
            var button = FindNext();
            // A hand needs a moment, too.
            if (button is not null && button == _seen) Press(button);
            else if (isHasty) Press(Array.Find(Gaps, IsFree));
            else run.Run(PressTime + RestTime);
            _seen = button;
            Seconds = run.Host.Clock.RealTime - _start;
        }
    }

    private Button? FindNext()
    {
        if (run.Host.Front != run.Host)
            return run.Host.Front.FindAll<AdCard>().Select(static card => card.Finish).FirstOrDefault(static button => button.IsActiveAndEnabled);
        var views = run.Host.FindActive<IAutoPlayable>().Where(static view => view is not (FadeView or PlayerSnake) && view.IsActive());
        return views.GroupBy(static view => view.GetOrder()).MaxBy(static views => views.Key)?
            .Where(static view => view.IsReady()).Select(static view => view.NextButton).FirstOrDefault(IsOnTop);
    }

    private void Press(Button button)
    {
        Presses.Add(($"{button.GetInParents<IButtonListener>()?.GetType().Name}.{button.Name.Replace("BTN_", "")}", Seconds));
        Press(button.Place.ToScreen(button.Place.Rect.Center));
    }

    private void Press(Vector2 place)
    {
        var pointer = run.Host.Front.Pointer;
        pointer.Press(place);
        run.Run(PressTime);
        pointer.Release(place);
        run.Run(RestTime);
    }

    private bool IsOnTop(Button? button) => button is not null
        && run.Host.Canvases.FindAt(button.Place.ToScreen(button.Place.Rect.Center)) is [var top, ..] && top.Transform.IsWithin(button.Transform);

    private bool IsFree(Vector2 place) => run.Host.Canvases.FindAt(place) is not [var top, ..]
        || (top.GetInParents<ScrollView>() is null && top.GetInParents<Control>() is not { IsUsable: true });
}
