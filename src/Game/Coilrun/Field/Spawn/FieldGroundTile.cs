using System.Collections;
using System.Numerics;
using Engine;
using Ostrel.Core;

namespace Coilrun.Field;

/// <summary>A square of the arena that counts what lies on it.</summary>
public sealed class FieldGroundTile
{
    private const float ITEM_HEIGHT = 0.2f;

    private readonly HashSet<FieldItem> _items = [];
    private int _justTaken;
    private bool _isReleased;

    /// <param name="leftTop">Its corner with the smaller x and the larger z.</param>
    /// <param name="size">The length of a side.</param>
    public FieldGroundTile(Vector3 leftTop, float size)
    {
        var corner = leftTop with { Y = 0 };
        Rect = new TileRect(
            corner, corner + new Vector3(size, 0, 0), corner - new Vector3(0, 0, size), corner + new Vector3(size, 0, -size));
    }

    public TileRect Rect { get; }

    /// <summary>How many things lie on it now.</summary>
    public int Count => _items.Count;

    /// <summary>How many things lie on it or have just been taken from it.</summary>
    public int Score => _items.Count + _justTaken;

    /// <summary>All tiles over a square around the middle, column by column.</summary>
    /// <param name="count">How many lie along a side.</param>
    /// <param name="mapSize">Length of the square's side.</param>
    public static List<FieldGroundTile> Lay(int count, float mapSize)
    {
        float size = mapSize / count, half = mapSize / 2;
        var tiles = new List<FieldGroundTile>(count * count);
        for (int i = 0; i < count; i++)
            for (int j = 0; j < count; j++)
                tiles.Add(new FieldGroundTile(new Vector3((size * i) - half, 0, half - (size * j)), size));
        return tiles;
    }

    /// <summary>Everything that lies on it now.</summary>
    public HashSet<FieldItem>.Enumerator GetEnumerator() => _items.GetEnumerator();

    /// <summary>Whether nothing on it lies as close to a place.</summary>
    public bool HasRoom(Vector3 place, float distance)
    {
        foreach (var item in _items)
            if (Vector3.DistanceSquared(item.Transform.Position, place) < distance * distance) return false;
        return true;
    }

    public void AddScore(FieldItem item)
    {
        if (!_isReleased) _items.Add(item);
    }

    /// <summary>Takes the item away, and counts it no more after a while.</summary>
    public void SubScore(FieldItem item, float loseScoreDelay)
    {
        // At once: by the time that it stops counting, the pool may have laid it here again.
        if (_isReleased || !_items.Remove(item)) return;
        _justTaken++;
        App.Coroutine(Co_LoseScore(loseScoreDelay));
    }

    public Vector3 GetRandomPos()
    {
        var chance = Host.Current.Chance;
        return new Vector3(
            chance.Range(Rect.LeftTop.X, Rect.RightBottom.X), ITEM_HEIGHT, chance.Range(Rect.RightBottom.Z, Rect.LeftTop.Z));
    }

    public void Release()
    {
        _isReleased = true;
        _items.Clear();
    }

    private IEnumerator Co_LoseScore(float delay)
    {
        yield return Wait.Seconds(delay);
        _justTaken--;
    }
}
