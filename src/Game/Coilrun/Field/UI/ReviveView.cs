/*
 * Offers a player who was eaten another life and takes his answer before a countdown ends. Init
 * fills in the pictures and delays the button that declines, then calls Refresh, which picks the
 * buttons for the way of paying and starts the countdown. Refresh can be called again later to
 * renew the offer. Button presses and the end of the countdown lead to Answer, except for a look
 * at the membership, which leaves the offer open.
 */
using System.Numerics;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Engine.Overlay;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>The match has frozen, and a player who was eaten has a few seconds to live on.</summary>
public sealed class ReviveView : ReviveView_Base, IAutoPlayable
{
    private const float COUNTING_TIME = 5; // seconds
    /// <summary>
    /// Half of the countdown, so 2.5 seconds remain in which he can decline by hand.
    /// </summary>
    private const float BeforeNoThanks = 2.5f;
    private const float UpOverBanner = 100;
    private const float Bob = 8;

    /// <summary>
    /// Null before Init and again after an answer; OnButtonEvent does nothing then.
    /// </summary>
    private ReviveContext? _context;
    private Tween? _noThankOpen;

    /// <summary>Set by the template like the settings below.</summary>
    public SnakeCountdown Countdown { get; init; } = null!;

    /// <summary>Sweeps over the button of a life that costs nothing.</summary>
    public UIHighlighter VipHighlighter { get; init; } = null!;

    Button IAutoPlayable.NextButton => BTN_NoThanks;

    void IAutoPlayable.AutoPlay(Action doneCallback) => AutoPlayUtils.PressLater(BTN_NoThanks, seconds: 1, doneCallback);

    public void Init(ReviveContext context)
    {
        _context = context;
        TMP_Kill_Info.Value = KillerText.Of(context.KillerName);
        Show(IMG_Killer, context.Killer?.Thumbnail);
        Show(IMG_Circle, context.Player?.Ring.Body);
        Show(IMG_Tail, context.Player?.Ring.Tail);
        Show(IMG_SnakeHead, context.Player?.Ring.Head);
        Show(IMG_Angel, context.Player?.Ring.Angel);
        // This adds to the place from the template, so a second Init would lift it by another 100.
        if (context.HasBanner) RTF_VIPTIP.AnchoredPosition += new Vector2(0, UpOverBanner);
        BTN_NoThanks.SceneObject.SetActive(false);
        // Runs in real time, so that the delay passes even while game time stands still.
        _noThankOpen = Tween.After(BeforeNoThanks, () => BTN_NoThanks.SpringUp(), realTime: true).TiedTo(this);
        IMG_Angel.Place.AnchorYTo(IMG_Angel.Place.AnchoredPosition.Y + Bob, 0.8).Ease(EEase.InOutSine).Loop(ELoop.Yoyo);
        if (context.Killer is not null) IMG_Killer.SpringUp();
        BTN_Revive_AD.SpringUp();
        Refresh(context.Type, context.HasVipOffer);
    }

    /// <summary>Offers anew, with all of its time.</summary>
    public void Refresh(EReviveType type, bool hasVipOffer)
    {
        bool isFree = type == EReviveType.VIP;
        BTN_Revive_AD.SceneObject.SetActive(!isFree);
        BTN_MonthlyVIPFreeRevive.SceneObject.SetActive(isFree);
        RTF_VIPTIP.SceneObject.SetActive(hasVipOffer);
        // Set outright rather than added to, so repeated calls don't move the answers further up.
        RTF_Answers.AnchoredPosition = new Vector2(0, hasVipOffer && _context is { HasBanner: true } ? UpOverBanner : 0);
        if (isFree) VipHighlighter.Do_Highlight(loop: true);
        Countdown.Begin(COUNTING_TIME, () => Answer(_context?.OnClickNoThanks));
    }

    public override void OnButtonEvent(Button button)
    {
        if (_context is not { } context) return;
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        // Looking at the membership keeps the context but leaves the countdown stopped until
        // Refresh begins it anew.
        Countdown.Stop();
        if (button == BTN_BuyVIPPack) context.OnClickBuyVip();
        else Answer(button == BTN_NoThanks ? context.OnClickNoThanks : context.OnClickRevive);
    }

    private static void Show(Image image, Picture? picture)
    {
        image.SceneObject.SetActive(picture is not null);
        image.Picture = picture;
    }

    // Only the first answer counts.
    private void Answer(Action? answer)
    {
        // Cleared first, so that presses during the fade are ignored. Stopping the delayed tween
        // keeps the declining button from springing up after it.
        _context = null;
        _noThankOpen?.Stop();
        foreach (var spent in new Component[] { BTN_Revive_AD, BTN_MonthlyVIPFreeRevive, BTN_NoThanks, RTF_VIPTIP, TMP_CountDown })
            spent.FadeOut();
        answer?.Invoke();
    }
}
