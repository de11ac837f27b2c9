using System.Globalization;
using System.Numerics;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Engine.Overlay;
using Engine.UI;
using Ostrel.Statics;

namespace Coilrun.BoostItem;

/// <summary>One kind of boost: what it does, how many the player owns, and whether he takes one along.</summary>
public sealed class BoostItemButton : BoostItemButton_Base
{
    private const string PATH_ICON = "Icon/BoostItem/ICN_";

    private Action _onClickSelect = null!; // since Init
    private Action _onClickPurchase = null!;
    private bool _isSelected;

    /// <summary>How many the player owns.</summary>
    public int Count { get; private set; }

    /// <summary>What flies in when the player gets his first ones, and where it belongs.</summary>
    public Transform IconTF => IMG_Icon.Transform;

    public Transform IconParentTF => TF_Icon;

    /// <param name="onClickPurchase">Leads to more of them.</param>
    public void Init(EBoostType type, BoostItemBuff? buff, Action onClickSelect, Action onClickPurchase)
    {
        (_onClickSelect, _onClickPurchase) = (onClickSelect, onClickPurchase);
        IMG_Icon.Picture = Host.Content.Get<Picture>(PATH_ICON + type);
        TMP_Name.Locale = type switch
        {
            EBoostType.Magnet => LocaleKey.MAGNET,
            EBoostType.Speed => LocaleKey.SPEED,
            _ => LocaleKey.LEVEL,
        };
        TMP_Value.Value = type == EBoostType.Level
            ? string.Create(CultureInfo.InvariantCulture, $"{buff?.value}+")
            : string.Create(CultureInfo.InvariantCulture, $"{buff?.duration}s");
    }

    public void PlaceIcon()
    {
        IconTF.SetParent(TF_Icon, keepWorldPlace: false);
        (IconTF.LocalPosition, IconTF.LocalScale) = (Vector3.Zero, Vector3.One);
    }

    public void RefreshCount(int count)
    {
        bool isMore = count > Count && SceneObject.ActiveInHierarchy;
        Count = count;
        ShowMark();
        if (isMore) new Sequence().Append(RTF_Mark.ScaleTo(1.5f, 0.1)).Append(RTF_Mark.ScaleTo(1, 0.1)).TiedTo(this);
    }

    public void Select(bool on)
    {
        if (on == _isSelected) return;
        _isSelected = on;
        GO_Neon.SetActive(on);
        ShowMark();
        if (!on) return;
        RTF_Body.StopTweens();
        RTF_Body.LocalScale = Vector3.One;
        RTF_Body.ScaleTo(1.1f, 0.05).Loop(ELoop.Yoyo, 2);
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.BoostItem_Button_Click);
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (Count > 0) _onClickSelect();
        else _onClickPurchase();
    }

    // A check on what he takes, else how many he has. To none of them belongs a plus.
    private void ShowMark()
    {
        bool hasNone = Count <= 0;
        GO_Check.SetActive(_isSelected);
        GO_Count.SetActive(!_isSelected && !hasNone);
        GO_Plus.SetActive(hasNone);
        TMP_Count.Value = Count.ToString(CultureInfo.InvariantCulture);
        CVG_Look.Alpha = hasNone ? 0.45f : 1;
    }
}
