/*
 * Plays one player without videos, always with the same seed, and prints his state after each
 * match, read from the game's own managers and from the SimulatedPlayer.
 */
using Coilrun.SkinShop;
using Coilrun.UserData;

namespace Economy;

/// <summary>One player's matches, a line each: where a row of a table comes too early or too late shows here.</summary>
internal static class PlayerCourse
{
    public static void Print(ESkill skill, int matches)
    {
        using var evenings = new Evenings(skill, watchesVideos: false, seed: 1);
        var player = evenings.Player;
        Console.WriteLine("match       stage upgrades talents chapters skins   coins  gems  new");
        for (int match = 1; match <= matches; match++)
        {
            // Sleeps before the first match of each later evening: with 8 a day, before matches 9
            // and 17.
            if (match > 1 && match % Evenings.MatchesADay == 1) evenings.Sleep();
            evenings.PlayMatch();
            var (wallet, skins) = (UserDataManager.Wallet, SkinShopManager.Instance.HasSkinCount);
            // The last entry of Losses belongs to the match just played, and 0 there means that it
            // was won.
            Console.WriteLine(string.Join(
                " ",
                $"{match,5} {(player.Losses[^1] == 0 ? "won" : "lost"),-5} {UserDataManager.Stage.StageNumber,5}",
                $"{player.UpgradeCount,8} {player.TalentCount,7} {player.Chapters,8} {skins,5} {wallet.Coin,7} {wallet.Gem,5} ",
                string.Join(", ", player.News[^1])));
        }
    }
}
