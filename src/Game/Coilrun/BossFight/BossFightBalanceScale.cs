/*
 * Stages the duel as a weighing whose result is settled by level before anything moves. OnInit
 * puts the real snakes away and points the camera at the balance; Co_Play then dresses the two
 * models, starts the movements and walks through effects, emoji and the loser's death on timers.
 * Two moments follow events of the balance's animation instead: OnTipped and ZoomIn. The timers
 * and the animation therefore have to be kept in step.
 */
using System.Collections;
using System.Numerics;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Ostrel.Util;

namespace Coilrun.BossFight;

/// <summary>Both snakes sit on a balance, and the heavier one wins. The real ones wait out of sight.</summary>
public sealed class BossFightBalanceScale : BossFightBase
{
    /// <summary>
    /// Runs from the start of the weighing to the winner's effect.
    /// </summary>
    private const float BOSS_FIGHT_DURATION = 6.3f; // seconds
    /// <summary>
    /// Used twice: before the weighing, and between the winner's effect and the loser's.
    /// </summary>
    private const float WAIT_DURATION = 0.3f;
    private const float ZOOM_IN_DELAY = 2;
    private const float EffectTime = 2.5f;
    private const float COUNT_DURATION = 4.2f; // then the beam drops
    private const float COUNT_DURATION_AT_ONCE = 1;
    private const float TIP_SHAKE = 1.5f; // world units
    private const float NATIVE_ADS_MOVE_DURATION = 2;
    private const float NATIVE_ADS_MOVE_DISTANCE = 50;

    private static readonly Vector3 HiddenPosition = new(-10_000, 0, 0);
    /// <summary>
    /// The winner is shown twice as large as the loser; BalanceScaleSnake divides its letters by
    /// this scale, so both levels look equally large.
    /// </summary>
    private static readonly Vector3 WinnerScale = new(5);
    private static readonly Vector3 LoserScale = new(2.5f);

    /// <summary>Set by the template like the settings below.</summary>
    public BalanceScale Balance { get; init; } = null!;

    public BalanceScaleSnake PlayerModel { get; init; } = null!;

    public BalanceScaleSnake BossModel { get; init; } = null!;

    /// <summary>Floats over the winner.</summary>
    public SceneObject HappyEmoji { get; init; } = null!;

    public SceneObject WinnerEffect { get; init; } = null!;

    public SceneObject LoserEffect { get; init; } = null!;

    public Vector3 EmojiOffset { get; init; }

    public Vector3 ZoomInOffset { get; init; } = new(0, 80, -200);

    public override bool DeActiveFieldGround => true;

    /// <summary>
    /// The board itself, since it moves on its own here, and not the camera as in the base class.
    /// Without a board this is null, and the controller's NeedFollowAds is false.
    /// </summary>
    public override Transform? FollowTarget => NativeAdsTransform;

    protected override void OnInit()
    {
        // Though inactive from here on, the real snakes still supply level and skin, and one of
        // them dies at the end.
        Player.ReadyToBossFight(HiddenPosition);
        Boss.ReadyToBossFight(HiddenPosition);
        Player.SceneObject.SetActive(false);
        Boss.SceneObject.SetActive(false);
        SetUpCamera();
        Camera.FollowTF = Balance.Transform;
        // It looks out from behind the floor, again and again.
        if (NativeAdsTransform is { } board)
        {
            board.MoveTo(board.Position + new Vector3(0, NATIVE_ADS_MOVE_DISTANCE, 0), NATIVE_ADS_MOVE_DURATION)
                .Loop(ELoop.Yoyo);
        }
    }

    protected override IEnumerator Co_Play(Action? onComplete)
    {
        yield return CoroutineUtil.WaitForSeconds(WAIT_DURATION);
        bool playerWins = IsPlayerWin();
        PlayerModel.Init(
            Player.BaseStat.Level, Player.EquipSkinID, Player.BaseStat.TransformationLevel, playerWins ? WinnerScale : LoserScale);
        BossModel.Init(Boss.BaseStat.Level, Boss.SkinID, Boss.BaseStat.TransformationLevel, playerWins ? LoserScale : WinnerScale);
        // Subscribed before the animation starts, as Tipped comes from its first event.
        Balance.Tipped += OnTipped;
        Balance.PlayAnimation(playerWins, IsClose);
        PlayerModel.PlayPlayerAnimation(playerWins);
        BossModel.PlayBossAnimation(!playerWins);
        CountLevels();
        yield return CoroutineUtil.WaitForSeconds(BOSS_FIGHT_DURATION);

        var (winner, loser) = playerWins
            ? (PlayerModel.Transform, BossModel.Transform)
            : (BossModel.Transform, PlayerModel.Transform);
        Spawn(WinnerEffect, winner);
        // The balance took the first event for its lamps when it was created, so this waits for
        // the one after it, not for a timer.
        Balance.AddTrigger(() => ZoomIn(winner));
        yield return CoroutineUtil.WaitForSeconds(WAIT_DURATION);
        Spawn(LoserEffect, loser);
        yield return CoroutineUtil.WaitForSeconds(ZOOM_IN_DELAY);
        // Placed once in world space; it doesn't follow the winner afterwards.
        HappyEmoji.Transform.Position = winner.Position + EmojiOffset;
        HappyEmoji.Transform.SpringUp();
        // The real loser dies only after the outcome has been shown, and onComplete comes last.
        HandleWinner(playerWins);
        onComplete?.Invoke();
    }

    // Both run up together, more and more slowly. The weaker one's stops first: the closer they are, the later.
    private void CountLevels()
    {
        int player = Player.BaseStat.Level, boss = Boss.BaseStat.Level;
        // Levels 40 and 36 are close, as 4 is within 15% of 40: the count to 40 takes 4.2 seconds,
        // and the boss stays at 36 once it is reached. Levels 40 and 20 take one second.
        Tween.Count(0, Math.Max(player, boss), IsClose ? COUNT_DURATION : COUNT_DURATION_AT_ONCE, Show)
            .Ease(EEase.OutCubic).TiedTo(this);

        void Show(long level)
        {
            PlayerModel.SetLevel((int)Math.Min(level, player));
            BossModel.SetLevel((int)Math.Min(level, boss));
        }
    }

    /// <summary>
    /// Runs as the lamps light up. Only a close fight has a heartbeat to calm.
    /// </summary>
    private void OnTipped()
    {
        CalmHeart();
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.BossFight_Balance_Tip);
        Camera.Shake(TIP_SHAKE);
        PlayerModel.React();
        BossModel.React();
    }

    private void Spawn(SceneObject effect, Transform target)
    {
        // Moves the template's own object, not a copy, and destroys it after EffectTime, so each
        // effect can be shown once.
        effect.Transform.SetParent(target, keepWorldPlace: false);
        effect.Transform.LocalPosition = Vector3.Zero;
        effect.SetActive(true);
        this.Invoke(CoroutineUtil.WaitForSeconds(EffectTime), () => effect.Destroy());
    }

    private void ZoomIn(Transform winner)
    {
        Camera.Shake();
        // The offset now counts from the winner instead of the balance, so it changes together
        // with the target.
        Camera.FollowOffset = ZoomInOffset;
        Camera.FollowTF = winner;
    }
}
