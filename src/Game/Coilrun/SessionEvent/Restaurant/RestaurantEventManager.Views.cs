using System.Collections;
using Coilrun.CurrencyHUD;
using Coilrun.Lobby;
using Coilrun.Profile;
using Coilrun.SessionEvent.Restaurant.UI;
using Coilrun.Util;
using Engine;
using Ostrel.Util;

namespace Coilrun.SessionEvent.Restaurant;

/// <summary>The race in the lobby: its button, its ranking and its guide.</summary>
public sealed partial class RestaurantEventManager
{
    private const string PATH_VIEW = "SessionEvent/Restaurant/";
    private const int ScorePerIcon = 250;

    private RestaurantPopupButton? _popupButton;
    private RestaurantLeaderBoardView? _leaderBoardView;
    private RestaurantGuideView? _guideView;
    private bool _isCounting; // the points of a match fly into the button
    private bool _isLast; // the ranking shows how the race ended
    private bool _isPaying;

    private bool IsRankingOpen => !_leaderBoardView.IsGone();

    public IOpenButton? TryGetButton(Transform parent, Func<bool> isEnterDone)
    {
        if (!IsLive) return null;
        if (_popupButton.IsGone())
            _popupButton = ObjectUtil.OpenView<RestaurantPopupButton>(PATH_VIEW + nameof(RestaurantPopupButton), parent);
        _popupButton?.Init(() => ShowLeaderBoardView(), Active.GetRemainingLiveTime, () => RankData.PlayerRank);
        return _popupButton?.Body;
    }

    // The lobby waits for this: it asks what is open instead of being told, so that no screen that takes another's place can
    // make it wait forever.
    private IEnumerator Co_Greet(Action onDone)
    {
        var seen = Host.Current.Preferences;
        if (Active.CheckLivePeriodEnd())
        {
            ShowLeaderBoardView();
        }
        else if (!seen.Has(ONBOARDING_KEY))
        {
            seen.Set(ONBOARDING_KEY, 1);
            seen.Flush();
            ShowGuideView();
            while (!_guideView.IsGone()) yield return null;
            if (IsLive && !IsRankingOpen && LobbyManager.Instance.TryOpenNextWindow()) ShowLeaderBoardView(isLiveFirstOpen: true);
        }
        else if (IsClimbDue)
        {
            var blocker = TemporaryViewHelper.CreateTouchBlocker();
            _isCounting = true;
            StartSpawnScoreEffect(() => _isCounting = false);
            while (_isCounting) yield return null;
            TemporaryViewHelper.CloseTouchBlocker(blocker);
            Active.MarkLivePeriodFirstShowView();
            ShowLeaderBoardView();
        }
        else
        {
            StartSpawnScoreEffect(null);
        }

        while (IsRankingOpen || _isPaying) yield return null;
        onDone();
    }

    private void StartSpawnScoreEffect(Action? doneCallback)
    {
        int score = RankData.PlayerOnceMultipleScore;
        if (score <= 0 || _popupButton.IsGone()) doneCallback?.Invoke();
        else _popupButton.ShowIconEffect(Math.Max(1, score / ScorePerIcon), score, doneCallback);
    }

    /// <summary>Opens the ranking, in place of one that is open. When the time is over it is the last one of this race.</summary>
    private void ShowLeaderBoardView(bool isLiveFirstOpen = false)
    {
        CloseLeaderBoardView();
        HideGuideView();
        _isLast = Active.CheckLivePeriodEnd();
        if (_isLast && UpdateAIScoreForLiveTime()) SaveRanking();
        // What can't be shown is closed, and paid, at once.
        _leaderBoardView = ObjectUtil.OpenView<RestaurantLeaderBoardView>(
            PATH_VIEW + nameof(RestaurantLeaderBoardView), missing: OnCloseLeaderBoardView);
        var (rank, pastRank) = (RankData.PlayerRank, RankData.PlayerPastRank);
        _leaderBoardView?.Init(new RestaurantLeaderBoardViewContext
        {
            RankCards = RankData.RankCards,
            PastRankCards = !_isLast && RankData.PlayerScore > 0 && rank < pastRank ? RankData.GetPastRankCards() : null,
            MultiplierDatas = RankData.MultiplierDatas,
            PlayerMultiplierIndex = RankData.PlayerMultiplierIndex,
            GetRemainingLiveTime = Active.GetRemainingLiveTime,
            IsOver = _isLast,
            IsLiveFirstOpen = isLiveFirstOpen,
            GetProfile = GetProfile,
            GetRewardData = place => _rewardManager?.GetRewardData(place),
            OnClose = OnCloseLeaderBoardView,
            OnShowGuide = ShowGuideView,
        });
    }

    private static ProfileInst? GetProfile(RankCardData card) => card.IsPlayerCard
        ? PlayerInfoManager.Instance.ProfileInst
        : PlayerInfoManager.Instance.CreateProfileInst(card.SkinID, card.FrameID, card.SkinType);

    private void OnCloseLeaderBoardView()
    {
        if (!_isLast) CloseLeaderBoardView();
        else if (IsLive) EndLive();
    }

    // Recorded first, so that nothing can be won twice. From then on the dispatcher owes the reward until it is paid.
    private void EndLive()
    {
        int rank = RankData.PlayerRank;
        _isPaying = true;
        Active.SetUserEndLiveDateTime(rank, _rewardManager?.GetRewardData(rank));
        _rewardManager?.OnClaim(rank, () =>
        {
            CloseLeaderBoardView();
            if (!_popupButton.IsGone()) _popupButton.Transform.Parent?.SceneObject.SetActive(false);
            _isPaying = false;
        });
    }

    private void CloseLeaderBoardView()
    {
        if (IsRankingOpen) RankData.SetPlayerPastDataToCurData();
        TemporaryViewHelper.FadeAway(_leaderBoardView);
        _leaderBoardView = null;
    }

    private void ShowGuideView()
    {
        if (!_guideView.IsGone()) return;
        _guideView = ObjectUtil.OpenView<RestaurantGuideView>(PATH_VIEW + nameof(RestaurantGuideView));
        if (_guideView is null) return;
        _guideView.Init(HideGuideView, RankData.MultiplierDatas);
        CurrencyHUDManager.Instance.Apply(EHUDState.Show_Shortcut_Off_Setting_Off, nameof(RestaurantGuideView));
    }

    private void HideGuideView()
    {
        if (_guideView.IsGone()) return;
        CurrencyHUDManager.Instance.Revert(nameof(RestaurantGuideView));
        TemporaryViewHelper.FadeAway(_guideView);
        _guideView = null;
    }
}
