/*
 * Shows one row of the shop and reports clicks on it through its context. Init sets what stays the
 * same: words, picture, price. Refresh sets what changes with purchases and baubles, and can run
 * again whenever either does; it does nothing before Init. Clicking the reward asks for its
 * contents, and any other button swings the price tag and calls OnClick.
 */
using System.Numerics;
using Coilrun.Util;
using Engine;
using Engine.Content;
using Engine.Motion;
using Engine.UI;
using Ostrel.Statics;

namespace Coilrun.SeasonEvent.Christmas;

/// <summary>One of the goods on a shelf, with its price tag.</summary>
public sealed class ChristmasShopPanel : ChristmasShopPanel_Base
{
    private const float Swing = 4; // degrees
    private const float SwingTime = 0.12f; // seconds

    private ChristmasShopPanelContext? _context;

    /// <summary>Set by the template, like the next one.</summary>
    public Vector2 SkinImageSize { get; init; }

    public Vector2 NoSkinImageSize { get; init; }

    /// <summary>
    /// The key by which the shop view finds the purchase count; 0 before Init.
    /// </summary>
    public int ID => _context?.ShopData.id ?? 0;

    public RectTransform RTF => (RectTransform)Transform;

    public RectTransform RewardRTF => IMG_Reward.Place;

    public void Init(ChristmasShopPanelContext context)
    {
        _context = context;
        var row = context.ShopData;
        var (type, identifier) = ChristmasEventUtil.Unpack(row);
        TMP_Desc.Value = ChristmasEventUtil.GetRewardDesc(type, identifier);
        TMP_Cost.Value = $"{row.cost}";
        IMG_Reward.Picture = ChristmasEventUtil.GetRewardIcon(type, identifier);
        RewardRTF.SizeOffset = type == EChristmasRewardType.Skin ? SkinImageSize : NoSkinImageSize;
        // A count like "0/1" would tell nothing, so it shows only for goods that can be bought
        // more than once.
        GO_Count.SetActive(row.limitcount > 1);
    }

    /// <param name="purchaseCount">How many of them the player has bought.</param>
    /// <param name="userCurrency">His baubles.</param>
    public void Refresh(int purchaseCount, int userCurrency)
    {
        if (_context is not { ShopData: var row }) return;
        TMP_PurchaseCount.Value = $"{purchaseCount}/{row.limitcount}";
        // Sold out outranks affordable in the button's style. With a limit of 3, 1 bought, a cost
        // of 50 and 40 baubles, the text is "1/3" and the style "quiet-small".
        bool isSoldOut = purchaseCount >= row.limitcount, isAffordable = userCurrency >= row.cost;
        var theme = Host.Content.Theme;
        BTN_Claim.Style = theme.Find<ButtonStyle>(isSoldOut ? "off-small" : isAffordable ? "go-small" : "quiet-small");
        // Reads the style just given to the button, so it must come after that line. The copy made
        // by "with" changes the colour for this price alone, not in the theme.
        TMP_Cost.Style = isAffordable || BTN_Claim.Style is not { } style
            ? null
            : style.Text with { Color = theme.FindColor("danger-edge") ?? Color.Black };
        GO_Stock.SetActive(!isSoldOut);
        GO_NoStock.SetActive(isSoldOut);
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (button == BTN_Reward)
        {
            _context?.ShowRewardInfo();
            return;
        }

        // A quick second click would otherwise leave two swings turning the same tag.
        RTF_Tag.StopTweens();
        // The middle turn covers twice the angle, from 4 to -4 degrees, so it gets twice the time;
        // the whole swing lasts 0.48 seconds.
        new Sequence()
            .Append(RTF_Tag.TurnTo(new Vector3(0, 0, Swing), SwingTime))
            .Append(RTF_Tag.TurnTo(new Vector3(0, 0, -Swing), SwingTime * 2))
            .Append(RTF_Tag.TurnTo(Vector3.Zero, SwingTime));
        _context?.OnClick();
    }
}
