using System.Collections;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Lobby;

/// <summary>The picture of a tab, behind its lock until that springs open.</summary>
public sealed class LobbyIcon : Component
{
    private const string ANI_UNLOCK = "Unlock";
    private const string ANI_UNLOCK_IDLE = "Unlock_Idle";
    private const string ANI_BOUNCE = "Bounce";
    private const float LockTime = 0.1f; // seconds

    private Animator? _bounceAni;
    private bool _unlocked;

    public RectTransform RTF => (RectTransform)Transform;

    /// <summary>Holds the lock, and shows it as long as it isn't told otherwise. Set by the template like what follows.</summary>
    public Animator Animator { get; init; } = null!;

    public AnimationTrigger AniTrigger { get; init; } = null!;

    /// <summary>Where the picture comes.</summary>
    public Transform BounceAniTF { get; init; } = null!;

    /// <summary>The name that comes with it when the lock is gone.</summary>
    public Text Desc { get; init; } = null!;

    public void Init(ELobbyButtonType type)
    {
        _bounceAni = LobbyUtil.GetLobbyIconAni(type, BounceAniTF);
        Desc.Locale = LobbyUtil.GetDesc(type);
        AniTrigger.AddAction(
            1, static () => SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Lobby_Bottom_Bar_Unlock_Lock_Bounce));
        AniTrigger.AddAction(
            2, static () => SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Lobby_Bottom_Bar_Unlock_Icon_Appear));
    }

    public void Unlock()
    {
        _unlocked = true;
        Animator.Play(ANI_UNLOCK_IDLE);
    }

    /// <summary>Opens the lock before the player's eyes.</summary>
    public IEnumerator Co_Unlock(Action doneCallback)
    {
        _unlocked = true;
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Lobby_Icon_Lock_Bounce);
        yield return CoroutineUtil.WaitForSeconds(LockTime);
        Animator.Play(ANI_UNLOCK);
        yield return null;
        // On a hidden object it doesn't run.
        yield return CoroutineUtil.WaitWhile(() => Animator is { IsActiveAndEnabled: true, NormalizedTime: < 1 });
        Animator.Play(ANI_UNLOCK_IDLE);
        doneCallback();
    }

    public void Bounce() => _bounceAni?.Play(ANI_BOUNCE);

    protected override void OnEnabled()
    {
        if (_unlocked) Animator.Play(ANI_UNLOCK_IDLE);
    }
}
