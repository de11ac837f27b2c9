/*
 * Shows one shop item, a gold reward, that the player cannot afford.
 */
using Coilrun.SeasonEvent.Christmas;
using Ostrel.Statics;

namespace Samples.Coilrun.SeasonEvent.Christmas;

internal sealed class ChristmasShopPanelSample() : Sample<ChristmasShopPanel>("SeasonEvent/Christmas/ChristmasShopPanel")
{
    protected override void Fill(ChristmasShopPanel view)
    {
        view.Init(new ChristmasShopPanelContext(
            new ChristmasShopData { reward_type = (int)EChristmasRewardType.Gold, identifier = 88_800, cost = 400, limitcount = 10 },
            static () => { },
            static () => { }));
        // The 185 falls short of the cost of 400, while 8 stays below the limitcount of 10.
        view.Refresh(8, 185);
    }
}
