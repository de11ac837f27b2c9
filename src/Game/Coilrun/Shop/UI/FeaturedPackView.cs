using Coilrun.Util;
using Engine.UI;
using Ostrel.Util;

namespace Coilrun.Shop.UI;

/// <summary>A large pack that shows all that is in it.</summary>
public abstract class FeaturedPackView : PackView
{
    private const string SKIN_INFO_GROUP_VIEW_PATH = "Shop/GroupView/SkinInfoGroupView";

    /// <summary>Set by the template like the setting below.</summary>
    public PackContents Contents { get; init; } = null!;

    /// <summary>Tells more about its skins. None for a pack without any.</summary>
    public Button? SkinInfo { get; init; }

    protected override void ShowContents(BaseIapPackage package)
    {
        if (SkinInfo is not null) SkinInfo.Clicked += _ => ShowSkinInfo();
    }

    protected override void RefreshRewardUI() => Contents.Show(Package.RewardInstList_All);

    private void ShowSkinInfo()
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        ObjectUtil.OpenView<SkinInfoGroupView>(SKIN_INFO_GROUP_VIEW_PATH)?.ShowPackageInfo(Package);
    }
}
