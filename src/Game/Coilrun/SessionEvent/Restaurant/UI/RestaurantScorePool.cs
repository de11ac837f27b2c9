using System.Numerics;
using Engine;
using Engine.Overlay;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.SessionEvent.Restaurant.UI;

/// <summary>The small numbers that rise from what the snake eats. They take turns: the oldest makes way for the next.</summary>
public sealed class RestaurantScorePool
{
    private const string PATH_SCORE_PANEL = "Field/UI/RestaurantScorePanel";
    private const string PATH_NUM_SCORE = "SessionEvent/Restaurant/Atlas/";
    private const int MAX_SPAWN_COUNT = 15;

    private readonly CircularQueue<RestaurantScorePanel> _pool = new(MAX_SPAWN_COUNT);
    private readonly Picture? _feedScore = Find("Num_Feed");
    private readonly Picture? _bodyScore = Find("Num_Body");
    private readonly Picture? _headScore = Find("Num_Head");

    public RestaurantScorePool()
    {
        var parent = new SceneObject(nameof(RestaurantScorePool)).Transform;
        for (int i = 0; i < MAX_SPAWN_COUNT && ObjectUtil.OpenView<RestaurantScorePanel>(PATH_SCORE_PANEL, parent) is { } panel; i++)
        {
            panel.OnReturn();
            _pool.Enqueue(panel);
        }
    }

    /// <param name="head">Of the snake that ate.</param>
    /// <param name="scale">The scale of the snake.</param>
    /// <param name="scaleAmount">How large the number is beside it.</param>
    /// <param name="scoreType">What was eaten.</param>
    public void Spawn(Transform head, Vector3 scale, float scaleAmount, ERestaurantEventScoreType scoreType) =>
        _pool.Dequeue()?.OnGet(head, scale, scaleAmount, scoreType switch
        {
            ERestaurantEventScoreType.SnakeHead => _headScore,
            ERestaurantEventScoreType.SnakeBody => _bodyScore,
            ERestaurantEventScoreType.Feed => _feedScore,
            _ => null,
        });

    /// <summary>Hides those that are still rising.</summary>
    public void ForceReturn()
    {
        for (int i = 0; i < MAX_SPAWN_COUNT; i++) _pool.Dequeue()?.OnReturn();
    }

    private static Picture? Find(string name) => Host.Current.Content.Get<Picture>(PATH_NUM_SCORE + name);
}
