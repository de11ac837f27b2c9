using System.Collections;
using System.Numerics;
using Coilrun.Skin;
using Coilrun.Snake;
using Engine;
using Engine.Drawing;
using Engine.Motion;
using Ostrel.Util;

namespace Coilrun.Util;

/// <summary>A little snake that runs away in a random direction, swaying a little. It is only there to be looked at.</summary>
public sealed class ScatterSnake : Component
{
    private const float BODY_DISTANCE = 1.2f;
    private const float MostAngle = 150; // degrees away from the top of the screen: nobody runs straight down

    private static readonly Vector2 Speed = new(20, 25); // a second
    private static readonly Vector2 Sway = new(3, 6); // by how much its direction changes in a second
    private static readonly Vector2 SwayTime = new(0.2f, 0.3f); // seconds from one side to the other

    private readonly List<Vector3> _headPosPath = [];
    private readonly List<Transform> _snakeParts = [];
    private Vector3 _headPosition;
    private Vector2 _dirction;
    private Tween? _dirChangeTweener;

    /// <summary>Set by the template, like the rest.</summary>
    public Model Head { get; init; } = null!;

    public SnakeEyes Eyes { get; init; } = null!;

    /// <summary>The parts behind the head, the tail last.</summary>
    public IReadOnlyList<Model> Bodys { get; init; } = null!;

    /// <summary>Where it runs, on the ground plane.</summary>
    public static Vector2 GetRandomDir(Chance chance)
    {
        while (true)
        {
            var direction = new Vector2(chance.Range(-1f, 1f), chance.Range(-1f, 1f));
            if (direction.LengthSquared() <= 1 && MathF.Abs(Angle(direction)) < MostAngle) return direction;
        }
    }

    public void Init(SkinItem skinItem)
    {
        skinItem.Dress(Head, Eyes, Bodys, 0);
        _dirction = Space.Normalize(GetRandomDir(Host.Chance));
        _headPosition = Transform.Position;
        PutHead();
        _snakeParts.AddRange([Head.Transform, .. Bodys.Select(static body => body.Transform)]);
        _headPosPath.AddRange(_snakeParts.Select(static part => part.Position));
        float most = Sway.Draw();
        _dirChangeTweener = Tween
            .Number(-most, most, SwayTime.Draw(), sway => _dirction += new Vector2(sway * Host.Clock.DeltaTime))
            .Ease(EEase.Linear).Loop(ELoop.Yoyo).TiedTo(this);
        StartRoutine(Co_Run(Speed.Draw()));
    }

    public void Release()
    {
        _dirChangeTweener?.Stop();
        ObjectUtil.SafeDestroy(this);
    }

    private static float Angle(Vector2 direction) => MathF.Atan2(direction.X, direction.Y) / Space.Degree;

    private void PutHead()
    {
        Head.Transform.Position = _headPosition;
        Head.Transform.Euler = new Vector3(0, Angle(_dirction), 0);
    }

    private IEnumerator Co_Run(float speed)
    {
        while (true)
        {
            _headPosition += Head.Transform.Forward * speed * Host.Clock.DeltaTime;
            PutHead();
            FollowHead();
            yield return null;
        }
    }

    private void FollowHead()
    {
        float share = HeadPath.Follow(_headPosPath, _headPosition, BODY_DISTANCE);
        for (int i = 1; i < _snakeParts.Count; i++)
        {
            _snakeParts[i].Position = Vector3.Lerp(_headPosPath[i], _headPosPath[i - 1], share);
            _snakeParts[i].Rotation = Space.Look(_snakeParts[i - 1].Position - _snakeParts[i].Position);
        }
    }
}
