using Coilrun.Util;
using Engine;
using Ostrel.Statics;

namespace Coilrun.CustomShop;

/// <summary>Shows a shop that has just opened, and lets it fly to its button.</summary>
public sealed class CustomMenuUnlockView : CustomMenuUnlockView_Base
{
    private const string PATH_ICON = "CustomShop/Icon/ICN_Unlock_";

    public UnlockShow Stage { get; init; } = null!;

    /// <param name="targetTF">Where it flies.</param>
    /// <param name="doneCallback">Called once, also when the view is taken away.</param>
    public void Init(ECustomType type, Transform targetTF, Action doneCallback)
    {
        IMG_Icon.Picture = CustomShopUtil.GetIcon(PATH_ICON + type);
        LBL_Title.Locale = type switch
        {
            ECustomType.Skin => LocaleKey.SKIN,
            ECustomType.Feed => LocaleKey.FEED,
            _ => null,
        };
        Stage.Play(SceneObject, targetTF, doneCallback);
    }
}
