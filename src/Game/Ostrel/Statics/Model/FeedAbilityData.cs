using Coilrun.CustomShop;

namespace Ostrel.Statics;

/// <summary>What a feed look does for the snake that eats it.</summary>
[Distinct(nameof(feed_id))]
public sealed class FeedAbilityData : Data, IAbilityData
{
    public int feed_id;
    public int ability_type;
    public float ability_value;

    public EAbilityType Type => (EAbilityType)ability_type;

    public float Value => ability_value;
}
