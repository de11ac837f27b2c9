using System.Collections;
using Engine;
using Ostrel.Statics;

namespace Coilrun.BoostItem;

/// <summary>Offers boosts for a video at the moments of a match that the table names, each once.</summary>
/// <param name="owner">On which it runs.</param>
/// <param name="boostRVTimeDatas">The moments, in order.</param>
/// <param name="showButton">Told the boost, and for how many seconds it can be had.</param>
/// <param name="getElapsedTime">Seconds of the match.</param>
/// <param name="isPaused">An offer that falls into a pause is left out.</param>
public sealed class BoostRVTimeController(
    Component owner,
    IReadOnlyList<BoostRVTime> boostRVTimeDatas,
    Action<EBoostType, float> showButton,
    Func<float> getElapsedTime,
    Func<bool> isPaused)
{
    private Routine? _coShow;

    public void StartShowRoutine()
    {
        StopShowRoutine();
        _coShow = owner.StartRoutine(Co_Show());
    }

    public void StopShowRoutine()
    {
        _coShow?.Stop();
        _coShow = null;
    }

    private IEnumerator Co_Show()
    {
        foreach (var row in boostRVTimeDatas)
        {
            while (getElapsedTime() < row.enable_time) yield return null;
            if (isPaused())
            {
                yield return null;
                continue;
            }

            foreach (var type in row.EnableBoostTypes) showButton(type, row.life_time);
        }
    }
}
