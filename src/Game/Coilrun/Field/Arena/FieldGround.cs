using System.Collections;
using System.Numerics;
using Engine;
using Engine.Drawing;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>The ground of one arena with everything that makes it a place of its own.</summary>
public sealed class FieldGround : ExpandingPlace
{
    /// <summary>Set by the template like the settings below.</summary>
    public EFieldGroundType Type { get; set; }

    public GroundPlane? Plane { get; set; }

    /// <summary>Tints the walls that stand on it.</summary>
    public Color WallColor { get; set; } = Color.White;

    /// <summary>The colour of name plates on it.</summary>
    public Color LevelTMP_Color { get; set; } = Color.White;

    /// <summary>What comes and goes with the ground.</summary>
    public SceneObject? Scenery { get; set; }

    public float Duration { get; set; } = 1.5f;

    public SceneObject? EnviromentFx { get; set; }

    public void Init(bool useEnviromentFx)
    {
        Transform.Position = Vector3.Zero;
        EnviromentFx?.SetActive(useEnviromentFx);
    }

    /// <summary>The clouds of its sky.</summary>
    public Mesh? Cloud => Scenery?.Get<FieldScenery>()?.Cloud;

    /// <summary>Room for the duel: the boss alone is longer than the arena.</summary>
    public void OpenWide()
    {
        const float Wide = 600;
        if (Plane is not null) Plane.HalfSize = new Vector2(Wide);
        Scenery?.SetActive(false);
    }

    /// <summary>Shows or hides the ground after its time; until then it is the other way round.</summary>
    public void Activate(bool active, Action? doneCallback) => StartRoutine(Co_Activate(active, doneCallback));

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
