using Ostrel.Core;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Talent;

/// <summary>The talents of one type, learned one after the other, and which of them the player has.</summary>
internal sealed class TalentTrack
{
    private static readonly LogClassPrinter Printer = new("TalentManager", "#111111");

    private readonly ETalentType _type;
    private readonly SaveFile<List<int>> _saved;

    // In the order in which they were bought. A newer version may have saved places that this board doesn't have.
    private readonly List<int> _purchased;
    private bool _isChanged;

    public TalentTrack(ETalentType type, string fileName)
    {
        _type = type;
        _saved = new SaveFile<List<int>>(fileName);
        _purchased = [.. _saved.Load().Where(static index => index >= 0).Distinct()];
    }

    public int Count => TalentViewOrderData.GetCount(_type);

    public int PurchasedCount => _purchased.Count(index => index < Count);

    /// <summary>The last one that was learned; -1 without any.</summary>
    public int LastPurchased => _purchased.Where(index => index < Count).DefaultIfEmpty(-1).Max();

    public IEnumerable<Talent> Purchased => _purchased.Select(Get).OfType<Talent>();

    /// <summary>Those still to learn, the next one first.</summary>
    public IEnumerable<Talent> Others => Talents.OfType<Talent>().Where(talent => !IsPurchased(talent.ViewIndex));

    // Only once it is asked for: the player's rows of the table are chosen after the first features count what he has.
    private Talent?[] Talents => field ??= Load();

    public Talent? Get(int viewIndex) => Talents.ElementAtOrDefault(viewIndex);

    public bool IsPurchased(int viewIndex) => _purchased.Contains(viewIndex);

    public void Add(int viewIndex)
    {
        if (IsPurchased(viewIndex)) return;
        _purchased.Add(viewIndex);
        _isChanged = true;
    }

    /// <summary>What couldn't be written is tried again with the next call.</summary>
    public void Save()
    {
        if (_isChanged) _isChanged = !_saved.Save(_purchased);
    }

    private Talent?[] Load()
    {
        var stages = TalentViewOrderData.GetStageGroups(_type) ?? [];
        return [.. (TalentViewOrderData.GetTalentItemIDs(_type) ?? [])
            .Select((id, index) => Find(id) is { } item ? new Talent(_type, index, stages[index], item) : null)];
    }

    private static TalentItemData? Find(int id)
    {
        var item = TalentItemData.GetData(id);
        if (item is null) Printer.Warning("GetAbilityValue", $"id {id}에 해당되는 TalentItemData을 찾지 못했습니다.");
        return item;
    }
}
