/*
 * Checks how event items are laid around the player and when they vanish, for baubles and for
 * skins to try. Start opens a match without active rivals, the tests change the tables and only
 * then start the spawner, and Laid counts what is active in the scene.
 */
using System.Numerics;
using Coilrun.Field;
using Coilrun.Snake;
using Ostrel.Statics;
using Players;
using TrialItem = Coilrun.Field.FreeSkinTrial;

namespace Game.Tests.Coilrun.Field;

public class EventItemTests
{
    [Fact]
    public void Baubles_keep_apart_as_long_as_there_is_room_and_end_when_the_player_has_enough()
    {
        using var run = Start();
        var (match, player) = (run.Match!, run.Match!.Player);
        Set(ChristmasEventConfig.ITEM_SPAWN_INTERVAL, 0);
        Set(ChristmasEventConfig.ITEM_SPAWN_MAX_COUNT, 4);
        Set(ChristmasEventConfig.ITEM_REMOVE_GET_COUNT, 2);
        match.Spawner.StartSpawnEventItem(player);
        run.Run(0.6);
        var baubles = Laid<ChristmasBauble>(run);
        // Five lie although the maximum was set to 4. Taking one leaves four, and the second
        // reaches ITEM_REMOVE_GET_COUNT, which clears the rest.
        Assert.Equal(5, baubles.Count);
        float apart = DataBase.Get<ChristmasEventConfig>(ChristmasEventConfig.ITEM_SPAWN_MIN_DISTANCE)!.value;
        // A tenth of the distance is allowed as tolerance: at 10, anything above 9 passes. An item
        // is not compared with itself, as that distance is 0.
        Assert.All(baubles, one => Assert.All(
            baubles, other => Assert.True(one == other || Vector3.Distance(one.Transform.Position, other.Transform.Position) > apart * 0.9f)));

        player.OnGetFieldItem(baubles[0]);
        Assert.Equal(4, Laid<ChristmasBauble>(run).Count);
        player.OnGetFieldItem(baubles[1]);
        Assert.Empty(Laid<ChristmasBauble>(run));

        // No room at all: they still come.
        Set(ChristmasEventConfig.ITEM_SPAWN_MIN_DISTANCE, 10_000);
        match.Spawner.StartSpawnEventItem(player);
        run.Run(0.6);
        Assert.Equal(5, Laid<ChristmasBauble>(run).Count);
    }

    [Fact]
    public void Skins_to_try_stay_before_the_player_until_he_takes_one()
    {
        using var run = Start();
        var (match, player) = (run.Match!, run.Match!.Player);
        DataBase.Get<RemoteConfig>(RemoteConfig.FT_ITEM_COOLTIME)!.value = "0";
        match.Spawner.StartSpawnFreeSkinItem(player);
        run.Run(1);
        var items = Laid<TrialItem>(run);
        Assert.Equal(5, items.Count);
        // Moves the player away from where the items were laid. They must follow to within 30
        // units times his scale, so 45 at scale 1.5.
        player.ArrangeParts(new Vector3(50, 0, 50), Vector3.UnitX);
        run.Run(0.5);
        Assert.All(items, item => Assert.True(Vector3.Distance(item.Transform.Position, player.HeadPosition) < 30 * player.BaseStat.Scale.X));
        player.OnGetFieldItem(items[0]);
        run.Run(0.5);
        Assert.Empty(Laid<TrialItem>(run));
    }

    private static GameRun Start()
    {
        var run = new GameRun();
        run.Press("BTN_TapToStart");
        // Nobody disturbs the player.
        foreach (var rival in run.Host.FindAll<EnemySnake>()) rival.SceneObject.SetActive(false);
        return run;
    }

    /// <summary>
    /// Writes into the loaded row itself, so call it before the spawner starts.
    /// </summary>
    private static void Set(string key, float value) => DataBase.Get<ChristmasEventConfig>(key)!.value = value;

    /// <summary>
    /// Items that are switched off can still be found, so only active ones count as laid.
    /// </summary>
    private static List<T> Laid<T>(GameRun run)
        where T : FieldItem => [.. run.Host.FindAll<T>().Where(static item => item.SceneObject.ActiveInHierarchy)];
}
