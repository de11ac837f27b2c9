/*
 * Fills the field view with fixed data: Init takes a context of constant callbacks, and the calls
 * after it set time, ranking, kills, a boost button and a killer.
 */
using Coilrun.Field;
using Engine;
using Ostrel.Statics;

namespace Samples.Coilrun.Field;

internal sealed class FieldViewSample() : Sample<FieldView>("Field/UI/FieldView")
{
    public override double TimeToSettle => 2;

    protected override void Fill(FieldView view)
    {
        // The crown and the head are new, empty scene objects, so the context has transforms
        // without a snake.
        view.Init(new FieldViewContext
        {
            BossLevel = 100,
            CrownTF = new SceneObject("Crown").Transform,
            PlayerHeadTF = new SceneObject("Head").Transform,
            UpdatePlayerDir = static _ => { },
            GetPlayerLevel = static () => 42,
            GetTransformationLevel = static () => 50,
            GetHeadsInView = static () => [],
            IsPaused = static () => false,
            Boosts = BoostPanelSample.Context,
        });
        view.UpdateLeftTime(95);
        view.UpdateRanking(3, SampleRanking.Snakes);
        view.UpdateKillCount(12);
        view.ShowBoostButton(EBoostType.Level, 10);
        // Index 1 is the name of twelve wide letters.
        view.ShowKiller(SampleRanking.Snakes[1].Name);
    }
}
