using Coilrun.LeaderBoard.UI;
using Coilrun.Lobby;
using Coilrun.Upgrade;
using Engine;
using Engine.UI;
using Ostrel.Core;
using Ostrel.Statics;
using Ostrel.Util;

namespace Samples.Coilrun.Lobby;

internal sealed class HomeViewSample() : Sample<HomeView>("Lobby/HomeView")
{
    /// <summary>All that a player can have there, in December.</summary>
    private static readonly ELobbyButtonType[] OpenButtons =
    [
        ELobbyButtonType.LeaderBoard,
        ELobbyButtonType.Restaurant,
        ELobbyButtonType.Christmas,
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
            static _ => { }, MakeButton, static () => true));
        view.Refresh(isFirstAttempt: false);
        foreach (var type in OpenButtons) view.OpenButton(type, true, static () => { });
        var upgrades = ObjectUtil.LoadAndInstantiate<UpgradeView>("Upgrade/UpgradeView", view.UpgradeTF)!;
        ((RectTransform)upgrades.Transform).SetFullStretch();
        upgrades.Init(
            [EUpgradeType.Level, EUpgradeType.Speed, EUpgradeType.Item],
            new UpgradeViewContext(static _ => { }, static _ => "Lv +1", static _ => 1000));
        upgrades.RefreshButton(0);
    }

    private static SideButton? MakeButton(ELobbyButtonType type, Transform slot)
    {
        if (type != ELobbyButtonType.LeaderBoard) return ObjectUtil.OpenView<SideButton>("UI/Kit/SideButton", slot);
        var league = ObjectUtil.OpenView<LeaderBoardButton>("LeaderBoard/LeaderBoardButton", slot);
        league?.Refresh(isRunning: true, User.LocalNow.AddHours(22.8), static () => { });
        return league?.Body;
    }
}
