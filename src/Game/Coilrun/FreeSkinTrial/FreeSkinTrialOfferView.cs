using System.Collections;
using System.Globalization;
using System.Numerics;
using Coilrun.CustomShop;
using Coilrun.SkinShop;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.Statics;
using Ostrel.UI;
using Ostrel.Util;

namespace Coilrun.FreeSkinTrial;

/// <summary>The skin that the player has just worn swims before him, with what it takes to keep it.</summary>
public sealed class FreeSkinTrialOfferView : FreeSkinTrialOfferView_Base, IAutoPlayable
{
    private const double PopTime = 0.3; // seconds

    private TrialOffer? _offer;
    private Action? _onClaim;
    private Action? _onTapToClose;

    /// <summary>Set by the template like what follows.</summary>
    public SkinStage Stage { get; init; } = null!;

    public PriceButton Claim { get; init; } = null!;

    Button IAutoPlayable.NextButton => BTN_TapToClose;

    /// <param name="offer">What is offered.</param>
    /// <param name="onClaim">He wants to keep it. The view stays until it is taken away.</param>
    /// <param name="onTapToClose">He gives it back.</param>
    public void Init(TrialOffer offer, Action onClaim, Action onTapToClose)
    {
        (_offer, _onClaim, _onTapToClose) = (offer, onClaim, onTapToClose);
        ShowAbility(SkinAbilityData.GetData(offer.Skin.ID));
        RTF_Price.SceneObject.SetActive(offer.ShopGems is not null);
        TMP_PriceValue.Value = Number(offer.ShopGems ?? 0);
        // In its place stand the player's gems.
        TMP_Infp.SceneObject.SetActive(offer.Currency != ECurrencyType.Gem);
        if (offer.Currency == ECurrencyType.RV) SetRVCountText(0, offer.Price);
        else Claim.Show(offer.Currency, offer.Price == 0 ? "" : Number(offer.Price));
        CloseUp();
        Stage.Show(offer.Skin, RIMG_Preview);
        StartRoutine(Co_Show());
    }

    public void SetRVCountText(int rvWatchCount, int needed) => Claim.Show(ECurrencyType.RV, $"{rvWatchCount}/{needed}");

    /// <summary>Lets the snake rest while something else covers it.</summary>
    public void ActiveSkinPreview(bool isActive)
    {
        RIMG_Preview.SceneObject.SetActive(isActive);
        if (!isActive) Stage.Release();
        else if (_offer is not null) Stage.Show(_offer.Skin, RIMG_Preview);
    }

    public void ActiveClaimButton(bool isActive) => BTN_Claim.SceneObject.SetActive(isActive);

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (button == BTN_Claim) _onClaim?.Invoke();
        else _onTapToClose?.Invoke();
    }

    private static string Number(int amount) => amount.ToString(CultureInfo.InvariantCulture);

    private void ShowAbility(IAbilityData? ability)
    {
        RTF_SkinAbility.SceneObject.SetActive(ability is not null);
        if (ability is null) return;
        IMG_SkinAbilityIcon.Picture = CustomShopUtil.GetAbilityIcon(ability.Type);
        TMP_SkinAbilityName.Locale = CustomShopUtil.GetAbilityName(ability.Type);
        TMP_SkinAbilityValue.Value = string.Create(CultureInfo.InvariantCulture, $"+{ability.Value}");
    }

    // What is missing leaves no hole.
    private void CloseUp()
    {
        var (price, claim) = (RTF_SkinAbility.SceneObject.ActiveSelf, RTF_Price.SceneObject.ActiveSelf) switch
        {
            (true, true) => (0, 0),
            (true, false) => (0, 57),
            (false, true) => (35, 37),
            (false, false) => (0, 70),
        };
        RTF_Price.AnchoredPosition += new Vector2(0, price);
        BTN_Claim.Place.AnchoredPosition += new Vector2(0, claim);
    }

    private IEnumerator Co_Show()
    {
        Component[] steps = [GO_MainFrame.Transform, GO_Gradation.Transform, RIMG_Preview, RTF_SkinAbility, RTF_Price, BTN_Claim];
        foreach (var step in steps) step.Transform.LocalScale = Vector3.Zero;
        BTN_TapToClose.SceneObject.SetActive(false);
        foreach (var step in steps)
        {
            if (!step.SceneObject.ActiveSelf) continue;
            step.ScaleTo(1, PopTime).Ease(EEase.OutBack);
            // The snake comes with the light behind it.
            if (step.Transform != GO_Gradation.Transform) yield return CoroutineUtil.WaitForSeconds(PopTime);
        }

        BTN_TapToClose.SpringUp();
    }
}
