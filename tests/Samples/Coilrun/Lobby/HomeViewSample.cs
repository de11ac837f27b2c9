using Coilrun.Lobby;
using Coilrun.Upgrade;
using Engine.UI;
using Ostrel.Statics;
using Ostrel.Util;

namespace Samples.Coilrun.Lobby;

internal sealed class HomeViewSample() : Sample<HomeView>("Lobby/HomeView")
{
    /// <summary>What a player has there after a day.</summary>
    private static readonly ELobbyButtonType[] OpenButtons =
    [
        ELobbyButtonType.LeaderBoard,
        ELobbyButtonType.Piggybank,
        ELobbyButtonType.Luckyspin,
        ELobbyButtonType.StepUp,
        ELobbyButtonType.NoAds,
        ELobbyButtonType.CoinBoost,
    ];

    public override double TimeToSettle => 2;

    protected override void Fill(HomeView view)
    {
        view.Init(new HomeViewContext(
            static _ => { }, static (_, slot) => ObjectUtil.OpenView<SideButton>("UI/Kit/SideButton", slot), static () => true));
        view.Refresh(isFirstAttempt: false);
        foreach (var type in OpenButtons) view.OpenButton(type, true, static () => { });
        var upgrades = ObjectUtil.LoadAndInstantiate<UpgradeView>("Upgrade/UpgradeView", view.UpgradeTF)!;
        ((RectTransform)upgrades.Transform).SetFullStretch();
        upgrades.Init(
            [EUpgradeType.Level, EUpgradeType.Speed, EUpgradeType.Item],
            new UpgradeViewContext(static _ => { }, static _ => "Lv +1", static _ => 1000));
        upgrades.RefreshButton(0);
    }
}
