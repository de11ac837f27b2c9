/*
 * Starts a duel at levels of five digits and checks that the player's and the boss's level are
 * equally tall and lie within the width of the picture, in both kinds of fight.
 */
using Coilrun;
using Coilrun.BossFight;
using Engine.Lettering;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Coilrun.BossFight;

public class BossFightTests
{
    /// <summary>On an arena that grows snakes are larger, and levels have five digits in the end.</summary>
    [Theory]
    [InlineData(EBossFightType.Default, 1.2)]
    [InlineData(EBossFightType.Balance, 7)]
    public void The_levels_of_both_stand_in_the_picture_equally_large(EBossFightType type, double seconds)
    {
        using var run = new GameRun(remote: new Dictionary<string, string> { ["AB_P_T"] = "1" });
        run.GoToStage(DataBase.GetValues<StageData>(DataBase.TYPE_BY.ID).First(static row => row.dynamic_balance == 1).stage);
        run.SetBossLevel(11_900);
        run.StartMatch();
        // The player is 580 ahead of the boss: 11,900 + 580 = 12,480. These two numbers pick out
        // the texts below.
        run.BeginDuel(type, ahead: 580);
        run.Run(seconds);
        var levels = run.Host.FindAll<WorldText>()
            .Where(static text => text.IsActiveAndEnabled && (text.Value.Contains("12480") || text.Value.Contains("11900"))).ToArray();
        Assert.Equal(2, levels.Length);
        Assert.Equal(HeightOf(levels[0]), HeightOf(levels[1]), 0.01f);
        Assert.All(levels, static text =>
        {
            // From the middle of the text to its right edge, along its own direction. Both ends
            // have to fall between 0 and 1, the left and right borders of the view.
            var half = text.Transform.Right * text.Extent.X / 2;
            Assert.InRange(CameraManager.Instance.WorldToViewportPoint(text.Transform.Position - half).X, 0, 1);
            Assert.InRange(CameraManager.Instance.WorldToViewportPoint(text.Transform.Position + half).X, 0, 1);
        });
    }

    /// <summary>
    /// Size alone says little, as the two texts may hang under objects of different scale.
    /// </summary>
    private static float HeightOf(WorldText text) => text.Size * text.Transform.WorldScale.Y;
}
