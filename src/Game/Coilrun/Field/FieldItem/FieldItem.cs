using System.Collections;
using System.Numerics;
using Engine;
using Engine.Contacts;
using Engine.Drawing;
using Engine.Motion;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>Something that lies on the arena for a snake to take. The item pool owns it.</summary>
public abstract class FieldItem : BehaviourBase, IPoolObject, ICullableObjects, FieldExpander.IExpanderable
{
    private const int CullingChecksPerSecond = 5;
    private const float BounceHeight = 1;
    private const float BounceTime = 0.3f; // seconds up, and again down

    private readonly List<Tween> _tweeners = [];
    private bool _isEnable = true;

    private event Action? OnReturned;

    /// <summary>The kind, set by the template like the settings below.</summary>
    public EFieldItemType Type { get; set; }

    /// <summary>What is hidden off camera.</summary>
    public IReadOnlyList<Drawable> Renderers { get; set; } = [];

    public Collider? Collider { get; set; }

    /// <summary>True is pulled into the wide mouth, false is taken at a touch.</summary>
    public bool MagnetInteractable { get; set; }

    /// <summary>A snake bites when it takes it.</summary>
    public bool IsEdible { get; set; }

    public bool Culling { get; set; } = true;

    /// <summary>How it stands each time it comes out of the pool.</summary>
    public Vector3 DefaultAngle { get; set; } = new(-12, 180, 0);

    /// <summary>While false no mouth takes it; the one in which it lies then takes it as soon as it can.</summary>
    public bool IsEnable
    {
        get => _isEnable;
        set
        {
            _isEnable = value;
            if (Collider is not null) Collider.IsPaused = !value;
        }
    }

    public IPoolBase? OwnPool { get; set; }

    /// <summary>
    /// Counts how often it left or entered the pool: whoever acts on it later sees whether it still is the same item.
    /// </summary>
    public int Life { get; private set; }

    public Component Owner => this;

    public bool IsCulling { get; set; }

    public int CullingSlot { get; set; } = -1;

    public Action<bool>? OnChangeCulling => null;

    /// <summary>Calls something once, when the item goes back to the pool.</summary>
    public void AddOnReturnEvent(Action callback) => OnReturned += callback;

    public void RemoveOnReturnEvent(Action callback) => OnReturned -= callback;

    public void SetEnableCollider(bool enable)
    {
        if (Collider is not null) Collider.Enabled = enable;
    }

    public void Bounce() => TweenBounce();

    public void StartExpandField(Vector3? center, float scaleRatio, float duration, EEase easeType, Action? onComplete) =>
        FieldExpander.ExpandPosition(
            position => Transform.Position = position, () => Transform.Position,
            center, scaleRatio, duration, easeType, onComplete);

    public void ApplyExpandField(Vector3? center, float scaleRatio) =>
        StartExpandField(center, scaleRatio, 0, EEase.InOutQuad, null);

    public virtual void OnGenerate()
    {
    }

    public virtual void OnGet()
    {
        Life++;
        SetEnableCollider(true);
        Transform.Euler = DefaultAngle;
        SceneObject.SetActive(true);
    }

    public virtual void OnReturn()
    {
        Life++;
        var returned = OnReturned;
        OnReturned = null;
        returned?.Invoke();
        SceneObject.SetActive(false);
        SetEnableCollider(true);
        ClearAllTweeners();
        if (Culling) this.StopCameraCulling();
    }

    public virtual void OnTerminate()
    {
    }

    protected override void OnEnabled()
    {
        if (Culling) this.StartCameraCulling(CullingChecksPerSecond);
    }

    protected override void OnDisabled() => this.StopCameraCulling();

    /// <summary>A movement that ends when the item goes back to the pool.</summary>
    protected void Keep(Tween tween) => _tweeners.Add(tween);

    /// <summary>Bobs in place so that it catches the eye.</summary>
    protected void TweenBounce() =>
        Keep(this.MoveYTo(Transform.Position.Y + BounceHeight, BounceTime).Ease(EEase.Linear).Loop(ELoop.Yoyo));

    protected void AdaptScale(Func<Vector3> getScale, float factor) => StartRoutine(Co_AdaptScale(getScale, factor));

    protected virtual void ClearAllTweeners()
    {
        foreach (var tween in _tweeners) tween.Stop();
        _tweeners.Clear();
    }

    private IEnumerator Co_AdaptScale(Func<Vector3> getScale, float factor)
    {
        while (true)
        {
            Transform.LocalScale = getScale() * factor;
            yield return null;
        }
    }
}
