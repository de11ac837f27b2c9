/*
 * Opens the slot view with three skins of different grades and the effects on.
 */
using Coilrun.Skin;
using Coilrun.SkinSlot;
using Ostrel.Statics;

namespace Samples.Coilrun.SkinSlot;

internal sealed class SkinSlotViewSample() : Sample<SkinSlotView>("SkinSlot/SkinSlotView")
{
    /// <summary>
    /// Four seconds instead of the base's one.
    /// </summary>
    public override double TimeToSettle => 4;

    protected override void Fill(SkinSlotView view)
    {
        var skins = SkinManager.Instance;
        skins.Init();
        view.Init(static () => { }, static _ => { });
        // The slots follow the list's order: Rare, Epic, Common.
        view.RefreshSlot([skins.GetSkinItems(ESkinGrade.Rare)[0], skins.GetSkinItems(ESkinGrade.Epic)[0], skins.GetSkinItems(ESkinGrade.Common)[0]], showFX: true);
    }
}
