using Engine;
using Engine.Content;
using Engine.Motion;
using Engine.UI;

namespace Coilrun.StepUp;

/// <summary>The toy that stands for a gift. It hops while it can be taken.</summary>
[OwnPlace(typeof(RectTransform))]
public class StepUpIcon : Component
{
    private const string ANI_BOUNCE = "Bounce";
    private const string ANI_BOUNCE_LOOP = "Bounce_Loop";
    private const string ANI_IDLE = "Idle";

    /// <summary>What shines and sparkles around it.</summary>
    public IReadOnlyList<SceneObject> FxList { get; init; } = [];

    /// <summary>Lies over one that can't be taken.</summary>
    public SceneObject? Dimd { get; init; }

    public Animator? Ani { get; init; }

    public void Active(bool active)
    {
        foreach (var fx in FxList) fx.SetActive(active);
        Dimd?.SetActive(!active);
        Ani?.Play(active ? ANI_BOUNCE_LOOP : ANI_IDLE);
    }

    public void ShowBounceAni() => Ani?.SetTrigger(ANI_BOUNCE);
}
