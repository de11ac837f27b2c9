using System.Collections;
using System.Numerics;
using Engine;
using Engine.Content;
using Engine.Lettering;
using Ostrel.Util;

namespace Coilrun.Snake;

/// <summary>The level and name that float over a head. It keeps facing the camera however the head turns.</summary>
public sealed class NamePlate : BehaviourBase, IPoolObject
{
    private const float BOUNCE_SCALE = 1.5f;
    private const float BOUNCE_DURATION = 0.07f; // seconds, each way

    private const float FadeTime = 0.15f; // seconds

    private const int NameSize = 72; // percent of the level: that one decides who eats whom

    private const float DUEL_LETTERS = 5; // world units

    private static readonly Vector3 DUEL_OFFSET = new(0, 2.2f, 0);
    private static readonly Vector3 ORIGIN_OFFSET = new(0, 4, 0);

    private Routine? _coBounce;
    private Vector3 _cachedTMPScale = Vector3.One;
    private Quaternion _tmpRotation = Quaternion.Identity;
    private string _text = "";
    private Color? _levelColor;
    private Color? _levelRim;
    private Vector3? _place;

    /// <summary>The label, set by the template.</summary>
    public WorldText? Label { get; set; }

    /// <summary>The level of the player himself.</summary>
    public Color YouColor { get; init; } = Color.White;

    /// <summary>A level that the player beats.</summary>
    public Color WeakerColor { get; init; } = Color.White;

    /// <summary>A level that beats the player.</summary>
    public Color StrongerColor { get; init; } = Color.White;

    /// <summary>Its rim. The other levels have that of the name.</summary>
    public Color StrongerRim { get; init; } = Color.White;

    public IPoolBase? OwnPool { get; set; }

    /// <summary>Fades out while more important ones lie over it.</summary>
    public bool IsCovered { get; set; }

    /// <summary>What it covers for the camera, which it faces.</summary>
    public Rect Bounds
    {
        get
        {
            if (Label is null) return default;
            var at = Vector3.Transform(Label.Transform.Position, Quaternion.Inverse(_tmpRotation));
            return Rect.Around(new Vector2(at.X, at.Y), Label.Extent);
        }
    }

    public bool Enable
    {
        get => Label is { Enabled: true };
        set
        {
            if (Label is not null) Label.Enabled = value;
        }
    }

    private bool IsInGround => Transform.Parent is { Position.Y: < 0 };

    public void Init(Transform targetTF, Quaternion tmpRotation)
    {
        Transform.SetParent(targetTF, keepWorldPlace: false);
        Transform.LocalScale = Vector3.One;
        Transform.LocalPosition = ORIGIN_OFFSET;
        _tmpRotation = tmpRotation;
        _levelColor = _levelRim = null;
        _place = null;
        IsCovered = false;
        if (Label is not null) Label.Alpha = 1;
        Enable = true;
    }

    public void UpdateText(string text, bool bounce)
    {
        _text = text;
        Write();
        if (bounce) Bounce();
    }

    /// <summary>Tells friend from danger: colours the first line, which holds the level.</summary>
    public void SetLevelColor(Color color, Color? rim = null)
    {
        if (_levelColor == color && _levelRim == rim) return;
        (_levelColor, _levelRim) = (color, rim);
        Write();
    }

    /// <summary>Turns to a camera that turns.</summary>
    public void SetTMPRotation(Quaternion rotation) => _tmpRotation = rotation;

    /// <summary>Leaves the head for a place in the world.</summary>
    /// <param name="width">What there is room for: a longer name gets smaller.</param>
    public void StandAt(Vector3 place, float width)
    {
        _place = place;
        if (Label is { Extent.X: > 0 }) Transform.LocalScale = new Vector3(Math.Min(Transform.LocalScale.X * width / Label.Extent.X, 1));
    }

    public void ReturnToHead()
    {
        if (_place is null) return;
        _place = null;
        Transform.LocalPosition = ORIGIN_OFFSET;
        Transform.LocalScale = Vector3.One;
    }

    /// <summary>Turns to the camera of a duel, with letters of one size for both snakes.</summary>
    public void FaceDuel(Quaternion rotation)
    {
        _tmpRotation = rotation;
        if (Label is null || Transform.Parent is not { } head) return;
        IsCovered = false;
        Transform.LocalScale = new Vector3(DUEL_LETTERS / Label.Size) / head.WorldScale;
        Transform.LocalPosition = DUEL_OFFSET;
    }

    /// <summary>Fades out for good where it stands, even if its head is gone.</summary>
    public void FadeAway()
    {
        if (Transform.Parent?.Parent is { } snake) Transform.SetParent(snake, keepWorldPlace: true);
        IsCovered = true;
    }

    /// <summary>The letters without their colour, which is set after them.</summary>
    public void SetFontMaterial(TextStyle style)
    {
        if (Label is not null) Label.Style = style;
    }

    public void SetColor(Color color)
    {
        if (Label is not null) Label.Color = color;
    }

    public void SetOutlineColor(Color color)
    {
        if (Label is not null) Label.RimColor = color;
    }

    /// <summary>Keeps the plate of a small snake readable for a big one, whose camera stands far off.</summary>
    public void AdaptScale(float myScale, float otherScale)
    {
        if (otherScale <= myScale * 0.2f) return;
        float ratio = Math.Max(otherScale / myScale, 1);
        bool isFar = ratio >= 1.3f;
        Transform.LocalScale = new Vector3(isFar ? ratio * 0.8f : 1);
        Transform.LocalPosition = ORIGIN_OFFSET * new Vector3(1, isFar ? 1 + 0.4f * (ratio - 1) : 1, 1);
    }

    public void Bounce()
    {
        EndBounce();
        if (Label is not null && SceneObject.ActiveInHierarchy) _coBounce = StartRoutine(Co_Bounce(Label.Transform));
    }

    public void OnGenerate()
    {
    }

    public void OnGet() => SceneObject.SetActive(true);

    public void OnReturn() => SceneObject.SetActive(false);

    public void OnTerminate()
    {
    }

    // A head that dies in the middle of a bounce ends the routine: the next one would start from the swollen text.
    protected override void OnDisabled() => EndBounce();

    protected override void LateUpdate()
    {
        if (!Enable) return;
        if (_place is { } place) Transform.Position = place;
        Label!.Transform.Rotation = _tmpRotation;
        float step = Host.Clock.DeltaTime / FadeTime;
        Label.Alpha = Math.Clamp(Label.Alpha + (IsCovered || IsInGround ? -step : step), 0, 1);
    }

    private void EndBounce()
    {
        if (_coBounce is null) return;
        _coBounce.Stop();
        _coBounce = null;
        if (!Label.IsGone()) Label.Transform.LocalScale = _cachedTMPScale;
    }

    private void Write()
    {
        if (Label is null) return;
        int end = _text.IndexOf('\n');
        if (end < 0) end = _text.Length;
        // In one piece: among many snakes somebody grows in nearly every frame.
        ReadOnlySpan<char> level = _text.AsSpan(0, end), name = _text.AsSpan(end);
        Label.Value = (_levelColor, _levelRim) switch
        {
            ({ } color, { } rim) => $"<color={color}><rim={rim}>{level}</rim></color><size={NameSize}%>{name}</size>",
            ({ } color, null) => $"<color={color}>{level}</color><size={NameSize}%>{name}</size>",
            _ => $"{level}<size={NameSize}%>{name}</size>",
        };
    }

    private IEnumerator Co_Bounce(Transform label)
    {
        var rest = _cachedTMPScale = label.LocalScale;
        for (float elapsed = 0; elapsed < 2 * BOUNCE_DURATION;)
        {
            yield return null;
            elapsed += Host.Clock.DeltaTime;
            float height = 1 - Math.Abs(elapsed / BOUNCE_DURATION - 1);
            label.LocalScale = rest * (1 + (BOUNCE_SCALE - 1) * Math.Clamp(height, 0, 1));
        }

        label.LocalScale = rest;
        _coBounce = null;
    }
}
