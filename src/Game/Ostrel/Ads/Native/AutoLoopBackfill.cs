using System.Collections;
using Engine;
using Engine.Drawing;
using Ostrel.Util;

namespace Ostrel.Ads.Native;

/// <summary>Shows the game's own posters on a board, one after the other.</summary>
public sealed class AutoLoopBackfill : Component
{
    /// <summary>Set by the template like the setting below.</summary>
    public WorldPicture Board { get; init; } = null!;

    /// <summary>Seconds for which each hangs.</summary>
    public float PeriodTime { get; init; } = 5;

    protected override IEnumerator Co_Start()
    {
        while (true)
        {
            Board.Picture = NativeBackfill.Instance.GetFallbackImage();
            yield return CoroutineUtil.WaitForSeconds(PeriodTime);
        }
    }
}
