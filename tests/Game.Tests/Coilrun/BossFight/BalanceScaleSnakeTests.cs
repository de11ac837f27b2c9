/*
 * Hangs a balance snake 40 units above the ground and checks that the accessories of its skin are
 * there and not culled.
 */
using System.Numerics;
using Coilrun.Accessory;
using Coilrun.BossFight;
using Coilrun.Skin;
using Ostrel.Util;
using Players;

namespace Game.Tests.Coilrun.BossFight;

public class BalanceScaleSnakeTests
{
    [Fact]
    public void It_shows_what_its_skin_wears_though_it_hangs_high_above_the_arena()
    {
        using var run = new GameRun();
        // A skin with something on its head, so that there is a piece to look for.
        var skin = SkinManager.Instance.GetAllSkinItems().First(static skin => skin.AccessorySet?.HeadAcc is not null);
        var snake = ObjectUtil.LoadAndInstantiate<BalanceScaleSnake>("BossFight/BalanceSnake", null, new Vector3(0, 40, 0))!;
        snake.Init(level: 1, skin.ID, transformationLevel: int.MaxValue, Vector3.One);
        run.Run(1);
        var worn = snake.SceneObject.GetAllInChildren<AccessoryItem>().ToArray();
        // Needed before the next check, which would also pass for a snake that wears nothing.
        Assert.NotEmpty(worn);
        Assert.DoesNotContain(worn, static piece => piece.IsCulling);
    }
}
