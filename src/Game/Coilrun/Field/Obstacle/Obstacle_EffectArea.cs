using System.Collections;
using System.Numerics;
using Coilrun.Snake;
using Coilrun.Util;
using Engine;
using Engine.Contacts;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>Makes every snake whose head is in it faster or slower. Its group switches it on and off.</summary>
public abstract class Obstacle_EffectArea : ObstacleBase
{
    private const float ScaleTime = 0.2f; // seconds

    private static readonly Vector3 MIN_SCALE = new(1.5f);
    private static readonly Vector3 AboveGround = new(0, 0.1f, 0);

    // The heads in it.
    private readonly HashSet<Collider> _stays = [];
    private bool _isOn;
    private Routine? _coScale;
    private Routine? _coRepeatStaySound;

    /// <summary>Seen while nobody is in it. Set by the template like the two below.</summary>
    public SceneObject OffFX { get; init; } = null!;

    public SceneObject OnFX { get; init; } = null!;

    public SceneObject EnterFX { get; init; } = null!;

    /// <summary>What it does to a snake.</summary>
    public abstract ESnakeState State { get; }

    protected abstract ESensoryFeedbackMoment EnterFeedback { get; }

    protected abstract ESensoryFeedbackMoment StayFeedback { get; }

    /// <summary>Seconds after which the feedback of staying comes again.</summary>
    protected abstract float StayInterval { get; }

    public void Activate(bool isActive)
    {
        _coScale?.Stop();
        if (isActive) SwitchOn();
        else SwitchOff();
        _isOn = isActive;
    }

    protected override void OnInit() => ShowOccupied(false);

    protected override void OnEnter(Collider my, Collider other)
    {
        if (SnakePart.Identify(other) is not { Type: EPartType.Head } head || !_stays.Add(other)) return;
        head.OnEnterObstacle(Type, my);
        if (_stays.Count == 1) ShowOccupied(true);
        if (head.BaseType != ESnakeType.Player) return;
        _coRepeatStaySound?.Stop();
        SensoryFeedbackManager.DoFeedback(EnterFeedback);
        _coRepeatStaySound = StartRoutine(Co_StayFeedback(() => head.Context.IsDead));
    }

    protected override void OnExit(Collider my, Collider other)
    {
        if (SnakePart.Identify(other) is not { Type: EPartType.Head } head || !_stays.Remove(other)) return;
        head.OnExitObstacle(Type, my);
        if (_stays.Count == 0) ShowOccupied(false);
        if (head.BaseType == ESnakeType.Player) _coRepeatStaySound?.Stop();
    }

    private void SwitchOn()
    {
        SceneObject.SetActive(true);
        Transform.LocalPosition = AboveGround;
        // The only one of its kind stays on: it takes the player's new size without a blink.
        if (!_isOn) Transform.LocalScale = Vector3.Zero;
        var half = PlayerScale * ADAPT_SCALE_ATTENUATION_RATE;
        ScaleTo(half.LengthSquared() < MIN_SCALE.LengthSquared() ? MIN_SCALE : half);
    }

    private void SwitchOff()
    {
        foreach (var head in _stays) SnakePart.Identify(head)?.OnExitObstacle(Type, null);
        _stays.Clear();
        ShowOccupied(false);
        if (SceneObject.ActiveSelf) ScaleTo(Vector3.Zero, () => SceneObject.SetActive(false));
    }

    private void ScaleTo(Vector3 scale, Action? done = null) => _coScale = StartRoutine(SimpleLerp.Co_LerpScale(
        Transform, Transform.LocalScale, scale, AnimationCurveHelper.Preset.EaseOut, ScaleTime, done));

    private IEnumerator Co_StayFeedback(Func<bool> isDead)
    {
        while (!isDead())
        {
            if (!IsPaused) SensoryFeedbackManager.DoFeedback(StayFeedback);
            yield return Wait.Seconds(StayInterval);
        }
    }

    private void ShowOccupied(bool isOccupied)
    {
        EnterFX.SetActive(isOccupied);
        OnFX.SetActive(isOccupied);
        OffFX.SetActive(!isOccupied);
    }
}
