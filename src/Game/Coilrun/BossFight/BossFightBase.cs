using System.Collections;
using System.Numerics;
using Coilrun.Snake;
using Coilrun.Util;
using Engine;
using Ostrel.Util;

namespace Coilrun.BossFight;

/// <summary>A duel between the player and the boss: level decides, and a tie goes to the player.</summary>
public abstract class BossFightBase : BehaviourBase
{
    private const float BASE_FOV = 63;
    private const float NearClip = 0.01f;

    private const float FirstBeat = 0.8f; // seconds until the next one
    private const float LastBeat = 0.36f;
    private const float BeatsFaster = 0.9f; // each time

    private Routine? _coFight;
    private Routine? _coHeart;

    /// <summary>In degrees.</summary>
    public Vector3 CameraRotation { get; init; } = new(37, -15, 0);

    public Vector3 CameraOffset { get; init; }

    /// <summary>Where a board may stand.</summary>
    public Transform? NativeAdsTransform { get; init; }

    /// <summary>How far from what it follows.</summary>
    public Vector3 NativeAdsOffset { get; init; }

    /// <summary>What the board follows.</summary>
    public virtual Transform? FollowTarget => Camera.Transform;

    /// <summary>Hides the ground of the match.</summary>
    public virtual bool DeActiveFieldGround => false;

    protected PlayerSnake Player { get; private set; } = null!; // set by Init, before anything else

    protected BossSnake Boss { get; private set; } = null!;

    protected CameraManager Camera { get; private set; } = null!;

    /// <summary>The one is hardly stronger than the other.</summary>
    protected bool IsClose => BossFightRules.IsClose(Player.BaseStat.Level, Boss.BaseStat.Level);

    public void Init(PlayerSnake player, BossSnake boss, CameraManager cameraManager)
    {
        (Player, Boss, Camera) = (player, boss, cameraManager);
        Camera.IsOrthographic = false;
        Camera.NearClipPlane = NearClip;
        OnInit();
        if (IsClose) _coHeart = StartRoutine(Co_Beat());
    }

    public void Play(Action? onComplete) => this.SwapCoroutine(ref _coFight, Co_Play(onComplete));

    public void Release()
    {
        this.ReleaseCoroutine(ref _coFight);
        OnRelease();
    }

    public bool IsPlayerWin() => Player.BaseStat.Level >= Boss.BaseStat.Level;

    protected abstract void OnInit();

    protected abstract IEnumerator Co_Play(Action? onComplete);

    protected virtual void OnRelease()
    {
    }

    /// <summary>The heart of whoever watches a close one.</summary>
    protected virtual void OnBeat()
    {
    }

    /// <summary>Stops the heartbeat, once the fight is decided.</summary>
    protected void CalmHeart() => this.ReleaseCoroutine(ref _coHeart);

    protected void HandleWinner(bool playerWins)
    {
        if (playerWins) Boss.Die(ESnakeType.Player, Player.BaseInfo.Name);
        else Player.Die(ESnakeType.Boss, Boss.BaseInfo.Name);
    }

    protected void SetUpCamera()
    {
        Camera.Rotation = Space.FromEuler(CameraRotation);
        Camera.FOV = CameraResolutionAdapter.GetAdjustedFOV(BASE_FOV);
        Camera.FollowOffset = CameraResolutionAdapter.GetAdjustedCameraOffset(CameraOffset);
    }

    private IEnumerator Co_Beat()
    {
        for (float pause = FirstBeat; ; pause = Math.Max(pause * BeatsFaster, LastBeat))
        {
            SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.BossFight_Heartbeat);
            OnBeat();
            yield return CoroutineUtil.WaitForSeconds(pause);
        }
    }
}
