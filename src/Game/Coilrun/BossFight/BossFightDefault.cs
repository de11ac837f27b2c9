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
    private const float CAMERA_TURN_TIME = 0.4f;
    private const float UsualSize = 4.1f; // of a winner where the arena doesn't grow

    private bool _isShowingVictory;

    public Transform PlayerStartTransform { get; init; } = null!;

    public Transform BossStartTransform { get; init; } = null!;

    /// <summary>
    /// Where the camera goes when the player wins: he swims away from the usual place, and his bite would be hidden.
    /// </summary>
    public Vector3 VictoryCameraOffset { get; init; }

    /// <summary>In degrees.</summary>
    public Vector3 VictoryCameraRotation { get; init; }

    public Curve MoveCurve { get; init; } = AnimationCurveHelper.Preset.EaseIn;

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
        Player.StartBossFight(bossTail, BOSS_FIGHT_DURATION, MoveCurve);
        Boss.StartBossFight(playerTail, BOSS_FIGHT_DURATION, MoveCurve);
        for (float elapsed = 0; elapsed < WAIT_DURATION; elapsed += Host.Clock.DeltaTime)
        {
            // The bite comes before the judgement, and is what everybody wants to see.
            if (Boss.IsDead && !_isShowingVictory) ShowVictory();
            yield return null;
        }

        bool playerWins = IsPlayerWin();
        HandleWinner(playerWins);
        if (!playerWins) Boss.OnWin();
        else if (!_isShowingVictory) ShowVictory();
        onComplete?.Invoke();
    }

    private void ShowVictory()
    {
        _isShowingVictory = true;
        Player.EnableNamePlate(false);
        Camera.FollowTF = Player.BaseInfo.HeadTF;
        // Who won on a grown arena is larger, and would fill the picture.
        float far = Math.Max(Player.BaseStat.Scale.X / UsualSize, 1);
        Camera.FollowOffset = CameraResolutionAdapter.GetAdjustedCameraOffset(VictoryCameraOffset * far);
        Camera.TurnTo(Space.FromEuler(VictoryCameraRotation), CAMERA_TURN_TIME);
    }
}
