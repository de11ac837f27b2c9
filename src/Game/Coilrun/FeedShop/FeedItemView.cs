using System.Globalization;
using Coilrun.CurrencyHUD;
using Coilrun.CustomShop;
using Coilrun.Feed;
using Coilrun.Util;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.BuildTools;
using Ostrel.Statics;
using Ostrel.UI;

namespace Coilrun.FeedShop;

/// <summary>A look of feed to choose, with what it costs.</summary>
public sealed class FeedItemView : FeedItemView_Base, IGuided
{
    private const string VipCaption = "VIP";

    private FeedShopData? _shopData;
    private Action? _onClickSelect;
    private Action? _guideCallback;

    /// <summary>Set by the template.</summary>
    public SkinTile Tile { get; init; } = null!;

    public RectTransform RTF => (RectTransform)Transform;

    Button? IAutoPlayable.NextButton => Tile.GetInChildren<Button>();

    /// <summary>The price of a look as it is to be read. Videos are counted.</summary>
    public static string GetPriceText(FeedShopData shopData, int rvCount) => shopData.CurrencyType switch
    {
        ECurrencyType.Coin or ECurrencyType.Gem => CurrencyHUDManager.GetFormattedCurrency(shopData.price_value),
        ECurrencyType.RV => $"{rvCount}/{shopData.price_value}",
        _ => "",
    };

    public void Init(FeedShopData shopData, FeedItem look, Action onClickSelect)
    {
        (_shopData, _onClickSelect) = (shopData, onClickSelect);
        (Tile.Picture, Tile.Grade) = (look.Thumbnail, look.GetGrade());
        LBL_FeedID.SceneObject.SetActive(BuildSetting.IS_DEV);
        LBL_FeedID.Value = shopData.feed_id.ToString(CultureInfo.InvariantCulture);
        SetActive_RedDot(false);
    }

    /// <param name="isSelected">It is the one that the shop shows large.</param>
    /// <param name="isEquipped">It lies in the player's matches.</param>
    /// <param name="hasFeed">He owns it.</param>
    /// <param name="rvCount">How many videos he has watched for it.</param>
    public void Refresh(bool isSelected, bool isEquipped, bool hasFeed, int rvCount)
    {
        if (_shopData is not { } row) return;
        (Tile.IsChosen, Tile.IsWorn) = (isSelected, isEquipped);
        (Tile.Currency, Tile.Price) = (ECurrencyType.Unknown, "");
        string? way = hasFeed ? null : GetWay(row.UnlockType);
        Tile.IsLocked = way is not null;
        if (way is not null) Tile.Price = way;
        else if (!hasFeed) (Tile.Currency, Tile.Price) = (row.CurrencyType, GetPriceText(row, rvCount));
        Tile.Refresh();
    }

    public void SetActive_RedDot(bool active) => GO_RedDot.SetActive(active);

    /// <summary>Lifts the tile out of the dark until it is pressed.</summary>
    public void ShowGuide(float dimAlpha, Action guideCallback)
    {
        _guideCallback = guideCallback;
        SetActive_RedDot(true);
        FocusOverlayHelper.Apply(SceneObject, dimAlpha);
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        _onClickSelect?.Invoke();
        CustomShopUtil.Pop(this);
        var guideCallback = _guideCallback;
        _guideCallback = null;
        guideCallback?.Invoke();
    }

    // How to get what has no price to be paid here.
    private static string? GetWay(ESkinUnlockType unlockType) => unlockType switch
    {
        ESkinUnlockType.Event_Unlock => LocaleKey.EVENT.Locale(),
        ESkinUnlockType.MonthlyVIPSubscribe_Unlock => VipCaption,
        ESkinUnlockType.Purchase_Unlock => LocaleKey.SKINSHOP_GET_TYPE_PKG_LIST.Locale(),
        _ => null,
    };
}
