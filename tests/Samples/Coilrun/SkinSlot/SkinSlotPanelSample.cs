/*
 * Builds one sample for each grade from a single constructor argument, which names the template
 * and also picks the skin. Rare, for example, opens SkinSlot/SkinSlotPanel_Rare with the first
 * Rare skin.
 */
using Coilrun.Skin;
using Coilrun.SkinSlot;
using Ostrel.Statics;

namespace Samples.Coilrun.SkinSlot;

/// <summary>The chosen card of a grade.</summary>
internal abstract class SkinSlotPanelSample(ESkinGrade grade) : Sample<SkinSlotPanel>($"SkinSlot/SkinSlotPanel_{grade}")
{
    protected override void Fill(SkinSlotPanel view)
    {
        SkinManager.Instance.Init();
        var skin = SkinManager.Instance.GetSkinItems(grade)[0];
        view.Init(skin.Thumbnail, skin.Name, static () => { });
        view.ShowFadeIn();
        // Selected without the bounce.
        view.ActiveSelect(active: true, bounce: false);
    }
}
