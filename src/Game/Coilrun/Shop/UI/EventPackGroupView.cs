using System.Collections;
using Engine;
using Ostrel.Core;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Shop.UI;

/// <summary>The packs of a season. The section shows only while they are on sale.</summary>
public sealed class EventPackGroupView : PagedPackGroupView
{
    private const float CheckTime = 5; // seconds

    protected override string? PathOf(EProductName product) => product switch
    {
        EProductName.allinone_xmas23 => "Shop/Package/Xmas23AllInOnePackView",
        EProductName.skinpack_xmas23 => "Shop/Package/Xmas23SkinPackView",
        EProductName.allinone_xmas24 => "Shop/Package/Xmas24AllInOnePackView",
        EProductName.skinpack_xmas24 => "Shop/Package/Xmas24SkinPackView",
        EProductName.eventpass_xmas23 or EProductName.eventpass_xmas24 => "Shop/Package/Xmas24EventPassView",
        _ => null,
    };

    protected override void OnFilled(PackViewContext context)
    {
        base.OnFilled(context);
        // All packs of a season are sold at the same time. Hidden, the section can't look at the clock itself.
        if (Views.Find(static view => view.ActiveChecker is not null)?.ActiveChecker is { } period) App.Coroutine(Co_FollowPeriod(period));
    }

    private IEnumerator Co_FollowPeriod(ActiveTimer period)
    {
        while (!this.IsGone())
        {
            SceneObject.SetActive(period.IsLivePeriod);
            yield return CoroutineUtil.WaitForSecondsRealtime(CheckTime);
        }
    }
}
