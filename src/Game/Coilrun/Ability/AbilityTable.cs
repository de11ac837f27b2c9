/*
 * Keeps one set of ability values for each source and answers for a single source or for all of
 * them added up. Whatever is missing, a source or an ability within it, counts as 0, so callers
 * needn't check first.
 */
using System.Text;
using Engine;
using Ostrel.Statics;

namespace Coilrun.Ability;

/// <summary>What a snake's skin, talents and feed look add to its abilities.</summary>
public sealed class AbilityTable
{
    /// <summary>
    /// Holds the dictionaries it is given, not copies, so a later change to one shows in the sums.
    /// To replace a source, remove it before adding the new one.
    /// </summary>
    private readonly Dictionary<EAbilityResourceType, IReadOnlyDictionary<EAbilityType, float>> _table = [];

    /// <summary>Adds a source; the first table of a source stays.</summary>
    public void AddAbilityDict(EAbilityResourceType resourceType, IReadOnlyDictionary<EAbilityType, float> abilityDict) =>
        _table.TryAdd(resourceType, abilityDict);

    public void RemoveAbilityDict(EAbilityResourceType resourceType) => _table.Remove(resourceType);

    public float GetValue(EAbilityResourceType resourceType, EAbilityType abilityType) =>
        _table.TryGetValue(resourceType, out var abilities) ? abilities.GetValueOrDefault(abilityType) : 0;

    /// <summary>The sum over all sources.</summary>
    public float GetValue(EAbilityType abilityType)
    {
        float sum = 0;
        foreach (var abilities in _table.Values) sum += abilities.GetValueOrDefault(abilityType);
        return sum;
    }

    public void LogValues()
    {
        var text = new StringBuilder();
        // Goes over the enum, not the table, so sources that were never added are listed too, with
        // zeros.
        foreach (var source in Enum.GetValues<EAbilityResourceType>())
        {
            text.Append("AbilityTable - ").Append(source).Append('\n');
            foreach (var ability in Enum.GetValues<EAbilityType>())
                if (ability != EAbilityType.Unknown)
                    text.Append(ability).Append(" : ").Append(GetValue(source, ability)).Append('\n');
            text.Append('\n');
        }

        Host.Current.Log.Info(text.ToString());
    }
}
