/*
 * Fills one row with a channel's name and its coin reward, and switches between GO_Get and
 * GO_Enter. Init hands over the delegate that decides about the reward, so it comes before the
 * first click. A click passes the channel and the button's position to that delegate, and the
 * answer decides whether the row changes.
 */
using System.Numerics;
using Coilrun.CurrencyHUD;
using Coilrun.Util;
using Engine.UI;
using Ostrel.Statics;

namespace Coilrun.Social;

/// <summary>One channel in the list.</summary>
public sealed class Social_Content : Social_Content_Base
{
    private Func<ESocialPlatform, ESocialPlacement, Vector3, bool>? _tryGetReward;

    public ESocialPlatform Type { get; init; }

    /// <summary>Where the coins fly from.</summary>
    public Vector3 ButtonPos => BTN_Open.Transform.Position;

    public void Init(bool isRewarded, Func<ESocialPlatform, ESocialPlacement, Vector3, bool> tryGetReward)
    {
        _tryGetReward = tryGetReward;
        LBL_desc.Locale = GetName(Type);
        LBL_Reward.Value = CurrencyHUDManager.GetCurrencyUnit(SocialManager.REWARD_AMOUNT);
        ShowReward(!isRewarded);
    }

    /// <summary>The text key of what a channel is called.</summary>
    public static string GetName(ESocialPlatform type) => type switch
    {
        ESocialPlatform.Youtube => LocaleKey.YOUTUBE,
        ESocialPlatform.Tiktok => LocaleKey.TIKTOK,
        ESocialPlatform.Instagram => LocaleKey.INSTAGRAM,
        _ => type.ToString(),
    };

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        // Without a delegate the result is null, which isn't true, so the row stays as it is, just
        // as on a refusal.
        if (_tryGetReward?.Invoke(Type, ESocialPlacement.LobbyIcon, ButtonPos) == true) ShowReward(false);
    }

    private void ShowReward(bool isWaiting)
    {
        GO_Get.SetActive(isWaiting);
        GO_Enter.SetActive(!isWaiting);
    }
}
