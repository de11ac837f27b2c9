using Coilrun.CurrencyHUD;
using Coilrun.CustomShop;
using Coilrun.Util;
using Engine.Content;
using Engine.Overlay;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.UI;
using Ostrel.Util;

namespace Coilrun.Talent;

/// <summary>The bubble at a talent: what it does and costs.</summary>
public sealed class MiniPopupView : MiniPopupView_Base, IAutoPlayable
{
    private Action? _tryPurchase;

    /// <summary>Set by the template, as the other one.</summary>
    public PriceButton Purchase { get; init; } = null!;

    /// <summary>Takes the place of the price as long as the stage isn't reached.</summary>
    public Picture LockPicture { get; init; } = null!;

    Button IAutoPlayable.NextButton => Purchase;

    /// <param name="talent">What it is about.</param>
    /// <param name="state">What that means to the player.</param>
    /// <param name="tryPurchase">He wants it.</param>
    public void Show(Talent talent, TalentItemState state, Action tryPurchase)
    {
        _tryPurchase = tryPurchase;
        this.FadeIn();
        CustomShopUtil.Pop(this);
        var item = talent.Item;
        TMP_AbilityName.Locale = TalentUtil.GetNameKey(item.AbilityType);
        TMP_AbilityInfo.Locale = TalentUtil.GetInfoKey(item.AbilityType);
        TMP_AbilityValue.Value = $"+{talent.Value}";
        IMG_Complete.SceneObject.SetActive(state.IsCompleted);
        Purchase.SceneObject.SetActive(!state.IsCompleted);
        if (state.IsCompleted) return;
        bool isNext = state is { IsMyTurn: true, IsLocked: false };
        Purchase.Show(item.CurrencyType, CurrencyHUDManager.GetFormattedCurrency(item.currency_value), isNext && !state.HasGreenDot);
        if (isNext) return;
        Purchase.Style = Host.Content.Theme.Find<ButtonStyle>("off");
        if (!state.IsLocked) return;
        (Purchase.Icon.Picture, Purchase.Icon.Fill, Purchase.Amount.Value) = (LockPicture, null, "");
    }

    public override void OnButtonEvent(Button button) => _tryPurchase?.Invoke();

    int IAutoPlayable.GetOrder() => 0;

    bool IAutoPlayable.IsReady() => Purchase is { IsActiveAndEnabled: true, IsUsable: true } && FocusOverlayHelper.IsActive;
}
