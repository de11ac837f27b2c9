/*
 * Counts the visits home on which the player bought no talent, and points at the talent tab when
 * there are enough and he can pay for one. ShowGuides calls TryRemindTalent once in each greeting;
 * HideRemindTalent follows each change of coins and takes the guide back. The visit count is
 * saved, the number of reminders only lives as long as the game runs.
 */
using System.Text.Json.Serialization;
using Coilrun.Talent;
using Ostrel.Core;
using Ostrel.Statics;

namespace Coilrun.Lobby;

/// <summary>Now and then points out the talents to a player who can pay for one and doesn't go there.</summary>
public sealed partial class LobbyManager
{
    private const string Function = "TryRemindTalent";

    private static readonly SaveFile<TalentRemind> SavedTalentRemind = new("lobby_talent_remind");

    private TalentRemind _talentRemind = new();
    private int _talentRemindCount;

    private void LoadTalentRemind() => _talentRemind = SavedTalentRemind.Load();

    private bool TryRemindTalent(LobbyView view)
    {
        const ELobbyButtonType Talent = ELobbyButtonType.Talent;
        // During Onboarding the tab may have a guide of its own, so only Unlocked counts.
        if (!IsAvailable(Talent) || _buttonStateDict[Talent] != ELobbyButtonState.Unlocked)
            return Refuse("탤런트 버튼이 열리지 않았습니다.");
        int most = RemoteConfig.TA_REMIND_COUNT.RemoteConfigAsInt();
        if (_talentRemindCount > most) return Refuse($"{_talentRemindCount} > {most}  리마인드 횟수가 최대 횟수를 넘었습니다.");
        // With 3 on record and 4 bought now, the record becomes 4 with no visits counted, and this
        // visit passes without a reminder.
        if (_talentRemind.PurchasedCount < TalentManager.Instance.TotalPurchasedCount)
        {
            _talentRemind = new TalentRemind { PurchasedCount = TalentManager.Instance.TotalPurchasedCount };
            SavedTalentRemind.Save(_talentRemind);
            return Refuse("탤런트를 구매한 이력이 있습니다.");
        }

        _talentRemind.TryCount++;
        // If the config says 3, visits one to three pass and the fourth is due. When he can't pay
        // then, the count stays, so the first visit with enough coins brings the reminder.
        bool isDue = _talentRemind.TryCount > RemoteConfig.TA_REMIND_ATTEMPT.RemoteConfigAsInt();
        bool isShown = isDue && TalentManager.Instance.IsAnyPurchasable();
        if (isShown)
        {
            view.ShowGuide(Talent, false);
            _talentRemind.TryCount = 0;
            _talentRemindCount++;
        }

        SavedTalentRemind.Save(_talentRemind);
        // Refuse answers false and is called here only for its log.
        return isShown || (isDue && Refuse("탤런트를 구매할 수 없는 상태입니다."));

        static bool Refuse(string reason)
        {
            Printer.Log(Function, reason);
            return false;
        }
    }

    // Whoever has spent his coins elsewhere meanwhile would be led to nothing.
    private void HideRemindTalent(long coin)
    {
        // A count of 0 means that the last visit brought the reminder, or that a purchase started
        // the count anew.
        if (_buttonStateDict[ELobbyButtonType.Talent] != ELobbyButtonState.Unlocked || _talentRemind.TryCount != 0) return;
        if (!TalentManager.Instance.IsAnyPurchasable()) _lobbyView?.HideGuide(ELobbyButtonType.Talent);
    }

    private sealed class TalentRemind
    {
        /// <summary>Talents bought when it was last looked.</summary>
        [JsonPropertyName("talent_purchased_count")]
        public int PurchasedCount { get; set; }

        /// <summary>Visits home since the last purchase or reminder.</summary>
        [JsonPropertyName("talent_remind_try_count")]
        public int TryCount { get; set; }
    }
}
