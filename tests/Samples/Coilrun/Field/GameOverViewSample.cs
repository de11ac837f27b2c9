/*
 * Fills the game-over view with a six-digit number and two callbacks that do nothing.
 */
using Coilrun.Field;

namespace Samples.Coilrun.Field;

internal sealed class GameOverViewSample() : Sample<GameOverView>("Field/UI/GameOverView")
{
    public override double TimeToSettle => 5;

    protected override void Fill(GameOverView view) => view.Init(123_456, static (_, _) => { }, static (_, _) => { });
}
