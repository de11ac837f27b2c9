using System.Collections;
using Coilrun.Lobby;
using Coilrun.UserData;
using Engine;
using Ostrel.Core;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.SessionEvent.Restaurant;

/// <summary>
/// The race "Dev 'Ov Eza": for half an hour everything that the player eats counts against rivals who exist only here. It begins
/// when he comes home, and its end waits until he is there again.
/// </summary>
public sealed partial class RestaurantEventManager : SingletonBase<RestaurantEventManager>, ILobbyOffer
{
    private const string ONBOARDING_KEY = "rest_o_k";

    private static readonly LogClassPrinter Printer = new("RestaurantEventManager", "#111111");

    private RestaurantActiveManager? _activeManager; // none before the game is open
    private RestaurantRewardManager? _rewardManager;

    /// <summary>Off once a developer has thrown the player's progress away: nothing brings it back then.</summary>
    public static bool EnableSave
    {
        get => Host.Current.Get<SaveSwitch>().IsOn;
        set => Host.Current.Get<SaveSwitch>().IsOn = value;
    }

    /// <summary>A race runs, or its end waits for the player.</summary>
    public bool IsLive => _activeManager is { IsLivePeriod: true };

    /// <summary>The ranking. Made when first asked for.</summary>
    public RestaurantRankModel RankData => field ??= new RestaurantRankModel();

    /// <summary>What the rivals multiplied by when they last gained points.</summary>
    public int CurAIMultyplyScore => _activeManager is null ? 0 : RankData.MultyplyScore;

    /// <summary>Whether <see cref="CheckEndLive"/> would open a window now.</summary>
    public bool IsWindowDue =>
        IsLive && (Active.CheckLivePeriodEnd() || !Host.Current.Preferences.Has(ONBOARDING_KEY) || IsClimbDue);

    bool ILobbyFeature.IsUnlocked => IsLive;

    private static RestaurantData Data => RestaurantDataManager.Instance.Data;

    private RestaurantActiveManager Active => _activeManager ?? throw new InvalidOperationException("The race isn't initialised");

    private bool IsClimbDue => Active.IsLivePeriodFirstShowView && RankData.PlayerOnceMultipleScore > 0;

    public void Init()
    {
        if (_activeManager is not null)
        {
            Printer.Error("Init", "이미 초기화 되었습니다. 중복 초기화");
            return;
        }

        _activeManager = new RestaurantActiveManager();
        _rewardManager = new RestaurantRewardManager();
        LobbyManager.Instance.Add(ELobbyButtonType.Restaurant, this);
        UserDataManager.Analytics.ChangedTotalRVWatch += _ => Data.EventRVAdCount += IsLive ? 1 : 0;
        UserDataManager.Analytics.ChangedTotalISWatch += _ => Data.EventISAdCount += IsLive ? 1 : 0;
        App.Coroutine(Co_Watch());
        if (!IsLive) return;
        Data.EventSessionCount++;
        _activeManager.SendReminders();
    }

    /// <summary>The player comes home.</summary>
    /// <returns>True when a race begins: the lobby presents its button.</returns>
    public bool TryStartLive()
    {
        _isPlaying = false;
        return _activeManager?.TryStartLive(OnStartLiveEvent) == true;
    }

    /// <summary>Shows whoever comes home what the race has to tell: its rules, his climb, or its end.</summary>
    /// <param name="onDone">Called when he has seen it, or at once when there is nothing.</param>
    public void CheckEndLive(Action onDone)
    {
        if (!IsLive || App.Coroutine(Co_Greet(onDone)) is null) onDone();
    }

    /// <summary>The player leaves for a match. From here his card climbs when he is back.</summary>
    public void StopLiveTimeCheck()
    {
        if (IsLive) RankData.SetPlayerPastDataToCurData();
    }

    /// <summary>For developers: how large the rivals' weights may grow, one for each step of the ladder.</summary>
    public void SetAIUpdateMultiplyWeight_ForCheat(string text) => RankData.SetAIUpdateMultiplyWeight_ForCheat(text);

    /// <summary>For developers: by how much they grow.</summary>
    public void SetAIUpdateAddWeight_ForCheat(string text) => RankData.SetAIUpdateAddWeight_ForCheat(text);

    /// <summary>How he stands, for the reports; none without a race.</summary>
    public RestaurantStanding? GetStanding() => !IsLive ? null : new RestaurantStanding
    {
        TotalEventCount = Active.TotalEventAttempCount,
        DailyEventCount = Active.DayEventAttemptCount,
        EventTryCount = Data.EventTotalTryCount,
        StageTryCount = Data.EventStageTryCount,
        Multiplier = (int)RankData.MultiplierDatas[RankData.PlayerMultiplierIndex],
        Ranking = RankData.PlayerRank,
        TimeLeft = (int)Active.GetRemainingLiveTime().TotalMinutes,
    };

    private void OnStartLiveEvent()
    {
        _rewardManager?.ResetData();
        RankData.ResetRankData();
        RankData.AIScoreUpdateForStartLive();
        RankData.SortRank();
        SaveRanking();
        RestaurantDataManager.Instance.ResetData();
        RestaurantDataManager.Instance.SaveData();
    }

    private IEnumerator Co_Watch()
    {
        while (true)
        {
            yield return null;
            if (!IsLive) continue;
            Data.EventTotalPlaytime += Host.Current.Clock.DeltaTime;
            // Whoever plays isn't disturbed, neither by a screen nor by the disk. The rivals catch up when his match is over.
            if (_isPlaying) continue;
            if (!IsRankingOpen && UpdateAIScoreForLiveTime()) SaveRanking();
            if (Active.CheckLivePeriodEnd() && MayShowEnd()) ShowLeaderBoardView();
        }
    }

    /// <summary>Gives the rivals what they gained since the last time.</summary>
    /// <returns>False when it was too short.</returns>
    private bool UpdateAIScoreForLiveTime()
    {
        var until = User.LocalNow < Active.EndLiveDateTime ? User.LocalNow : Active.EndLiveDateTime;
        int interval = RankData.AIScoreUpdateInterval;
        int count = interval <= 0 ? 0 : (int)((until - Active.LastestUpdated).TotalSeconds / interval);
        if (count <= 0) return false;
        for (int left = count; left > 0; left--) RankData.AIScoreUpdateForInterval(Active.TotalEventAttempCount);
        Printer.Log("UpdateAiScoreByInterval", $"AI 인터벌 업데이트 {count}회 수행");
        RankData.SortRank();
        // What is left of an interval counts next time: they gain as much while the player is in a match.
        Active.SetLastUpdateAIScore(Active.LastestUpdated.AddSeconds((double)count * interval));
        return true;
    }

    private void SaveRanking()
    {
        if (EnableSave) RankData.Save();
        Active.Save();
        if (!_popupButton.IsGone()) _popupButton.RefreshRankText();
    }

    // The end takes the place of what the race itself shows. What else he does there he may finish.
    private bool MayShowEnd()
    {
        if (_isCounting || (IsRankingOpen && _isLast)) return false;
        return IsRankingOpen || !_guideView.IsGone() || LobbyManager.Instance.MayOpenWindow;
    }

    private sealed class SaveSwitch
    {
        public bool IsOn { get; set; } = true;
    }
}
