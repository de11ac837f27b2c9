/*
 * Runs one button of the shop's navigation. OnCreated puts the title and the icon on it, and
 * UpdateButtonState lights it when the section in view is its own. A press goes to the registered
 * callback with the button's section, unless the lock picture is on.
 */
using Coilrun.Util;
using Engine;
using Engine.Content;
using Engine.Overlay;
using Engine.UI;
using Ostrel.Statics;
using Ostrel.Util.STM;

namespace Coilrun.Shop.UI;

/// <summary>Leads to a section of the shop, and shows whether the player is there.</summary>
public sealed class NavigationButton : NavigationButton_Base
{
    private Action<EShopScrollType>? _scrollCallback;

    /// <summary>Set by the template like what follows.</summary>
    public EShopScrollType EShopScrollType { get; init; }

    [Names("text")]
    public string? Title { get; init; }

    public Picture? Picture { get; init; }

    public Image Icon { get; init; } = null!;

    /// <summary>
    /// Keeps one callback: a second call replaces the first.
    /// </summary>
    public void RegistOnClickCallback(Action<EShopScrollType> callback) => _scrollCallback = callback;

    /// <param name="type">The section in view.</param>
    public void UpdateButtonState(EShopScrollType type)
    {
        switch (type)
        {
            // Boosts have sections of their own within theirs.
            case EShopScrollType.BoostItem_Magnet or EShopScrollType.BoostItem_Speed or EShopScrollType.BoostItem_Level:
                // Leaves both pictures as they are, so the button lit before stays lit while the
                // player scrolls through the kinds of boosts.
                break;
            case EShopScrollType.Coin or EShopScrollType.Gem or EShopScrollType.BoostItem:
                ShowActive(EShopScrollType == type);
                break;
            case EShopScrollType.Unknown or EShopScrollType.NoAds or EShopScrollType.VIP or EShopScrollType.Package or EShopScrollType.Event:
                // These sections share the Package button: with Event in view, the Package button
                // lights up and the Coin button goes dark.
                ShowActive(EShopScrollType == EShopScrollType.Package);
                break;
            default:
                Host.Log.Error($"Invalid EShopScrollType: {type}");
                break;
        }
    }

    public void RefreshLockState(bool isOpen) => IMG_Lock.SceneObject.SetActive(!isOpen);

    public void RefreshRedDot(bool isShown) => GO_RedDot.SetActive(isShown);

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        // The lock picture is itself the lock state, as RefreshLockState last set it. While it is
        // on, a press shows a message and doesn't scroll.
        if (IMG_Lock.SceneObject.ActiveSelf) SimpleToastMessage.Show(LocaleKey.PLAY_TO_UNLOCK.Locale());
        else _scrollCallback?.Invoke(EShopScrollType);
    }

    protected override void OnCreated()
    {
        LBL_Active.Locale = LBL_InActive.Locale = Title;
        Icon.Picture = Picture;
    }

    private void ShowActive(bool isActive)
    {
        IMG_Active.SceneObject.SetActive(isActive);
        IMG_InActive.SceneObject.SetActive(!isActive);
    }
}
