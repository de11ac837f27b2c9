namespace Ostrel.Statics;

/// <summary>Something that the winter event's currency buys.</summary>
public sealed class ChristmasShopData : Data
{
    public int reward_type;
    public int identifier;
    public int cost;
    public int limitcount;

    /// <summary>All rows in the table's order, which is the shop's.</summary>
    public static List<ChristmasShopData> DataList => DataBase.GetValuesToList<ChristmasShopData>(DataBase.TYPE_BY.ID);

    public EChristmasRewardType RewardType => (EChristmasRewardType)reward_type;
}
