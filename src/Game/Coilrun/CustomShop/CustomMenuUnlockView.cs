using System.Collections;
using System.Numerics;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Ostrel.Statics;

namespace Coilrun.CustomShop;

/// <summary>Shows a shop that has just opened, and lets it fly to its button.</summary>
public sealed class CustomMenuUnlockView : CustomMenuUnlockView_Base
{
    private const string UnlockState = "Unlock";
    private const string PATH_ICON = "CustomShop/Icon/ICN_Unlock_";
    private const float FlightTime = 0.5f; // seconds
    private const float ShrinkTime = 0.45f;

    private static readonly Vector3 Detour = new(-100, 400, 0);

    private Action? _doneCallback;

    public Animator Animator { get; init; } = null!;

    public AnimationTrigger AnimationTrigger { get; init; } = null!;

    /// <param name="targetTF">Where it flies.</param>
    /// <param name="doneCallback">Called once, also when the view is taken away.</param>
    public void Init(ECustomType type, Transform targetTF, Action doneCallback)
    {
        _doneCallback = doneCallback;
        IMG_Icon.Picture = CustomShopUtil.GetIcon(PATH_ICON + type);
        LBL_Title.Locale = type switch
        {
            ECustomType.Skin => LocaleKey.SKIN,
            ECustomType.Feed => LocaleKey.FEED,
            _ => null,
        };
        AnimationTrigger.AddAction(1, static () => SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.CustomShop_Menu_Unlock_Lock_Disappear));
        AnimationTrigger.AddAction(2, static () => SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.CustomShop_Menu_Unlock_Icon_Appear));
        StartRoutine(Co_Show(targetTF));
    }

    protected override void OnDisabled()
    {
        var done = _doneCallback;
        _doneCallback = null;
        done?.Invoke();
    }

    private IEnumerator Co_Show(Transform targetTF)
    {
        Animator.Play(UnlockState);
        yield return AnimationUtil.Co_CheckCurrentStateEnd(Animator, null);
        var icon = IMG_Icon.Place;
        var (start, target, curve) = (icon.Position, targetTF.Position, AnimationCurveHelper.Preset.EaseOut);
        StartRoutine(SimpleLerp.Co_LerpSize(icon, icon.Size, icon.Size / 2, curve, ShrinkTime));
        yield return SimpleLerp.Co_LerpPosition_Bezier(icon, start, target + Detour, target, FlightTime, curve);
        SceneObject.Destroy();
    }
}
