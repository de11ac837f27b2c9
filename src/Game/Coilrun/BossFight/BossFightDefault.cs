using System.Collections;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Ostrel.Util;

namespace Coilrun.BossFight;

/// <summary>Both snakes rush at each other's tail.</summary>
public sealed class BossFightDefault : BossFightBase
{
    private const float BOSS_FIGHT_DURATION = 5; // seconds
    private const float WAIT_DURATION = 2.5f;
    private const float CAMERA_SPEED = 15;

    public Transform PlayerStartTransform { get; init; } = null!;

    public Transform BossStartTransform { get; init; } = null!;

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
        yield return CoroutineUtil.WaitForSeconds(WAIT_DURATION);
        bool playerWins = IsPlayerWin();
        HandleWinner(playerWins);
        if (playerWins)
        {
            Player.EnableNamePlate(false);
            Camera.FollowTF = Player.BaseInfo.HeadTF;
        }
        else
        {
            Boss.OnWin();
        }

        onComplete?.Invoke();
    }
}
