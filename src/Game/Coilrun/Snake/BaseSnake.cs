using System.Collections;
using System.Numerics;
using Coilrun.Field;
using Coilrun.Snake.Behavior;
using Engine;
using Engine.Contacts;
using Engine.Motion;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Snake;

/// <summary>
/// What all snakes share: a head that leads a body, growth, contacts and looks. The player, his rivals and the boss decide
/// what differs: who wins, how a level is gained, how the head steers and how the snake dies.
/// </summary>
public abstract partial class BaseSnake : BehaviourBase, FieldExpander.IMovable
{
    private readonly List<ISnakeBehavior> _behaviors = [];
    private readonly Dictionary<ECallbackType, Action> _callbackDict = [];
    private BaseContext? _baseContext;
    private BaseInfo? _baseInfo;
    private BaseStat? _baseStat;

    public enum ECallbackType
    {
        OnAddBody = 0,
        OnRemoveBody = 1,
        OnEatHead = 2,
        OnEatBody = 3,
    }

    /// <summary>Set by the template, like the mouths.</summary>
    public SnakeHead? HeadPart { get; set; }

    public SnakeMouth_Dynamic? DynamicMouth { get; set; }

    public SnakeMouth_Fixed? FixedMouth { get; set; }

    public abstract ESnakeType Type { get; }

    public bool IsDead { get; protected set; }

    /// <summary>Only the match decides it, for all snakes at once.</summary>
    public bool IsPaused { get; private set; }

    public BaseInfo BaseInfo => _baseInfo ?? throw NotReady();

    public BaseStat BaseStat => _baseStat ?? throw NotReady();

    public Vector3 HeadPosition => Head.WorldPos;

    public bool IsInvincible => IsActiveState(ESnakeState.Invincible) || IsActiveState(ESnakeState.Invincible_Force);

    /// <summary>Its name plate, while a camera sees it.</summary>
    public NamePlate? ReadablePlate => !NamePlate.IsGone() && NamePlate.Enable ? NamePlate : null;

    protected SnakeHead Head => HeadPart ?? throw NotReady();

    protected BaseContext BaseContext => _baseContext ?? throw NotReady();

    protected FieldConfig FieldConfig => BaseContext.FieldConfig;

    protected SnakeBehavior_Parts Parts { get; private set; } = null!; // set with the other behaviours, before anything moves

    protected SnakeBehavior_Collision Collision { get; private set; } = null!;

    protected SnakeBehavior_Mouth Mouth { get; private set; } = null!;

    protected SnakeBehavior_Skin Skin { get; private set; } = null!;

    /// <summary>None for a snake that no state can touch.</summary>
    protected SnakeBehavior_State? State { get; set; }

    protected NamePlate? NamePlate { get; private set; }

    public bool IsActiveState(ESnakeState state) => State?.Contains(state) ?? false;

    /// <summary>Whether it beats a snake of that level.</summary>
    public bool IsWin(int otherLevel) => new ContactState(Type, BaseStat.Level).Beats(otherLevel);

    public abstract void LevelUp(bool skipBounce, bool skipUpdateTmp, bool isPlayingInGame);

    public abstract void OnBodyEnterHead(Collider my, Collider other);

    /// <summary>Bounces the head away from a point.</summary>
    public abstract void Reflect(Vector3 pos);

    /// <summary>Adds a body part when one is due, and sends a wave through the body.</summary>
    public abstract void TryBounceBody(bool skipBounceSoft, bool skipBounceForce);

    public abstract void Die(ESnakeType killerType, string killerName);

    public void StartMove()
    {
        StopMove();
        IsDead = false;
        SceneObject.SetActive(true);
        Head.SceneObject.SetActive(true);
        Parts.ResetPath();
        // Head first: the body follows the path that the head leaves this frame.
        Parts.StartMoveHead();
        Parts.StartMoveBody();
    }

    public void StopMove()
    {
        Parts.StopMoveHead();
        Parts.StopMoveBody();
        StopAll();
    }

    public void SetPaused(bool isPaused)
    {
        IsPaused = isPaused;
        // Its mouths and its sight too: they hear afterwards of what has come to them meanwhile.
        foreach (var collider in Head.SceneObject.GetAllInChildren<Collider>()) collider.IsPaused = isPaused;
    }

    public void Release() => StopAll();

    /// <summary>Lets go of everything that outlives the snake. Called before its object goes.</summary>
    public virtual void ClearBehavior()
    {
        foreach (var behavior in _behaviors) behavior.Release();
        _behaviors.Clear();
        NamePlatePool.Instance.Return(NamePlate);
        NamePlate = null;
    }

    public void SetHeadPosition(Vector3 position) => Head.WorldPos = position;

    public void SetHeadRotation(Quaternion rotation) => Head.Transform.Rotation = rotation;

    /// <summary>Lines it up behind its head.</summary>
    public virtual void ArrangeParts(Vector3 startPos, Vector3 dir) => Parts.ArrangeParts(startPos, dir);

    /// <summary>Protects the snake for a while.</summary>
    public Routine? EnableInvincibleState(float duration, Action? doneCallback) =>
        StartRoutine(Co_EnableInvincibleState(duration, doneCallback));

    /// <summary>Ends everything that it is in the middle of.</summary>
    protected virtual void StopAll() => StopRoutines();

    protected void SetContext(BaseContext baseContext)
    {
        _baseContext = baseContext;
        var config = baseContext.FieldConfig;
        _baseInfo = new BaseInfo(this, Head.Transform, baseContext.Name);
        _baseStat = new BaseStat(
            config.LEVEL_UP_SPEED,
            config.LEVEL_UP_SCALE,
            config.LEVEL_UP_SCALE_VECTOR,
            config.GROW_MAX_SCALE,
            baseContext.GetScaleLevelMax,
            baseContext.Name);
    }

    protected void SetBehaviors(
        SnakeBehavior_Parts parts, SnakeBehavior_Collision collision, SnakeBehavior_Mouth mouth, SnakeBehavior_Skin skin)
    {
        (Parts, Collision, Mouth, Skin) = (parts, collision, mouth, skin);
        _behaviors.AddRange([parts, collision, mouth, skin]);
    }

    /// <summary>One more, which ends with the others.</summary>
    protected T AddBehavior<T>(T behavior)
        where T : ISnakeBehavior
    {
        _behaviors.Add(behavior);
        return behavior;
    }

    /// <summary>Puts the head first and hangs a name plate over it.</summary>
    protected void InitHead()
    {
        var context = new PartContext(
            BaseInfo, Collision.OnHeadEnterSelf, Collision.OnHeadEnterObstacle, Collision.OnHeadExitObstacle);
        Head.Init(context, isCulling => EnableNamePlate(!isCulling));
        Head.AddOnUpdateWorldPos(UpdateScale);
        Parts.AddFirst(Head);
        NamePlate = NamePlatePool.Instance.Get();
        NamePlate?.Init(Head.Transform, FieldConfig.CAMERA_DEFAULT_ROTATION);
    }

    /// <summary>The size and speed with which a life begins.</summary>
    protected void SetOrigin(float speed, float speedScaler)
    {
        BaseStat.OriginSpeed = speed;
        BaseStat.OriginScale = Vector3.One + FieldConfig.LEVEL_UP_SCALE_VECTOR;
        Parts.PartDistance = FieldConfig.LEVEL_UP_SCALE + FieldConfig.ORIGIN_BODY_DISTANCE;
        BaseStat.UpdateSpeedScaler(speed, speedScaler);
        BaseStat.SetScale(BaseStat.OriginScale);
    }

    /// <summary>
    /// Moves the head on as it looks. It bounces when it touches a wall; this is for one that then pushes on, and would slip
    /// through.
    /// </summary>
    protected void MoveHead(float distance)
    {
        const float Nose = 0.6f; // of its size
        var (from, forward) = (HeadPosition, Head.Transform.Forward);
        var nose = from + (forward * (distance + (Nose * BaseStat.Scale.X)));
        if (!BaseContext.IsInsideField(nose, false) && BaseContext.IsInsideField(from, false))
        {
            forward = SteeringRules.TurnBack(forward, from, nose, BaseContext.IsInsideField);
            SetHeadRotation(Space.Look(forward));
        }

        SetHeadPosition(from + (forward * distance));
    }

    /// <summary>Rushes at a point of the other snake, to end the duel there.</summary>
    protected IEnumerator Co_Approach(Vector3 endPosition, float duration, Curve ease)
    {
        var start = HeadPosition;
        for (float elapsed = 0; elapsed < duration;)
        {
            elapsed += Host.Clock.DeltaTime;
            SetHeadPosition(Vector3.Lerp(start, endPosition, Math.Clamp(ease.Evaluate(elapsed / duration), 0, 1)));
            yield return null;
        }
    }

    protected void On(ECallbackType type, Action action) =>
        _callbackDict[type] = _callbackDict.TryGetValue(type, out var before) ? before + action : action;

    protected void Invoke(ECallbackType type) => _callbackDict.GetValueOrDefault(type)?.Invoke();

    private static InvalidOperationException NotReady() => new("The snake was not initialised");

    private void UpdateScale()
    {
        float share = Math.Clamp(BaseStat.UpdateScaleSpeed * Host.Clock.DeltaTime, 0, 1);
        Transform.LocalScale += (BaseStat.Scale - Transform.LocalScale) * share;
    }

    private IEnumerator Co_EnableInvincibleState(float duration, Action? doneCallback)
    {
        State?.AddState(ESnakeState.Invincible);
        yield return CoroutineUtil.WaitForSeconds(duration);
        State?.RemoveState(ESnakeState.Invincible);
        doneCallback?.Invoke();
    }
}
