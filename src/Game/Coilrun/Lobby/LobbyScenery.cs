using System.Collections;
using System.Numerics;
using Coilrun.Feed;
using Coilrun.Skits;
using Coilrun.Snake;
using Engine;
using Engine.Motion;
using Ostrel.Util;

namespace Coilrun.Lobby;

/// <summary>
/// What the arena shows behind the lobby: the player's snake, long and curled between the cards, feed around it, and a rival that
/// passes by. None of it counts, and all of it is gone when the match begins. Lengths are in sizes of the snake.
/// </summary>
public sealed class LobbyScenery : BehaviourBase
{
    private const float ViewSize = 20; // half the picture's height
    private const float VanishTime = 0.3f; // seconds
    private const float NameLag = 2.5f; // seconds
    private const float NameWidth = 6.2f;

    // From the middle of the snake's circle to where level and name stand, which float above their place.
    private static readonly Vector3 NameOffset = new(0, 0, -1.2f);

    private PlayerSnake? _player;
    private CameraLoan? _camera;
    private Vector3 _middle;
    private Vector2? _namePlace;
    private bool _isResting;

    /// <summary>
    /// How the snake lies when it begins to stroll, from the head to the tail. Set by the template like the settings below.
    /// </summary>
    public IReadOnlyList<Vector2> Curl { get; init; } = [];

    /// <summary>How it rests before its first match: with a straight neck, and the head in the picture's middle, as it then sets off.</summary>
    public IReadOnlyList<Vector2> Rest { get; init; } = [];

    /// <summary>Where it looks while it rests.</summary>
    public Vector3 Face { get; init; }

    /// <summary>From its head to its tail. Longer, it would meet itself.</summary>
    public float Length { get; init; } = 22;

    /// <summary>Where the camera looks.</summary>
    public Transform View { get; init; } = null!;

    public LobbyFeed Feed { get; init; } = null!;

    public Skit Rival { get; init; } = null!;

    /// <param name="player">Lies down in it.</param>
    /// <param name="feed">The look that the player has chosen for it.</param>
    /// <param name="isNew">It rests where its first match begins, which comes at once.</param>
    public void Init(PlayerSnake player, FeedItem? feed, bool isNew)
    {
        (_player, _isResting) = (player, isNew);
        float size = player.BaseStat.Scale.X;
        var curl = new Course(isNew ? Rest : Curl);
        Transform.LocalScale = new Vector3(size);
        if (isNew) Transform.Position = -size * curl.PlaceAt(0);
        player.LieDown(size * Length, way => Transform.Position + (size * curl.PlaceAt(way / size)));
        if (isNew) player.SetHeadRotation(Space.Look(Face));
        if (feed is not null) Feed.Init(player, feed);

        _camera = new CameraLoan();
        _middle = isNew ? curl.PlaceAt(0) : View.LocalPosition;
        Arrange(player);
        var camera = CameraManager.Instance;
        camera.FollowTF = View;
        camera.Position = View.Position + camera.FollowOffset;
        camera.OrthographicSize = ViewSize * size;
    }

    /// <summary>The player has chosen another look for feed.</summary>
    public void OnEquipFeed(FeedItem? feed)
    {
        if (_player is not null && feed is not null) Feed.SetLook(feed);
    }

    /// <summary>The match begins, or the arena goes.</summary>
    /// <param name="isSeen">Nothing covers it: so it goes little by little.</param>
    public void Leave(bool isSeen)
    {
        _camera?.GiveBack();
        (_player, _camera) = (null, null);
        var camera = CameraManager.Instance;
        camera.OrthographicSize = camera.TargetOrthographicSize + camera.TargetOrthographicSize_Plus;
        if (isSeen) StartRoutine(Co_Vanish());
        else SceneObject.Destroy();
    }

    protected override void Update()
    {
        if (_player.IsGone()) return;
        Arrange(_player);
        if (_isResting) return;
        var (head, way) = (_player.HeadPosition, _player.BaseInfo.HeadTF.Forward);
        float size = _player.BaseStat.Scale.X;
        var middle = StrollRules.MiddleOf(new Vector2(head.X, head.Z) / size, new Vector2(way.X, way.Z));
        // The body still lies where the circle was a moment ago.
        var place = _namePlace is { } last ? Vector2.Lerp(last, middle, Math.Min(Host.Clock.DeltaTime / NameLag, 1)) : middle;
        _namePlace = place;
        _player.PlaceName(size * (new Vector3(place.X, 0, place.Y) + NameOffset), size * NameWidth);
    }

    // The snake grows with what is bought here, and is to look as large as before.
    private void Arrange(PlayerSnake player)
    {
        float size = player.BaseStat.Scale.X;
        Transform.LocalScale = new Vector3(size);
        var camera = CameraManager.Instance;
        _camera?.Widen((ViewSize * size) - camera.TargetOrthographicSize - camera.TargetOrthographicSize_Plus);
        // For a banner the lobby looks lower. The cards leave the same room as without one.
        float lower = camera.FollowOffset.Y + camera.FollowOffset.Z;
        View.LocalPosition = _middle - new Vector3(0, 0, lower / size);
    }

    private IEnumerator Co_Vanish()
    {
        Feed.Vanish(VanishTime);
        Rival.Enabled = false;
        foreach (var actor in Rival.Transform.Children)
            foreach (var part in actor.Children) part.ScaleTo(0, VanishTime);
        yield return Wait.Seconds(VanishTime);
        SceneObject.Destroy();
    }
}
