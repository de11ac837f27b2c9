/*
 * Fills one tile of the skin shop and passes on a press of it. Init comes first and sets what
 * stays the same: picture, grade, id and the callback. Refresh can then run again and again with a
 * newer SkinShopItem, and sets price, lock, red dot and the marks for chosen and worn.
 */
using System.Globalization;
using Coilrun.CustomShop;
using Coilrun.Util;
using Engine.Overlay;
using Engine.UI;
using Ostrel.BuildTools;
using Ostrel.Statics;
using Ostrel.UI;

namespace Coilrun.SkinShop;

/// <summary>A skin to look at and to choose.</summary>
public sealed class SkinItemView : SkinItemView_Base
{
    private Action? _onClickSelect;

    /// <summary>Set by the template.</summary>
    public SkinTile Tile { get; init; } = null!;

    public void Init(SkinShopItem item, Action onClickSelect)
    {
        // A skin missing from the tables leaves the picture null, and the grade then comes from
        // the shop row.
        _onClickSelect = onClickSelect;
        (Tile.Picture, Tile.Grade) = (item.Skin?.Thumbnail, item.Skin?.Grade ?? item.Row.ESkinGrade);
        LBL_SkinID.SceneObject.SetActive(BuildSetting.IS_DEV);
        LBL_SkinID.Value = item.Row.skin_id.ToString(CultureInfo.InvariantCulture);
    }

    /// <param name="item">How the skin stands with the player.</param>
    /// <param name="isChosen">Whether it is the one that he looks at.</param>
    public void Refresh(SkinShopItem item, bool isChosen)
    {
        (Tile.IsChosen, Tile.IsWorn) = (isChosen, item.IsWorn);
        Tile.Currency = item.IsOnSale ? item.Row.CurrencyType : ECurrencyType.Unknown;
        Tile.Price = item.IsOwned ? "" : ToText(item);
        // A shadow that has come out counts as Always_unlock in Way, so it shows its price here
        // and no longer this lock.
        Tile.IsLocked = !item.IsOwned && item.Way == ESkinUnlockType.Shadow_unlock;
        Tile.Refresh();
        // Everything else can be seen from the start, so that one wants it.
        if (!item.IsOwned && !item.IsOnSale && !Tile.IsLocked) ShowLock();
        SetActive_RedDot(item.IsNew);
    }

    public void SetActive_RedDot(bool active) => GO_RedDot.SetActive(active);

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        // The choice is reported first; before Init there is no callback, and a press gives just
        // the feedback and the pop.
        _onClickSelect?.Invoke();
        CustomShopUtil.Pop(this);
    }

    /// <summary>
    /// Called for skins he lacks. With 3 plays left a shadow reads "3" and the word for plays;
    /// without a count it stays empty.
    /// </summary>
    private static string ToText(SkinShopItem item) => item.Way switch
    {
        ESkinUnlockType.Always_unlock => item.Price,
        ESkinUnlockType.Shadow_unlock => item.PlaysLeft is { } plays ? $"{plays} {LocaleKey.PLAY.Locale()}" : "",
        ESkinUnlockType.Event_Unlock => LocaleKey.EVENT.Locale(),
        ESkinUnlockType.MonthlyVIPSubscribe_Unlock => "VIP",
        ESkinUnlockType.Purchase_Unlock => LocaleKey.SKINSHOP_GET_TYPE_PKG_LIST.Locale(),
        _ => "",
    };

    private void ShowLock()
    {
        Tile.Icon.Picture = Host.Content.Get<Picture>("Icons/lock");
        Tile.Icon.SceneObject.SetActive(true);
    }
}
