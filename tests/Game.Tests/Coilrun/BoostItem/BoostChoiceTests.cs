/*
 * Plays the choice of boosts by pressing its buttons and compares the item counts before and
 * after. The remote value sets three matches as the point from which the choice appears, and each
 * test enters the lobby with a number of matches behind it. The gift and its guide belong to the
 * first test; the others skip them with a cheat. Counts are given as level, speed, magnet.
 */
using Coilrun.BoostItem;
using Coilrun.Util;
using Engine.UI;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Coilrun.BoostItem;

/// <summary>The way from the lobby's start button through the choice of boosts into a match.</summary>
public sealed class BoostChoiceTests : IDisposable
{
    private const string Start = "BTN_TapToStart";

    private readonly GameRun _run = new(remote: new Dictionary<string, string> { ["BI_ATTEMPT"] = "3" });

    private static BoostItemManager Items => BoostItemManager.Instance;

    public void Dispose() => _run.Dispose();

    [Fact]
    public void The_gift_takes_nothing_away_and_what_was_chosen_works_once()
    {
        GameRun.EnterLobbyAfter(matches: 3);
        Items.AddItemCount(EBoostType.Level, 3);
        _run.Press(Start);
        _run.RunUntil(() => FocusOverlayHelper.IsActive, 10);
        // Three level boosts were added above; the one speed and one magnet are the gift.
        Assert.Equal((3, 1, 1), Counts());

        // He follows the finger, and then takes a level along too.
        PressItem(1);
        PressItem(0);
        _run.Press("BTN_Start");
        int level = _run.Match!.Player.BaseStat.Level;
        // The choice has to be gone and the speed boost at work before anything is compared, since
        // both take some time after the press.
        _run.RunUntil(() => !_run.IsShown("BTN_Start") && _run.Match.Player.GetBoostShareLeft(EBoostType.Speed) > 0, 10);

        // At least, not exactly: the level may have grown in the match meanwhile.
        Assert.True(_run.Match.Player.BaseStat.Level >= level + BoostItemBuff.Datas[EBoostType.Level].value);
        Assert.Equal((2, 0, 1), Counts());
        Assert.Empty(_run.Errors);
    }

    [Fact]
    public void Whoever_closes_the_choice_can_start_again_and_keeps_his_boosts()
    {
        GameRun.EnterLobbyAfter(matches: 3);
        BoostItemManager.SkipOnboardingForCheat();
        Items.AddItemCount(EBoostType.Magnet, 1);
        // Two rounds show that closing leaves the start button usable and doesn't take the magnet
        // that was picked.
        for (int i = 0; i < 2; i++)
        {
            _run.Press(Start);
            PressItem(2);
            _run.Press("BTN_Close");
            _run.Run(1);
            Assert.False(_run.IsShown("BTN_Start"));
        }

        _run.Press(Start);
        _run.Press("BTN_Start");
        _run.RunUntil(() => !_run.IsShown(Start), 5);
        // A few seconds more, so that a boost taken late would still be noticed in the counts.
        _run.Run(3);
        // What he had chosen before he closed it counts no more.
        Assert.Equal((0, 0, 1), Counts());
    }

    [Fact]
    public void A_second_press_where_he_started_from_home_begins_the_match()
    {
        GameRun.EnterLobbyAfter(matches: 3);
        BoostItemManager.SkipOnboardingForCheat();
        _run.ComeHome();
        var start = _run.Host.FindAll<Button>().Find(static button => button.Name == Start)!.Place;
        // The place is worked out once, while the button is there. Both presses go to this point
        // on the screen, whatever lies under it by then: the first opens the choice, the second
        // has to start the match.
        var place = start.ToScreen(start.Rect.Center);
        for (int i = 0; i < 2; i++)
        {
            _run.Host.Pointer.Press(place);
            _run.Run(0.1);
            _run.Host.Pointer.Release(place);
            _run.Run(0.3);
        }

        // No assertion follows; the test rests on the match moving forward within five seconds.
        _run.RunUntil(() => _run.Match!.Progress > 0, 5);
    }

    [Fact]
    public void Nobody_chooses_too_early()
    {
        // One match short of the three that the remote value asks for, so having a boost in store
        // must not bring up the choice.
        GameRun.EnterLobbyAfter(matches: 2);
        BoostItemManager.SkipOnboardingForCheat();
        Items.AddItemCount(EBoostType.Speed, 1);
        _run.Press(Start);
        Assert.False(_run.IsShown("BTN_Start"));
        _run.RunUntil(() => !_run.IsShown(Start), 5);
    }

    private static (int Level, int Speed, int Magnet) Counts() =>
        (Items.GetItemCount(EBoostType.Level), Items.GetItemCount(EBoostType.Speed), Items.GetItemCount(EBoostType.Magnet));

    /// <summary>
    /// Index 0 is level, 1 speed and 2 magnet. The second of waiting gives the list time to appear
    /// before its buttons are looked up.
    /// </summary>
    private void PressItem(int index)
    {
        _run.Run(1);
        _run.Host.FindAll<BoostItemButton>().ElementAt(index).GetInChildren<Button>()!.Click();
    }
}
