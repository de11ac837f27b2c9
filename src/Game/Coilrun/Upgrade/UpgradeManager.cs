using Engine;
using Ostrel.Util;

namespace Coilrun.Upgrade;

/// <summary>Sells what makes the snake stronger from the start. There is nothing to buy yet.</summary>
public sealed class UpgradeManager : SingletonBase<UpgradeManager>
{
    /// <summary>Puts the panel up where it isn't yet.</summary>
    public void CreateView(Transform parent)
    {
    }

    public void HideGuide()
    {
    }

    /// <summary>Points at the panel, once ever.</summary>
    public void TryShowFirstGuide()
    {
    }

    /// <summary>Points at it again for whoever forgot it.</summary>
    public void TryShowRemindGuide()
    {
    }
}
