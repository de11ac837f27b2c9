/*
 * Sells without a real shop: each try to buy ends in the one way given to the constructor, and a
 * sale stays in the host's preferences until Confirm strikes it out. The list of unconfirmed sales
 * is loaded on first use, and a copy taken at that moment answers Undelivered. A sale of this run
 * therefore shows up there only after the next start, if it wasn't confirmed by then.
 */
using System.Globalization;
using System.Text.Json;
using Engine;

namespace Services.Store;

/// <summary>Has a price for everything and takes no money. What the player wants is his at once.</summary>
/// <param name="outcome">How each try ends, for seeing what the game makes of it.</param>
public sealed class LocalStore(EStoreOutcome outcome = EStoreOutcome.Bought) : IStore
{
    private const string PricesPath = "text/prices";
    private const string KeptKey = "store_undelivered";
    private const string CountKey = "store_count";
    private const string Dollar = "USD";

    private static readonly Dictionary<string, EStoreOutcome> Words = new()
    {
        [""] = EStoreOutcome.Bought,
        ["declined"] = EStoreOutcome.Declined,
        ["owned"] = EStoreOutcome.Owned,
        ["never"] = EStoreOutcome.Never,
        ["later"] = EStoreOutcome.Later,
    };

    private List<StorePurchase>? _kept;
    /// <summary>
    /// What was unconfirmed when the list was loaded. Neither Sell nor Confirm changes it
    /// afterwards.
    /// </summary>
    private StorePurchase[] _undelivered = [];

    /// <summary>In dollars, by product; none when they can't be read.</summary>
    public static Dictionary<string, decimal>? Prices => Host.Current.Content.GetJson<Dictionary<string, decimal>>(PricesPath);

    public IReadOnlyList<StorePurchase> Undelivered
    {
        get
        {
            // Read only to make it load: before that, the copy below is still empty.
            _ = Kept;
            return _undelivered;
        }
    }

    private List<StorePurchase> Kept
    {
        get
        {
            if (_kept is not null) return _kept;
            _kept = Load();
            _undelivered = [.. _kept];
            return _kept;
        }
    }

    /// <summary>The outcome of a word, such as "declined".</summary>
    /// <param name="word">None for a store that works.</param>
    /// <param name="complain">Told of a word that means nothing.</param>
    public static EStoreOutcome Parse(string word, Action<string> complain)
    {
        // Spaces around the word don't matter, but capitals do: "Declined" is complained about and
        // counts as Bought.
        if (Words.TryGetValue(word.Trim(), out var outcome)) return outcome;
        complain($"Store: nobody knows what \"{word}\" means");
        return EStoreOutcome.Bought;
    }

    /// <summary>
    /// None both when the prices can't be read and when the product isn't among them. A price of
    /// 4.9 becomes "$ 4.90" in every culture.
    /// </summary>
    public string? FindPrice(string product) => Prices?.TryGetValue(product, out decimal price) == true
        ? string.Create(CultureInfo.InvariantCulture, $"$ {price:0.00}")
        : null;

    public void Buy(string product, Action<StoreAnswer> answer)
    {
        // Never has no case: nothing is sold and the answer isn't called.
        switch (outcome)
        {
            case EStoreOutcome.Bought:
                // The sale is saved before the answer runs, so a game that closes in between finds
                // it in Undelivered at its next start.
                answer(new StoreAnswer(outcome, Sell(product)));
                break;
            case EStoreOutcome.Later:
                // Kept but not answered: the purchase reaches the game through Undelivered of the
                // next run.
                Sell(product);
                break;
            case EStoreOutcome.Declined or EStoreOutcome.Owned:
                answer(new StoreAnswer(outcome));
                break;
        }
    }

    public void Confirm(StorePurchase purchase)
    {
        // Purchases are records and compared by value, so an equal one will do as well as the same
        // object. One that isn't in the list changes nothing.
        if (Kept.Remove(purchase)) Save();
    }

    private static List<StorePurchase> Load()
    {
        string text = Host.Current.Preferences.GetText(KeptKey, "[]");
        try
        {
            return JsonSerializer.Deserialize<List<StorePurchase>>(text) ?? [];
        }
        catch (JsonException e)
        {
            Host.Current.Log.Error($"Store: what was bought can't be read. {e.Message}");
            return [];
        }
    }

    private StorePurchase Sell(string product)
    {
        // Counted apart from the list, because confirmed sales leave it: after a count of 4 the
        // next Id ends in "-5", however few are still kept.
        int number = Host.Current.Preferences.GetInt(CountKey) + 1;
        Host.Current.Preferences.Set(CountKey, number);
        var purchase = new StorePurchase(
            $"{Host.Current.Device.UniqueId}-{number}", product, Dollar, Prices?.GetValueOrDefault(product) ?? 0);
        // Kept loads the older sales and copies them before this one is added, which keeps it out
        // of this run's Undelivered.
        Kept.Add(purchase);
        Save();
        return purchase;
    }

    private void Save()
    {
        Host.Current.Preferences.Set(KeptKey, JsonSerializer.Serialize(Kept));
        Host.Current.Preferences.Flush();
    }
}
