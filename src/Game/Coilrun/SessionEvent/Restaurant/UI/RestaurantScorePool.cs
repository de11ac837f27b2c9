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

    private readonly List<RestaurantScorePanel> _pool = [];
    private readonly Picture? _feedScore = Find("Num_Feed");
    private readonly Picture? _bodyScore = Find("Num_Body");
    private readonly Picture? _headScore = Find("Num_Head");
    private int _next;

    public RestaurantScorePool()
    {
        var parent = new SceneObject(nameof(RestaurantScorePool)).Transform;
        while (_pool.Count < MAX_SPAWN_COUNT && ObjectUtil.OpenView<RestaurantScorePanel>(PATH_SCORE_PANEL, parent) is { } panel)
        {
            panel.OnReturn();
            _pool.Add(panel);
        }
    }

    /// <param name="pos">Of the snake's head.</param>
    /// <param name="scale">Of the snake.</param>
    /// <param name="scaleAmount">How large the number is beside it.</param>
    /// <param name="scoreType">What was eaten.</param>
    public void Spawn(Vector3 pos, Vector3 scale, float scaleAmount, ERestaurantEventScoreType scoreType)
    {
        if (_pool.Count == 0) return;
        _pool[_next].OnGet(pos, scale, scaleAmount, scoreType switch
        {
            ERestaurantEventScoreType.SnakeHead => _headScore,
            ERestaurantEventScoreType.SnakeBody => _bodyScore,
            ERestaurantEventScoreType.Feed => _feedScore,
            _ => null,
        });
        _next = (_next + 1) % _pool.Count;
    }

    /// <summary>Hides those that are still rising.</summary>
    public void ReturnAll()
    {
        foreach (var panel in _pool) panel.OnReturn();
    }

    private static Picture? Find(string name) => Host.Current.Content.Get<Picture>(PATH_NUM_SCORE + name);
}
