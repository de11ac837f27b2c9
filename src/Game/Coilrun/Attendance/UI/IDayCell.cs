using System.Numerics;
using Engine;

namespace Coilrun.Attendance.UI;

/// <summary>A day of the week on the board.</summary>
internal interface IDayCell
{
    Transform Transform { get; }

    /// <summary>From where its coins fly.</summary>
    Vector3 RewardUIPoint { get; }

    /// <param name="day">What it shows.</param>
    /// <param name="piles">Counts the coins and gems of the week: later ones lie in larger piles.</param>
    /// <param name="onClaim">He presses the day itself.</param>
    /// <param name="showInfo">Tells what a reward is, beside its place.</param>
    void SetView(DayUIModel day, RewardPiles piles, Action onClaim, Action<RewardUI> showInfo);

    /// <summary>Stamps it.</summary>
    void StartReceiveSequence(Action doneCallback);
}
