using System.Numerics;
using Coilrun.Feed;
using Coilrun.Snake;
using Engine;
using Engine.Motion;
using Ostrel.Util;

namespace Coilrun.Lobby;

/// <summary>Feed that lies about behind the lobby. The player's snake nibbles what comes in its way, and is none the bigger for it.</summary>
public sealed class LobbyFeed : BehaviourBase
{
    // In sizes of the snake.
    private const float PieceSize = 1.1f;
    private const float BiteReach = 2;

    private const float EatTime = 0.15f; // seconds

    private readonly List<Transform> _pieces = [];
    private PlayerSnake? _player;

    /// <summary>The middle of each patch. Set by the template.</summary>
    public IReadOnlyList<Vector2> Patches { get; init; } = [];

    public void Init(PlayerSnake player, FeedItem look)
    {
        _player = player;
        SetLook(look);
    }

    /// <summary>Lays out new feed in place of what is left.</summary>
    public void SetLook(FeedItem look)
    {
        foreach (var piece in _pieces) piece.SceneObject.Destroy();
        _pieces.Clear();
        for (int i = 0; i < Patches.Count; i++) AddPatch(look, i);
    }

    public void Vanish(float seconds)
    {
        foreach (var piece in _pieces) piece.ScaleTo(0, seconds);
        _pieces.Clear();
    }

    protected override void Update()
    {
        if (_player.IsGone()) return;
        float reach = BiteReach * _player.BaseStat.Scale.X;
        for (int i = _pieces.Count - 1; i >= 0; i--)
        {
            if (Vector3.Distance(_pieces[i].Position, _player.HeadPosition) > reach) continue;
            _player.Nibble();
            _pieces[i].ScaleTo(0, EatTime);
            _pieces.RemoveAt(i);
        }
    }

    // Like seeds in a sunflower: close together, never on each other.
    private void AddPatch(FeedItem look, int number)
    {
        const float Turn = 2.4f; // radians from one to the next
        const float Gap = 1.15f;
        const int Fewest = 3;
        var middle = Patches[number];
        for (int i = 0; i < Fewest + (number * 5 % 4); i++)
        {
            if (ObjectUtil.Instantiate(look, Transform) is not { } piece) return;
            var (sin, cos) = MathF.SinCos((i * Turn) + middle.X);
            float away = Gap * MathF.Sqrt(i + 0.3f);
            piece.Transform.LocalPosition = new Vector3(middle.X + (cos * away), 0, middle.Y + (sin * away * 1.2f));
            piece.Transform.LocalScale = new Vector3(PieceSize);
            piece.ShowKind(number);
            _pieces.Add(piece.Transform);
        }
    }
}
