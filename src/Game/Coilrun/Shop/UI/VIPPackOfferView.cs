/*
 * Shows the VIP card and routes presses, closing included, to the VipOfferContext that Show keeps.
 * The view doesn't hide itself on a close: OnClose leads back to VipOfferController, which calls
 * Hide and tells whoever waits.
 */
using Coilrun.Popup;
using Coilrun.Util;
using Engine.UI;
using Ostrel.AutoPlay;

namespace Coilrun.Shop.UI;

/// <summary>Sells the VIP pack.</summary>
public sealed class VIPPackOfferView : VIPPackOfferView_Base, IClosable, IAutoPlayable
{
    private VipOfferContext? _context;

    /// <summary>Set by the template.</summary>
    public VipOfferCard Card { get; init; } = null!;

    Button IAutoPlayable.NextButton => BTN_Close;

    public void Show(BaseIapPackage package, VipOfferContext context)
    {
        _context = context;
        // Both links stay hidden during the pop-in; the callback below then shows just those that
        // have an action in the context.
        BTN_TermsOfUse.SceneObject.SetActive(false);
        BTN_PrivacyPolicy.SceneObject.SetActive(false);
        Card.Show(package, context.OnClickPurchase, () =>
        {
            BTN_TermsOfUse.SceneObject.SetActive(context.OpenTerms is not null);
            BTN_PrivacyPolicy.SceneObject.SetActive(context.OpenPrivacy is not null);
        });
    }

    /// <summary>For whoever has pressed the price before: all of it stands there, and the store is asked.</summary>
    public void BuyAtOnce()
    {
        // Needs Show first: until then there is no context, and no purchase would start.
        Card.PopIn.Finish();
        _context?.OnClickPurchase();
    }

    public void Hide()
    {
        Card.PopIn.Stop();
        TemporaryViewHelper.FadeAway(this);
    }

    void IClosable.Close() => _context?.OnClose();

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (button == BTN_Close) _context?.OnClose();
        else if (button == BTN_SkinInfo) _context?.OpenSkinInfo();
        else if (button == BTN_TermsOfUse) _context?.OpenTerms?.Invoke();
        else if (button == BTN_PrivacyPolicy) _context?.OpenPrivacy?.Invoke();
    }
}
