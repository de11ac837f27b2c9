using System.Collections;
using System.Numerics;
using Coilrun.Util;
using Engine;
using Engine.Content;
using Engine.Drawing;
using Engine.Motion;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>The ground of one arena with everything that makes it a place of its own.</summary>
public sealed class FieldGround : ExpandingPlace
{
    private const float RiseTime = 0.6f; // seconds

    private static readonly Vector3 Flat = new(1, 0.01f, 1);

    /// <summary>Set by the template like the settings below.</summary>
    public EFieldGroundType Type { get; set; }

    public GroundPlane? Plane { get; set; }

    /// <summary>Tints the walls that stand on it.</summary>
    public Color WallColor { get; set; } = Color.White;

    /// <summary>The letters of name plates on it, and their colour.</summary>
    public TextStyle LevelTMP_Material { get; init; } = null!;

    public Color LevelTMP_Color { get; set; } = Color.White;

    /// <summary>What comes and goes with the ground.</summary>
    public SceneObject? Scenery { get; set; }

    public float Duration { get; set; } = 1.5f;

    public SceneObject? EnviromentFx { get; set; }

    /// <summary>The clouds of its sky.</summary>
    public Mesh? Cloud => Scenery?.Get<FieldScenery>()?.Cloud;

    public void Init(bool useEnviromentFx)
    {
        Transform.Position = Vector3.Zero;
        EnviromentFx?.SetActive(useEnviromentFx);
    }

    /// <summary>Room for the duel: the boss alone is longer than the arena.</summary>
    public void OpenWide()
    {
        const float Wide = 600;
        if (Plane is not null) Plane.HalfSize = new Vector2(Wide);
        Scenery?.SetActive(false);
    }

    /// <summary>Shows or hides the ground after its time; until then it is the other way round.</summary>
    public void Activate(bool active, Action? doneCallback) => StartRoutine(Co_Activate(active, doneCallback));

    /// <summary>Takes on the colours of the next ground, and what stands on it sinks in.</summary>
    public void TurnInto(FieldGround next) => StartRoutine(Co_TurnInto(next));

    /// <summary>What stands on it pops up.</summary>
    public void Rise()
    {
        if (Scenery is null) return;
        Scenery.Transform.LocalScale = Flat;
        Scenery.Transform.ScaleTo(1, RiseTime).Ease(EEase.OutBack);
    }

    private IEnumerator Co_TurnInto(FieldGround next)
    {
        if (Plane is not { } plane || next.Plane is not { } other) yield break;
        var (ground, upper, fleck, shade, sky) = (plane.Ground, plane.Upper, plane.Fleck, plane.Shade, plane.Sky);
        for (float elapsed = 0; elapsed < Duration; elapsed += Host.Clock.DeltaTime)
        {
            float share = AnimationCurveHelper.Preset.EaseInOut.Evaluate(elapsed / Duration);
            plane.Ground = Color.Lerp(ground, other.Ground, share);
            plane.Upper = Color.Lerp(upper, other.Upper, share);
            plane.Fleck = Color.Lerp(fleck, other.Fleck, share);
            plane.Shade = Color.Lerp(shade, other.Shade, share);
            plane.Sky = Color.Lerp(sky, other.Sky, share);
            // One pattern fades out before the other fades in.
            plane.Clearness = MathF.Abs(1 - (2 * share));
            if (share > 0.5f) (plane.Pattern, plane.TileSize, plane.Petals) = (other.Pattern, other.TileSize, other.Petals);
            if (Scenery is not null) Scenery.Transform.LocalScale = Vector3.Lerp(Vector3.One, Flat, share);
            yield return null;
        }
    }

    private IEnumerator Co_Activate(bool active, Action? doneCallback)
    {
        Show(!active);
        for (float elapsed = 0; elapsed < Duration; elapsed += Host.Clock.DeltaTime) yield return null;
        Show(active);
        doneCallback?.Invoke();
    }

    private void Show(bool isShown)
    {
        if (Plane is not null) Plane.Enabled = isShown;
        Scenery?.SetActive(isShown);
    }
}
