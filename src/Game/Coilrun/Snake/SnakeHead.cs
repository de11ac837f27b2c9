using Engine.Drawing;

namespace Coilrun.Snake;

/// <summary>The head: it leads, bites and shoots.</summary>
public sealed class SnakeHead : SnakePart
{
    private const string EatState = "Eat";
    private const string IdleState = "Idle";
    private const string ShootState = "Shoot";
    private const int ShootEvent = 1;

    public AnimationTrigger? AniTrigger { get; set; }

    public SnakeEyes? Eyes { get; set; }

    public override EPartType Type => EPartType.Head;

    /// <summary>True in the middle of a shot.</summary>
    public bool IsShooting => Animator is { State: ShootState, NormalizedTime: >= 0.1f and <= 0.9f };

    public override void SetMesh(Mesh? mesh)
    {
        if (Model is null || mesh is null) return;
        Model.Mesh = mesh;
        Eyes?.Fit(mesh);
    }

    /// <param name="mesh">Fits the next head; none for the usual eyes.</param>
    public void SetEye(Mesh? mesh)
    {
        if (Eyes is not null) Eyes.SkinEyeMesh = mesh;
    }

    public void SetMood(EMood mood)
    {
        if (Eyes is not null) Eyes.Mood = mood;
    }

    /// <summary>Bites unless the head is busy. An unseen head needs no bite: it counts as done.</summary>
    public bool TryPlayEatAnimation()
    {
        if (!SceneObject.ActiveInHierarchy) return false;
        if (IsCulling) return true;
        if (Animator?.State != IdleState) return false;
        Play(EatState, 1);
        return true;
    }

    /// <summary>Shoots; the shot itself flies at its moment of the movement.</summary>
    public void PlayShootAnimation(Action shoot, float speed)
    {
        AniTrigger?.Clear();
        AniTrigger?.AddAction(ShootEvent, shoot);
        Play(ShootState, speed);
    }

    public void PlayIdleAnimation() => Play(IdleState, 1);

    public void RebindAnimator() => Animator?.Rebind();

    private void Play(string state, float speed)
    {
        if (Animator is null) return;
        Animator.Speed = speed;
        Animator.Play(state);
    }
}
