/*
 * Checks that pools hand out, take back and put away their items, with a started host but no
 * match.
 */
using Coilrun.Accessory;
using Coilrun.Field;
using Engine;
using Ostrel.Statics;

namespace Game.Tests.Coilrun.Field;

public class PoolTests
{
    [Fact]
    public void What_snakes_wear_comes_back_to_its_own_pool()
    {
        using var host = TestHost.Start();
        var errors = host.Lines(ELogKind.Error);
        AccessoryItem[] pieces = [.. host.Content.GetAll<AccessoryItem>("Accessory")];
        // Under other names than their templates have.
        var pool = new AccessoryPool(
            new Dictionary<string, AccessoryItem> { ["for the head"] = pieces[0], ["for the body"] = pieces[1] },
            new SceneObject("Wardrobe").Transform);

        // The keys differ from the template names, so a piece can find its way back only by the
        // key under which it was handed out.
        var (hat, belt) = (pool.GetAccessory("for the head")!, pool.GetAccessory("for the body")!);
        pool.ReturnAccessory(hat);
        Assert.False(hat.SceneObject.ActiveSelf);
        Assert.Same(hat, pool.GetAccessory("for the head"));
        // The hat has been taken out again and the belt was never returned, so both are still out
        // for this call to put away.
        pool.ReturnAllItem();
        Assert.False(hat.SceneObject.ActiveSelf || belt.SceneObject.ActiveSelf);

        // The list of errors fills as the host logs: nothing up to here, then exactly one line for
        // the unknown key.
        Assert.Empty(errors);
        Assert.Null(pool.GetAccessory("for the tail"));
        Assert.Single(errors);
    }

    [Fact]
    public void Skins_to_try_can_be_had_without_an_arena()
    {
        using var host = TestHost.Start();
        var pool = new FreeSkinItemPool(new SceneObject("Shelf").Transform);
        var item = pool.GetItem()!;
        Assert.Equal(EFieldItemType.FreeSkinTrial, item.Type);
        Assert.True(item.SceneObject.ActiveInHierarchy);
        pool.ReturnItem(item);
        Assert.False(item.SceneObject.ActiveSelf);
    }
}
