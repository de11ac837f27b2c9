using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Upgrade;

/// <summary>The upgrades above the start button.</summary>
public sealed class UpgradeView : UpgradeView_Base
{
    private const string PATH_UPGRADE_BUTTON = "Upgrade/UpgradeButton";

    private readonly Dictionary<EUpgradeType, UpgradeButton> _buttonDict = [];
    private UpgradeViewContext _context = null!; // by Init

    public bool IsGuideShown => _buttonDict.Values.Any(static button => button.IsGuided);

    public void Init(IEnumerable<EUpgradeType> types, UpgradeViewContext context)
    {
        _context = context;
        foreach (var type in types)
        {
            if (ObjectUtil.OpenView<UpgradeButton>(PATH_UPGRADE_BUTTON, TF_Upgrade) is not { } button) return;
            button.Init(type, context.TryUpgrade);
            _buttonDict.Add(type, button);
        }
    }

    /// <param name="coin">What the player has to spend.</param>
    public void RefreshButton(long coin)
    {
        foreach (var (type, button) in _buttonDict)
        {
            long price = _context.GetPrice(type);
            button.Refresh(_context.GetInfo(type), price, coin >= price);
        }
    }

    /// <summary>Lets a finger tap on one of them, and on no other.</summary>
    public void ShowGuide(EUpgradeType type)
    {
        foreach (var (other, button) in _buttonDict) button.ShowGuide(other == type);
    }

    public void HideGuide() => ShowGuide(EUpgradeType.Unknown);
}
