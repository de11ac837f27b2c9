/*
 * Fills the home view with its side buttons and the upgrade view, and borrows the buttons from the
 * samples of the other features. Init hands over MakeButton, which turns a type and a slot into a
 * button. Refresh and one OpenButton call for each listed type follow, and the upgrade view is
 * added last.
 */
using Coilrun.Lobby;
using Coilrun.SessionEvent.Piggybank;
using Coilrun.Upgrade;
using Engine;
using Engine.UI;
using Ostrel.Statics;
using Ostrel.Util;
using Samples.Coilrun.BoostItem;
using Samples.Coilrun.LeaderBoard;
using Samples.Coilrun.Luckyspin;
using Samples.Coilrun.SeasonEvent.Christmas;
using Samples.Coilrun.SessionEvent.Piggybank;
using Samples.Coilrun.SessionEvent.Restaurant;
using Samples.Coilrun.Shop;
using Samples.Coilrun.StepUp;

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
        // A type listed here needs a case in MakeButton, which otherwise returns null for it.
        foreach (var type in OpenButtons) view.OpenButton(type, true, static () => { });
        // Sits under the home view's UpgradeTF and is stretched to fill it before Init.
        var upgrades = ObjectUtil.LoadAndInstantiate<UpgradeView>("Upgrade/UpgradeView", view.UpgradeTF)!;
        ((RectTransform)upgrades.Transform).SetFullStretch();
        // The same text and the same 1000 serve all three upgrades.
        upgrades.Init(
            [EUpgradeType.Level, EUpgradeType.Speed, EUpgradeType.Item],
            new UpgradeViewContext(static _ => { }, static _ => "Lv +1", static _ => 1000));
        upgrades.RefreshButton(0);
    }

    /// <summary>
    /// Opens the feature's own sample inside the slot and takes the side button out of its view, so
    /// a change to that sample shows here too. The coin boost holds its button in Side, the others
    /// in Body. The piggy bank has its own method because it needs another state.
    /// </summary>
    private static SideButton? MakeButton(ELobbyButtonType type, Transform slot) => type switch
    {
        ELobbyButtonType.LeaderBoard => new LeaderBoardButtonSample().OpenIn(slot).Body,
        ELobbyButtonType.Restaurant => new RestaurantPopupButtonSample().OpenIn(slot).Body,
        ELobbyButtonType.Christmas => new ChristmasShopButtonSample().OpenIn(slot).Body,
        ELobbyButtonType.Piggybank => MakePiggybankButton(slot),
        ELobbyButtonType.Luckyspin => new LuckyspinButtonSample().OpenIn(slot).Body,
        ELobbyButtonType.StepUp => new StepUpButtonSample().OpenIn(slot).Body,
        ELobbyButtonType.NoAds => new NoAdsButtonSample().OpenIn(slot).Body,
        ELobbyButtonType.CoinBoost => new BoostButton_CoinSample().OpenIn(slot).Side,
        _ => null,
    };

    // Only while it fills does it tell its name.
    private static SideButton MakePiggybankButton(Transform slot)
    {
        // Show runs after the sample has opened, so the collecting state is the one set last.
        var button = new PiggybankButtonSample().OpenIn(slot);
        button.Show(SampleBanks.Of(PiggybankModel.EStateType.Collecting), static () => { }, slot);
        return button.Body;
    }
}
