/*
 * Shows the VIP card and hands presses on to the callbacks given to Show. Closing only invokes the
 * hide callback; VipOfferController answers it by calling Hide and then going on with whatever
 * waited for the offer.
 */
using Coilrun.Popup;
using Coilrun.Util;
using Engine.UI;
using Ostrel.AutoPlay;

namespace Coilrun.Shop.UI;

/// <summary>Offers the VIP pack to whoever comes home.</summary>
public sealed class VIPPackOfferUnexpectedView : VIPPackOfferUnexpectedView_Base, IAutoPlayable, IClosable
{
    private Action? _hideCallback;
    private Action? _openSkinInfo;

    /// <summary>Set by the template.</summary>
    public VipOfferCard Card { get; init; } = null!;

    Button IAutoPlayable.NextButton => BTN_Close;

    public void Show(BaseIapPackage package, Action onClickPurchase, Action hideCallback, Action openSkinInfo)
    {
        (_hideCallback, _openSkinInfo) = (hideCallback, openSkinInfo);
        // Nothing here waits for the end of the pop-in, hence the empty callback.
        Card.Show(package, onClickPurchase, static () => { });
    }

    public void Hide()
    {
        // The pop-in stops first, so that it doesn't run on while the view fades.
        Card.PopIn.Stop();
        TemporaryViewHelper.FadeAway(this);
    }

    void IClosable.Close() => _hideCallback?.Invoke();

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (button == BTN_Close) _hideCallback?.Invoke();
        else if (button == BTN_SkinInfo) _openSkinInfo?.Invoke();
    }
}
