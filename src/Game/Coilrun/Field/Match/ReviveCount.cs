using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>The second lives of one match. A video pays for one, the membership for another.</summary>
public sealed class ReviveCount
{
    private readonly Dictionary<EReviveType, int> _reviveCountDict = [];

    public int Total => _reviveCountDict.Values.Sum();

    public int Of(EReviveType type) => _reviveCountDict.GetValueOrDefault(type);

    /// <summary>What the next one is paid with, or none when there is no more.</summary>
    /// <param name="isVip">The membership pays for one.</param>
    /// <param name="raceLimit">A race grants more, up to so many in all.</param>
    public EReviveType? FindNext(bool isVip, int raceLimit) =>
        isVip && Of(EReviveType.VIP) == 0 ? EReviveType.VIP
        : Of(EReviveType.RV) == 0 || Total < raceLimit ? EReviveType.RV
        : null;

    public void Add(EReviveType type) => _reviveCountDict[type] = Of(type) + 1;
}
