using Ostrel.Util;

namespace Coilrun.CustomShop;

/// <summary>Where the player dresses his snake. It isn't open yet.</summary>
public sealed class CustomShopManager : SingletonBase<CustomShopManager>
{
    /// <summary>The page with the looks of feed is still shut, and the player has never been told of it.</summary>
    public bool NeedFeedGuide => false;

    public bool IsUnlocked(ECustomType type) => false;

    /// <summary>Opens a page without a show.</summary>
    public void ForceUnlockButton(ECustomType type)
    {
    }

    /// <summary>Opens a page with its show.</summary>
    public void UnlockButton(ECustomType type)
    {
    }
}
