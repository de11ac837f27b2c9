/*
 * Runs a show from two loops that share the head's place. OnAwake closes the curve and hooks up
 * the bite; each enabling lays the snake out straight, then starts the body routine, the head's
 * tween and the feed. MoveHead puts the head on the curve, and Co_BodyMovement draws the parts
 * after it through _headPosPath. A bite reported by PreviewHead starts Co_ReSpawnFeed, which
 * shrinks the feed, sends a bounce down the body and lets the feed grow back.
 */
using System.Collections;
using System.Numerics;
using Coilrun.Feed;
using Coilrun.FeedShop;
using Coilrun.Field;
using Coilrun.Util;
using Engine;
using Engine.Drawing;
using Engine.Motion;
using Ostrel.Util;

namespace Coilrun.Preview;

/// <summary>The snake behind the skin shop: it swims in its new skin and eats the player's feed again and again.</summary>
public sealed class SkinPreview_SkinShop : SkinPreview
{
    private const float BODY_DISTANCE = 1.15f;
    private const float FEED_SCALE_MULTIPLIER = 2;
    private const float BEZIER_CURVE_DURATION = 4; // seconds, as all below
    private const float EAT_DELAY = 0.17f;
    private const float EFFECT_SCALE = 1.5f;
    private const float SCALE_DOWN_DURATION = 0.5f;
    private const float RESPAWN_DELAY = 1.7f;
    private const float SCALE_UP_DURATION = 0.5f;
    private const float BOUNCE_DELAY = 0.08f;

    private static readonly Vector3 Heart = Vector3.UnitY; // the middle of a head or a part of the body

    /// <summary>
    /// Body part i lies between points i + 1 and i, so the path needs one point more than there are
    /// parts. ReadyToMove lays them down before the body routine reads them.
    /// </summary>
    private readonly List<Vector3> _headPosPath = [];
    private Vector3[] _curve = []; // made with the object
    private Tween? _bezierCurveMoveTween;
    private Tween? _feedScaleTween;

    /// <summary>Holds the points of the curve along which the head swims; set by the template like the settings below.</summary>
    public Transform BezierCurvePointParent { get; init; } = null!;

    public PreviewSnakeHead PreviewHead { get; init; } = null!;

    public IReadOnlyList<PreviewSnakeBody> PreviewBodies { get; init; } = [];

    public Field.Feed Feed { get; init; } = null!;

    /// <summary>Ends the swimming. It begins anew when the preview is shown again.</summary>
    public void ReleaseTween()
    {
        _bezierCurveMoveTween?.Stop();
        _bezierCurveMoveTween = null;
    }

    /// <summary>Shows the feed that the player has chosen.</summary>
    public void RefreshFeed()
    {
        int feedID = FeedShopManager.Instance.EquipFeedID;
        if (FeedManager.Instance.GetFeedItem(feedID) is not { } look)
        {
            Host.Log.Error($"{feedID} 먹이 아이템이 null 입니다.");
            return;
        }

        // A bite may still be shrinking or growing the feed; left running, that tween would
        // overwrite the full size set next.
        _feedScaleTween?.Stop();
        Feed.Transform.LocalScale = new Vector3(FEED_SCALE_MULTIPLIER);
        Feed.SceneObject.SetActive(true);
        Feed.Refresh(look);
        Feed.RefreshRandomAngle();
        if (Feed.ModelTF is { } shown) PreviewStudio.TakeIn(shown);
    }

    protected override void OnAwake()
    {
        var points = BezierCurvePointParent.Children;
        // The first point comes again at the end: the curve starts and ends in one place, so the
        // restarting tween makes no jump. At least one child is needed.
        _curve = [.. points.Select(static point => point.LocalPosition), points[0].LocalPosition];
        PreviewHead.Init(OnEatFeed);
    }

    // It turns every way while it swims.
    protected override void FitCamera()
    {
        // The farthest corner of a part from its own middle, a distance that no turn changes.
        float reach = BodysTF.Append(HeadTF).Max(static part =>
        {
            var heart = part.TransformPoint(Heart);
            return PreviewStudio.PointsOf(part).Max(point => Vector3.Distance(point, heart));
        });
        // The screen sets the least size: 1080 by 1920 gives 6.5 * 1.5 = 9.75. A curve that
        // reaches farther, with the snake's own reach added, widens the view.
        Studio.Camera.OrthographicSize = MathF.Max(PreviewRules.OrthoSize(Screen.Width, Screen.Height), FarthestOnCurve() + reach);
    }

    protected override void OnEnabled()
    {
        ReadyToMove();
        StartRoutine(Co_BodyMovement());
        StartBezierCurveMovement();
        RefreshFeed();
    }

    protected override void OnDisabled() => ReleaseTween();

    // Straight behind the head, which looks to the player.
    private void ReadyToMove()
    {
        _headPosPath.Clear();
        _headPosPath.Add(Vector3.Zero);
        HeadTF.LocalPosition = Vector3.Zero;
        HeadTF.LocalRotation = Space.FromEuler(0, 180, 0);
        foreach (var part in BodysTF)
        {
            // Each part lies 1.15 behind the last point: two parts give a path with z at 0, 1.15
            // and 2.3.
            part.LocalPosition = _headPosPath[^1] + new Vector3(0, 0, BODY_DISTANCE);
            part.LocalRotation = HeadTF.LocalRotation;
            _headPosPath.Add(part.LocalPosition);
        }
    }

    private void StartBezierCurveMovement()
    {
        _bezierCurveMoveTween = Tween.Number(0, 1, BEZIER_CURVE_DURATION, MoveHead).Ease(EEase.Linear).Loop(ELoop.Restart).TiedTo(this);
    }

    // From the middle of the picture, up or aside.
    private float FarthestOnCurve()
    {
        // Samples run from 0 to 0.975; amount 1 would only repeat the place of 0.
        const int Steps = 40;
        var lens = Studio.Camera.Lens;
        return Enumerable.Range(0, Steps).Max(step =>
        {
            var way = BezierCurvePointParent.TransformPoint(PreviewRules.AlongCurve(_curve, step / (float)Steps).Place + Heart) - lens.Position;
            return MathF.Max(MathF.Abs(Vector3.Dot(way, lens.Right)), MathF.Abs(Vector3.Dot(way, lens.Up)));
        });
    }

    private void MoveHead(float amount)
    {
        var (place, ahead) = PreviewRules.AlongCurve(_curve, amount);
        // Turns while the head still stands at its former place. At amount 1 the point ahead
        // equals the new place, and no direction would be left after the move.
        Turn(HeadTF, ahead);
        HeadTF.LocalPosition = place;
    }

    private IEnumerator Co_BodyMovement()
    {
        while (true)
        {
            float share = HeadPath.Follow(_headPosPath, HeadTF.LocalPosition, BODY_DISTANCE);
            var previous = HeadTF;
            for (int i = 0; i < BodysTF.Count; i++)
            {
                Turn(BodysTF[i], previous.LocalPosition);
                // A share of 0 leaves part i on point i + 1; 0.25 brings it a quarter of the way
                // to point i.
                BodysTF[i].LocalPosition = Vector3.Lerp(_headPosPath[i + 1], _headPosPath[i], share);
                previous = BodysTF[i];
            }

            yield return null;
        }
    }

    private static void Turn(Transform part, Vector3 to)
    {
        var way = to - part.LocalPosition;
        // Nearer than 0.00001 units there is hardly a direction to look in, so the part keeps its
        // rotation.
        if (way.LengthSquared() >= 1e-10f) part.LocalRotation = Space.Look(way);
    }

    private void OnEatFeed() => StartRoutine(Co_ReSpawnFeed());

    private IEnumerator Co_ReSpawnFeed()
    {
        yield return CoroutineUtil.WaitForSeconds(EAT_DELAY);
        var bubble = FieldFXPool.Instance.Spawn(EFieldFXType.Bubble, PreviewHead.MouthTF.Position, new Vector3(EFFECT_SCALE), Quaternion.Identity);
        if (bubble is not null) PreviewStudio.TakeIn(bubble.Transform);
        // Not waited for, so the 1.7 seconds below count from the start of the shrinking: gone
        // after 0.5, the feed stays hidden for about 1.2.
        ScaleFeed(FEED_SCALE_MULTIPLIER, 0, SCALE_DOWN_DURATION).OnDone(() => Feed.SceneObject.SetActive(false));
        StartRoutine(Co_PlayBounce());
        yield return CoroutineUtil.WaitForSeconds(RESPAWN_DELAY);
        Feed.Transform.LocalScale = Vector3.Zero;
        Feed.SceneObject.SetActive(true);
        ScaleFeed(0, FEED_SCALE_MULTIPLIER, SCALE_UP_DURATION);
    }

    // The ease overshoots, and something smaller than nothing would be seen inside out.
    private Tween ScaleFeed(float from, float to, float duration)
    {
        _feedScaleTween?.Stop();
        return _feedScaleTween = Tween.Number(from, to, duration, scale => Feed.Transform.LocalScale = new Vector3(MathF.Max(scale, 0)))
            .Ease(EEase.OutBack).TiedTo(this);
    }

    /// <summary>
    /// Part i swells about i * 0.08 seconds after the first, so a tenth part would follow after
    /// 0.72.
    /// </summary>
    private IEnumerator Co_PlayBounce()
    {
        foreach (var part in PreviewBodies)
        {
            part.PlayBounce();
            yield return CoroutineUtil.WaitForSeconds(BOUNCE_DELAY);
        }
    }
}
