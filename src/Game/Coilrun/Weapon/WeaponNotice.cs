using System.Numerics;
using Coilrun.Util;
using Engine;
using Ostrel.Util;

namespace Coilrun.Weapon;

/// <summary>Shows over a head which weapon comes, before it fires.</summary>
public sealed class WeaponNotice : Component
{
    private bool _isLeaving;

    /// <summary>Its first event turns the icon.</summary>
    public AnimationTrigger AnimationTrigger { get; init; } = null!;

    public float Duration { get; init; } = 1.5f; // seconds

    public Vector3 Offset { get; init; } = new(0, 5, 0);

    /// <summary>Shown for the better weapon.</summary>
    public SceneObject MultipleSign { get; init; } = null!;

    /// <param name="done">Not called when the head is gone earlier.</param>
    public void Init(Transform target, bool isMultiple, Action? done)
    {
        Transform.SetParent(target, keepWorldPlace: false);
        (Transform.LocalPosition, Transform.LocalScale) = (Offset, Vector3.One);
        MultipleSign.SetActive(isMultiple);
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Weapon_Get_Notification_Start);
        AnimationTrigger.Clear();
        AnimationTrigger.AddAction(
            1, static () => SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Weapon_Get_Notification_Icon_Rotate));
        this.Invoke(CoroutineUtil.WaitForSeconds(Duration), () =>
        {
            Leave();
            done?.Invoke();
        });
    }

    protected override void OnDisabled() => Leave();

    private void Leave()
    {
        if (_isLeaving) return;
        _isLeaving = true;
        SceneObject.Destroy();
    }
}
