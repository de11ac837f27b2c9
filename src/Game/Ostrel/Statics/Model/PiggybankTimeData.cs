namespace Ostrel.Statics;

/// <summary>How long a full piggy bank waits for its owner.</summary>
public sealed class PiggybankTimeData : Data
{
    public int purchase_type;
    public int purchase_time;
    public int last_offer_time;
    public int break_time;

    /// <summary>The time in which a full bank can be broken.</summary>
    public TimeSpan PurchaseTime => TimeSpan.FromHours(purchase_time);

    /// <summary>A last chance after that, for those who missed it.</summary>
    public TimeSpan LastOfferTime => TimeSpan.FromHours(last_offer_time);

    /// <summary>The pause until the next bank.</summary>
    public TimeSpan BreakTime => TimeSpan.FromHours(break_time);

    /// <summary>For banks that are broken in this way.</summary>
    public static PiggybankTimeData? GetData(EPiggybankPurchaseType purchaseType) =>
        Array.Find(DataBase.GetValues<PiggybankTimeData>(DataBase.TYPE_BY.ID), row => row.purchase_type == (int)purchaseType);
}
