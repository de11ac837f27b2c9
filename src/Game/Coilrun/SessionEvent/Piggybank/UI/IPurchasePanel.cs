using System.Numerics;
using Engine;

namespace Coilrun.SessionEvent.Piggybank.UI;

/// <summary>Shows the piggies of a full bank, and how one of them is smashed.</summary>
internal interface IPurchasePanel
{
    SceneObject SceneObject { get; }

    /// <param name="model">What it shows and calls.</param>
    /// <param name="doneCallback">Called when all of it has come.</param>
    void Show(PiggybankModel model, Action doneCallback);

    /// <summary>Swings the hammer.</summary>
    /// <param name="doneCallback">Called when it lands.</param>
    void StartBreakPiggy(Action doneCallback);

    /// <summary>Where the coins lie free.</summary>
    Vector3 GetSpreadPoint();

    /// <summary>Brings the next piggy to the front.</summary>
    /// <param name="doneCallback">Called when it stands there.</param>
    void MoveToNextReward(Action doneCallback);
}
