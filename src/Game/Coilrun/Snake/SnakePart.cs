using System.Numerics;
using Coilrun.Accessory;
using Coilrun.Field;
using Coilrun.Skin;
using Engine;
using Engine.Contacts;
using Engine.Drawing;
using Engine.Motion;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Snake;

/// <summary>One part of a snake, with its own look, collider and movement.</summary>
public abstract class SnakePart : BehaviourBase, ICullableObject, IContactListener, FieldExpander.IExpanderable
{
    private const string BounceState = "Bounce";
    private const int CullingChecksPerSecond = 10;

    private PartContext? _context;
    private Vector3 _worldPos;
    private AccessoryItem? _accessoryItem;
    private FieldObject? _freezeObj;
    private Action<bool>? _onCulling;

    /// <summary>Its own model, set by the template.</summary>
    public Model? Model { get; set; }

    /// <summary>Its own trigger, set by the template.</summary>
    public Collider? Collider { get; set; }

    public Animator? Animator { get; set; }

    public abstract EPartType Type { get; }

    /// <summary>Carries all that one sees on the part.</summary>
    public virtual Transform Carrier => Transform;

    public Component Owner => this;

    public Drawable? Renderer => Model;

    public bool IsCulling { get; set; }

    public int CullingSlot { get; set; } = -1;

    public Action<bool>? OnChangeCulling => _onCulling;

    public PartContext Context => _context ?? throw new InvalidOperationException($"{Name} belongs to no snake yet");

    public ESnakeType BaseType => Context.BaseType;

    /// <summary>The scale that it had when its snake took it.</summary>
    public Vector3 OriginScale { get; private set; } = Vector3.One;

    public bool EnableCollider
    {
        set
        {
            if (Collider is { } collider) collider.Enabled = value;
        }
    }

    /// <summary>Where the part stands. Whoever moves it sets this.</summary>
    public Vector3 WorldPos
    {
        get => _worldPos;
        set
        {
            _worldPos = value;
            // Listeners may resize the whole snake, which shifts its parts: so the part takes its place last.
            OnUpdateWorldPos?.Invoke();
            Transform.Position = value;
        }
    }

    private event Action? OnUpdateWorldPos;

    private static Dictionary<Collider, SnakePart> Registry => Host.Current.Get<PartRegistry>().Parts;

    /// <summary>The part to which a collider belongs, or none.</summary>
    public static SnakePart? Identify(Collider col) => Registry.GetValueOrDefault(col);

    public static void ClearIdentifierDict() => Registry.Clear();

    public void AddOnUpdateWorldPos(Action listener) => OnUpdateWorldPos += listener;

    public void RemoveOnUpdateWorldPos(Action listener) => OnUpdateWorldPos -= listener;

    /// <summary>Makes it a part of a snake.</summary>
    public void Init(PartContext context, Action<bool>? onCulling)
    {
        _context = context;
        _onCulling = onCulling;
        // Its size is a share of the snake's, however large that is by now.
        Transform.SetParent(context.BaseTF, keepWorldPlace: false);
        _worldPos = Transform.Position;
        OriginScale = Transform.LocalScale;
        if (Collider is not null) Registry.TryAdd(Collider, this);
    }

    public abstract void SetMesh(Mesh? mesh);

    public void SetMaterial(Material? material)
    {
        if (Model is not null && material is not null) Model.Material = material;
    }

    public void PlayBounceAnimation()
    {
        if (SceneObject.ActiveInHierarchy && !IsCulling) Animator?.Play(BounceState);
    }

    public void OnEnterObstacle(EObstacleType obstacleType, object? argument) =>
        _context?.OnEnterObstacle(obstacleType, argument);

    public void OnExitObstacle(EObstacleType obstacleType, object? argument) => _context?.OnExitObstacle(obstacleType, argument);

    /// <param name="accessoryItemRes">The accessory of which it gets a copy.</param>
    /// <param name="look">The skin with which it is worn.</param>
    public void AddAccessory(AccessoryItem? accessoryItemRes, SkinLook look)
    {
        RemoveAccessory();
        _accessoryItem = accessoryItemRes?.PutOn(Carrier, look, useCameraCulling: true);
    }

    public void RemoveAccessory()
    {
        if (!_accessoryItem.IsGone()) _accessoryItem.SceneObject.Destroy();
        _accessoryItem = null;
    }

    public void SetActiveAccessory(bool active)
    {
        if (!_accessoryItem.IsGone()) _accessoryItem.SceneObject.SetActive(active);
    }

    /// <summary>Puts ice around the part.</summary>
    public void ShowFreeze(EPartType type)
    {
        if (!_freezeObj.IsGone()) return;
        _freezeObj = FieldObjectPool.Instance.Get(EFieldObjectType.Ice);
        if (_freezeObj is null)
        {
            Host.Log.Warning("Failed to get ice object from pool");
            return;
        }

        var ice = _freezeObj.Transform;
        ice.SetParent(Carrier, keepWorldPlace: false);
        ice.LocalPosition = Vector3.Zero;
        ice.LocalScale = type switch
        {
            EPartType.Head => new Vector3(2),
            EPartType.Tail => new Vector3(2, 1.2f, 1.2f),
            _ => Vector3.One,
        };
    }

    public void HideFreeze()
    {
        FieldObjectPool.Instance.Return(_freezeObj);
        _freezeObj = null;
    }

    public void StopCulling()
    {
        this.StopCameraCulling();
        if (!_accessoryItem.IsGone()) _accessoryItem.StopCulling();
    }

    public void ForgetSnake() => (_context, _onCulling) = (null, null);

    /// <summary>Takes it out of its snake for good.</summary>
    public void Release()
    {
        RemoveAccessory();
        HideFreeze();
        StopRoutines();
        if (Collider is not null) Registry.Remove(Collider);
    }

    public void StartExpandField(Vector3? center, float scaleRatio, float duration, EEase easeType, Action? onComplete) =>
        FieldExpander.ExpandPosition(
            position => WorldPos = position, () => WorldPos, center, scaleRatio, duration, easeType, onComplete);

    public void ApplyExpandField(Vector3? center, float scaleRatio) =>
        StartExpandField(center, scaleRatio, 0, EEase.InOutQuad, null);

    void IContactListener.OnContactEnter(Collider mine, Collider other) => _context?.OnEnterSelf(mine, other);

    void IContactListener.OnContactExit(Collider mine, Collider other)
    {
    }

    protected override void OnEnabled() => this.StartCameraCulling(CullingChecksPerSecond);

    protected override void OnDisabled() => this.StopCameraCulling();

    /// <summary>Which collider belongs to which part, for all snakes of the run.</summary>
    private sealed class PartRegistry
    {
        public Dictionary<Collider, SnakePart> Parts { get; } = [];
    }
}
