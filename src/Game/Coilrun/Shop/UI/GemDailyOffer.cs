using System.Collections;
using System.Numerics;
using Coilrun.Util;
using Engine.UI;
using Ostrel.Util;

namespace Coilrun.Shop.UI;

/// <summary>The gems of the day: the first are free, then each video brings some more.</summary>
public sealed class GemDailyOffer : GemDailyOffer_Base
{
    private const float RefreshTime = 5; // seconds

    private Func<DailyGemOffer>? _getOffer;
    private Action<Vector3, Action>? _take;
    private Action? _onTaken;

    /// <param name="getOffer">What he can take now.</param>
    /// <param name="take">He wants it, from where he pressed. Calls back when he has it.</param>
    /// <param name="onTaken">Called then.</param>
    public void Init(Func<DailyGemOffer> getOffer, Action<Vector3, Action> take, Action onTaken)
    {
        (_getOffer, _take, _onTaken) = (getOffer, take, onTaken);
        RefreshButton();
    }

    public bool CheckRedDot() => _getOffer?.Invoke().IsFree == true;

    public void RefreshButton()
    {
        if (_getOffer?.Invoke() is not { } offer) return;
        LBL_GemCount.Value = $"+{offer.GemCount}";
        BTN_Free.SceneObject.SetActive(offer.IsFree);
        BTN_Video.SceneObject.SetActive(offer is { IsFree: false, VideosLeft: > 0 });
        BTN_NoVideo.SceneObject.SetActive(offer is { IsFree: false, VideosLeft: 0 });
        LBL_Left.Value = LBL_NoneLeft.Value = $"({offer.VideosLeft}/{offer.VideoCount})";
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        _take?.Invoke(button.Transform.Position, () =>
        {
            RefreshButton();
            _onTaken?.Invoke();
        });
    }

    protected override void OnEnabled() => StartRoutine(Co_FollowDay());

    private IEnumerator Co_FollowDay()
    {
        while (true)
        {
            RefreshButton();
            yield return CoroutineUtil.WaitForSecondsRealtime(RefreshTime);
        }
    }
}
