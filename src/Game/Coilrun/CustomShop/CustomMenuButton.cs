using System.Collections;
using System.Numerics;
using Coilrun.Lobby;
using Coilrun.Util;
using Engine;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.CustomShop;

/// <summary>Leads to one of the shops.</summary>
public sealed class CustomMenuButton : CustomMenuButton_Base, IMenuButton, IGuided
{
    private const float GuideDim = 0.7f;
    private const float GuideBounceTime = 0.2f; // seconds
    private const float RedDotInterval = 1;

    private Action? _showView;
    private Func<bool>? _showReddot;
    private Func<int>? _getMatchesLeft;

    public ECustomType Type { get; private set; }

    public int Index { get; set; }

    public RectTransform RTF => (RectTransform)Transform;

    /// <summary>Where its picture lands when it is unlocked.</summary>
    public Transform CenterTF => TF_Center;

    Button IAutoPlayable.NextButton => BTN_Click;

    /// <param name="type">Its shop.</param>
    /// <param name="showView">Opens that.</param>
    /// <param name="showReddot">Whether something new is in it.</param>
    /// <param name="getMatchesLeft">Until the player can open it.</param>
    public void Init(ECustomType type, Action showView, Func<bool> showReddot, Func<int> getMatchesLeft)
    {
        (Type, _showView, _showReddot, _getMatchesLeft) = (type, showView, showReddot, getMatchesLeft);
        LBL_On.Locale = LBL_Off.Locale = type switch
        {
            ECustomType.Skin => LocaleKey.SKIN,
            ECustomType.Feed => LocaleKey.FEED,
            _ => null,
        };
    }

    public void Focus(float share) => CVG_On.Alpha = share;

    public void SetActive_Lock(bool active)
    {
        GO_Lock.SetActive(active);
        RefreshRedDot();
    }

    /// <summary>Darkens all else until the player has opened it.</summary>
    public void Guide()
    {
        FocusOverlayHelper.Apply(SceneObject, GuideDim);
        StartRoutine(SimpleLerp.Co_BounceScale(Transform, new Vector3(1.2f), AnimationCurveHelper.Preset.EaseInOut, GuideBounceTime));
        GO_Guide.SetActive(true);
        GO_Lock.SetActive(false);
        GO_RedDot.SetActive(true);
    }

    public void ShowView()
    {
        EndGuide();
        _showView?.Invoke();
    }

    public void ShowLockMessage() => LobbyUtil.ShowLocked(_getMatchesLeft?.Invoke() ?? 0);

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (GO_Lock.ActiveSelf) ShowLockMessage();
        else ShowView();
    }

    protected override void OnEnabled() => StartRoutine(Co_CheckRedDot());

    protected override void OnDisabled() => EndGuide();

    private void EndGuide()
    {
        GO_Guide.SetActive(false);
        if (FocusOverlayHelper.IsTarget(SceneObject)) FocusOverlayHelper.Clear();
    }

    private IEnumerator Co_CheckRedDot()
    {
        while (true)
        {
            yield return CoroutineUtil.WaitForSeconds(RedDotInterval);
            // While a guide points at it, it wears one in any case.
            if (!GO_Guide.ActiveSelf) RefreshRedDot();
        }
    }

    // It would lie on the lock.
    private void RefreshRedDot() => GO_RedDot.SetActive(!GO_Lock.ActiveSelf && _showReddot?.Invoke() == true);
}
