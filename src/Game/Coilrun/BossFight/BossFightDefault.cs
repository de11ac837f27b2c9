using System.Collections;
using System.Numerics;
using Coilrun.Util;
using Engine;
using Engine.Motion;

namespace Coilrun.BossFight;

/// <summary>Both snakes rush at each other's tail.</summary>
public sealed class BossFightDefault : BossFightBase
{
    private const float BOSS_FIGHT_DURATION = 5; // seconds
    private const float WAIT_DURATION = 2.5f;
    private const float CAMERA_SPEED = 15;
    private const float CIRCLE_TIME = 1;
    private const float LEAN_TIME = 2.2f; // then they snap
    private const float UsualSize = 4.1f; // of a winner where the arena doesn't grow

    private bool _isDecided;
    private Tween? _lean;

    public Transform PlayerStartTransform { get; init; } = null!;

    public Transform BossStartTransform { get; init; } = null!;

    /// <summary>Where the camera leans while nobody can tell who will win.</summary>
    public Vector3 CloseCameraOffset { get; init; }

    /// <summary>
    /// Where the camera goes when the player wins: he swims away from the usual place, and his bite would be hidden.
    /// </summary>
    public Vector3 VictoryCameraOffset { get; init; }

    /// <summary>In degrees.</summary>
    public Vector3 VictoryCameraRotation { get; init; }

    /// <summary>How both rush at each other.</summary>
    public Curve MoveCurve { get; init; } = AnimationCurveHelper.Preset.EaseIn;

    /// <summary>The same where the levels are close: they creep up, eye to eye, and snap.</summary>
    public Curve CloseMoveCurve { get; init; } = AnimationCurveHelper.Preset.EaseIn;

    protected override void OnInit()
    {
        // The camera may have followed something that is gone.
        Camera.FollowTF = Player.BaseInfo.HeadTF;
        Camera.FollowSpeed = CAMERA_SPEED;
        Player.ReadyToBossFight(PlayerStartTransform.Position);
        Boss.ReadyToBossFight(BossStartTransform.Position);
        SetUpCamera();
    }

    protected override IEnumerator Co_Play(Action? onComplete)
    {
        var (playerTail, bossTail) = (Player.GetTailPos(), Boss.GetTailPos());
        var curve = IsClose ? CloseMoveCurve : MoveCurve;
        Player.StartBossFight(bossTail, BOSS_FIGHT_DURATION, curve);
        Boss.StartBossFight(playerTail, BOSS_FIGHT_DURATION, curve);
        if (IsClose) LeanIn();
        for (float elapsed = 0; elapsed < WAIT_DURATION; elapsed += Host.Clock.DeltaTime)
        {
            // The bite comes before the judgement, and is what everybody wants to see.
            if (Boss.IsDead || Player.IsDead) ShowWinner(playerWins: Boss.IsDead);
            yield return null;
        }

        bool playerWins = IsPlayerWin();
        HandleWinner(playerWins);
        ShowWinner(playerWins);
        onComplete?.Invoke();
    }

    protected override void OnBeat()
    {
        Player.ReadablePlate?.Bounce();
        Boss.ReadablePlate?.Bounce();
    }

    private void LeanIn()
    {
        var (from, to) = (Camera.FollowOffset, CameraResolutionAdapter.GetAdjustedCameraOffset(CloseCameraOffset));
        _lean = Tween.Number(0, 1, LEAN_TIME, share => Camera.FollowOffset = Vector3.Lerp(from, to, share))
            .Ease(EEase.InOutSine).TiedTo(this);
    }

    private void ShowWinner(bool playerWins)
    {
        if (_isDecided) return;
        _isDecided = true;
        CalmHeart();
        _lean?.Stop();
        Camera.Shake();
        if (!playerWins)
        {
            Boss.OnWin();
            SetUpCamera();
            return;
        }

        Player.FadeNamePlate();
        Camera.FollowTF = Player.BaseInfo.HeadTF;
        CircleWinner();
    }

    // Round his head, so that the bite stays in the picture.
    private void CircleWinner()
    {
        // Who won on a grown arena is larger, and would fill the picture.
        float far = Math.Max(Player.BaseStat.Scale.X / UsualSize, 1);
        var goal = CameraResolutionAdapter.GetAdjustedCameraOffset(VictoryCameraOffset * far);
        var (from, to) = (SeenFrom(CameraRotation, Camera.FollowOffset), SeenFrom(VictoryCameraRotation, goal));
        Tween.Number(0, 1, CIRCLE_TIME, share =>
        {
            Camera.Rotation = Space.FromEuler(Vector3.Lerp(CameraRotation, VictoryCameraRotation, share));
            Camera.FollowOffset = Vector3.Transform(Vector3.Lerp(from, to, share), Camera.Rotation);
        }).Ease(EEase.InOutSine).TiedTo(this);

        static Vector3 SeenFrom(Vector3 rotation, Vector3 offset) =>
            Vector3.Transform(offset, Quaternion.Inverse(Space.FromEuler(rotation)));
    }
}
