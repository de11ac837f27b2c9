/*
 * Makes a batch of little snakes at one place, still inactive, and hands them to a coroutine that
 * starts them together and releases them together once their time is up.
 */
using System.Collections;
using Coilrun.Skin;
using Engine;
using Ostrel.Core;
using Ostrel.Util;

namespace Coilrun.Util;

/// <summary>Lets little snakes burst out of a place and run away. Nobody can touch them.</summary>
public sealed class SnakeSactterHelper : SingletonBase<SnakeSactterHelper>
{
    private const string PATH_SCATTER_SNAKE = "Util/ScatterSnake";
    private const float MOVE_DURATION = 3; // seconds

    public void StartScatter(int count, SkinItem skinItem, Transform spawnTF)
    {
        var snakes = new List<ScatterSnake>();
        for (int i = 0; i < count; i++)
        {
            // When one can't be made, those already in the list still run.
            if (ObjectUtil.LoadAndInstantiate<ScatterSnake>(PATH_SCATTER_SNAKE, null) is not { } snake) break;
            // Put on the ground before Init, which takes this position as the start of the run.
            snake.Transform.Position = spawnTF.Position with { Y = 0 };
            snake.SceneObject.SetActive(false);
            snakes.Add(snake);
        }

        App.Coroutine(Co_Scatter(snakes, skinItem));
    }

    private static IEnumerator Co_Scatter(List<ScatterSnake> scatterSnakes, SkinItem skinItem)
    {
        foreach (var snake in scatterSnakes)
        {
            snake.SceneObject.SetActive(true);
            snake.Init(skinItem);
        }

        yield return CoroutineUtil.WaitForSeconds(MOVE_DURATION);
        // Their own run has no end, so they must be released here.
        foreach (var snake in scatterSnakes) snake.Release();
    }
}
