/*
 * Shows the ranking after the player has climbed from place 12 to 4.
 */
using Coilrun.SessionEvent.Restaurant.UI;

namespace Samples.Coilrun.SessionEvent.Restaurant;

internal sealed class RestaurantLeaderBoardViewSample() : Sample<RestaurantLeaderBoardView>("SessionEvent/Restaurant/RestaurantLeaderBoardView")
{
    /// <summary>
    /// Leaves time for the climb.
    /// </summary>
    public override double TimeToSettle => 5;

    protected override void Fill(RestaurantLeaderBoardView view) => view.Init(SampleRace.Ranking(4, pastRank: 12));
}
