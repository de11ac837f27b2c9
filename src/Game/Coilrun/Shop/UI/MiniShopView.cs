using Coilrun.Popup;
using Coilrun.Util;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.Util;

namespace Coilrun.Shop.UI;

/// <summary>The small shop of a match's break, with all that ends the ads.</summary>
public sealed class MiniShopView : MiniShopView_Base, IClosable, IAutoPlayable
{
    private const string PATH_NO_ADS_PACKAGE_GROUP_VIEW = "Shop/GroupView/NoAdsPackGroupView";
    private const string PATH_EVENT_PACKAGE_GROUP_VIEW = "Shop/GroupView/EventPackGroupView";

    private readonly List<PackGroupView> _groups = [];
    private Action? _onClickContinue;

    Button IAutoPlayable.NextButton => BTN_Continue;

    /// <summary>Once, when it is made.</summary>
    /// <param name="onClickContinue">Called by each <see cref="Hide"/>.</param>
    /// <param name="noAdsPackages">Those that are always on sale.</param>
    /// <param name="eventPackages">Those that are for a while.</param>
    /// <param name="context">What their views may ask and call.</param>
    public void Init(
        Action onClickContinue, List<BaseIapPackage> noAdsPackages, List<BaseIapPackage> eventPackages, PackViewContext context)
    {
        _onClickContinue = onClickContinue;
        if (eventPackages.Count > 0) Create(PATH_EVENT_PACKAGE_GROUP_VIEW, eventPackages, context);
        Create(PATH_NO_ADS_PACKAGE_GROUP_VIEW, noAdsPackages, context);
    }

    public void Show()
    {
        SceneObject.SetActive(true);
        _groups.ForEach(static group => group.OnShow());
    }

    public void Hide()
    {
        SceneObject.SetActive(false);
        _onClickContinue?.Invoke();
    }

    void IClosable.Close() => Hide();

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (button == BTN_Continue) Hide();
    }

    private void Create(string path, List<BaseIapPackage> packages, PackViewContext context)
    {
        if (ObjectUtil.OpenView<PackGroupView>(path, RTF_ScrollContents) is not { } group) return;
        group.Init(packages, context);
        _groups.Add(group);
    }
}
