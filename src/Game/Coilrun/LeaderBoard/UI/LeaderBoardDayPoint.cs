using System.Collections;
using System.Numerics;
using Engine;
using Engine.Motion;
using Engine.UI;

namespace Coilrun.LeaderBoard.UI;

/// <summary>One of the seven days of a season.</summary>
public sealed class LeaderBoardDayPoint : LeaderBoardDayPoint_Base
{
    private const float ChangeTime = 0.3f; // seconds

    private EDayPointState _state;

    /// <summary>How today's point comes. Set by the template like the colour below.</summary>
    public Curve SizeCurve { get; init; } = null!;

    /// <summary>The colour of the number while its day is still to come.</summary>
    public Color NextColor { get; init; }

    /// <summary>Shows a row of days, with one of them as today.</summary>
    public static void Refresh(IReadOnlyList<LeaderBoardDayPoint> days, int today)
    {
        for (int day = 1; day <= days.Count; day++)
        {
            var state = day < today ? EDayPointState.Previous : day == today ? EDayPointState.Now : EDayPointState.Next;
            days[day - 1].Refresh(state, day);
        }
    }

    /// <summary>The step from one day to the next is seen: one point shrinks to its check mark, the other grows.</summary>
    public void Refresh(EDayPointState state, int day)
    {
        var before = _state;
        _state = state;
        StopRoutines();
        GO_Line.SetActive(day > 1);
        TMP_Day.Value = $"{day}";
        Show(state);
        if ((before, state) is (EDayPointState.Now, EDayPointState.Previous)) StartRoutine(Co_Pass());
        else if ((before, state) is (EDayPointState.Next, EDayPointState.Now)) StartRoutine(Co_Come());
    }

    private void Show(EDayPointState state)
    {
        GO_Pre.SetActive(state == EDayPointState.Previous);
        GO_Now.SetActive(state == EDayPointState.Now);
        GO_Next.SetActive(state == EDayPointState.Next);
        GO_Check.SetActive(false);
        GO_Now.Transform.LocalScale = Vector3.One;
        IMG_Line.Amount = state == EDayPointState.Next ? 0 : 1;
        TMP_Day.SceneObject.SetActive(state != EDayPointState.Previous);
        TMP_Day.Color = state == EDayPointState.Now ? Color.White : NextColor;
    }

    private IEnumerator Co_Pass()
    {
        GO_Now.SetActive(true);
        GO_Check.SetActive(true);
        yield return GO_Now.Transform.ScaleTo(0, ChangeTime).Ease(EEase.InBack);
        Show(EDayPointState.Previous);
    }

    private IEnumerator Co_Come()
    {
        GO_Next.SetActive(true);
        GO_Now.Transform.LocalScale = Vector3.Zero;
        IMG_Line.Amount = 0;
        yield return IMG_Line.FillTo(1, ChangeTime);
        yield return GO_Now.Transform.ScaleTo(1, ChangeTime).Ease(SizeCurve);
        Show(EDayPointState.Now);
    }
}
