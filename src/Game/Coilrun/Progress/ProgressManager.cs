using System.Collections;
using Coilrun.CurrencyHUD;
using Coilrun.GlobalReward;
using Coilrun.Skin;
using Coilrun.Upgrade;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Ostrel.Core;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Progress;

/// <summary>Rewards on the way to a stage's boss. What is left of them when he is beaten comes by itself, and then the next stage.</summary>
public sealed class ProgressManager : SingletonBase<ProgressManager>
{
    private const string PATH_PROGRESS_VIEW = "Progress/ProgressView";
    private const string PATH_PROGRESS_REWARD_VIEW = "Progress/ProgressRewardView";
    private const float BeforeRoulette = 0.5f; // seconds, after the last coin has landed

    private static readonly LogClassPrinter Printer = new("ProgressManager", "#522837");
    private static readonly SaveFile<ProgressState> Saved = new("Progress_Data");

    private readonly ProgressState _state = Saved.Load();
    private IReadOnlyList<ProgressRewardGroup> _rewardGroupList = [];
    private Transform? _viewParent;
    private ProgressView? _progressView;
    private Routine? _coPromote;

    /// <summary>The one whose track is shown. It lags behind the player's until he has seen what he won.</summary>
    public int Stage => _state.Stage;

    /// <summary>The player's best level on his stage.</summary>
    public int MaxLevel => Math.Max(1, UserDataManager.Stage.StageMaxLevel);

    /// <summary>The last match was won.</summary>
    public bool IsStageBossClear { get; private set; }

    /// <summary>The player has won a stage, and <see cref="Show"/> will bring him his prizes.</summary>
    public bool HasPrizes => Stage != UserDataManager.Stage.StageNumber;

    public EProgressRewardState RewardState => Track.RewardState;

    /// <summary>A finger points at the first reward.</summary>
    public bool IsGuideShown => _progressView is { IsGuideShown: true };

    private ProgressTrack Track => new(
        Stage, _rewardGroupList, _state.Progression, UserDataManager.Stage.StageMaxLevel, IsStageBossClear) { IsBeaten = HasPrizes };

    public void Init(Transform viewParent)
    {
        _viewParent = viewParent;
        if (Saved.Exists) Printer.Log("Load", "불러오기에 성공했습니다.");
        _rewardGroupList = GetRewardGroupList(Stage);
        if (_state.Settle(_rewardGroupList, static reward => OwedRewards.CountOf(reward.RewardType))) Save();
    }

    public void SetStageBossClearFlag(bool isStageBossClear) => IsStageBossClear = isStageBossClear;

    /// <summary>Before the lobby is uncovered. Without news the track stays hidden until <see cref="Show"/>.</summary>
    public void Prepare()
    {
        if (FindView() is not { } view) return;
        view.Refresh(Track);
        view.SetVisible(HasPrizes);
    }

    /// <summary>Shows the track. After a victory the player gets what is left on it, and sees the next stage.</summary>
    /// <param name="promoteField">Changes the ground from one stage to another and calls back.</param>
    /// <param name="doneCallback">Called when he has seen it all.</param>
    public void Show(Action<int, int, Action> promoteField, Action doneCallback)
    {
        if (FindView() is not { } view)
        {
            doneCallback();
            return;
        }

        view.Refresh(Track);
        int newStage = UserDataManager.Stage.StageNumber;
        if (newStage != Stage)
        {
            App.SwapCoroutine(ref _coPromote, Co_ShowPromote(newStage, promoteField, doneCallback));
            return;
        }

        view.FadeIn(doneCallback);
        TryShowGuide(view);
    }

    /// <summary>Goes to the player's stage at once, and pays nothing for those before it.</summary>
    public void SkipReward()
    {
        App.ReleaseCoroutine(ref _coPromote);
        IsStageBossClear = false;
        if (HasPrizes) GoToStage(UserDataManager.Stage.StageNumber);
    }

    private static List<ProgressRewardGroup> GetRewardGroupList(int stage)
    {
        if (ProgressData.GetDataList(stage) is not { Count: > 0 } boxes)
        {
            Printer.Log("GetRewardInstList", $"스테이지:{stage} 데이터가 없습니다.");
            return [];
        }

        if (StageData.GetData(stage) is not { } row)
        {
            Printer.Error("GetRewardInstList", $"스테이지:{stage} 데이터가 없습니다.");
            return [];
        }

        int bossSkinID = StageThemeData.GetData(stage)?.boss_skin_id ?? 0;
        return [.. boxes.Select((box, i) => box.ToProgressRewardGroup(row.boss_level, i, bossSkinID))];
    }

    private ProgressView? FindView()
    {
        if (!_progressView.IsGone()) return _progressView;
        _progressView = ObjectUtil.OpenView<ProgressView>(PATH_PROGRESS_VIEW, _viewParent);
        _progressView?.Init(new ProgressViewContext(
            OnClickBox,
            GlobalRewardManager.Instance.ShowInfoPopup,
            GlobalRewardManager.Instance.HideInfoPopup,
            static skinID => SkinManager.Instance.GetSkinItem(skinID)?.Portrait));
        return _progressView;
    }

    private void GoToStage(int stage)
    {
        _state.GoToStage(stage);
        _rewardGroupList = GetRewardGroupList(stage);
        Save();
    }

    private void Save()
    {
        if (Saved.Save(_state)) Printer.Log("Save", "저장에 성공했습니다.");
    }

    // Whoever never took a reward is shown the first one.
    private void TryShowGuide(ProgressView view)
    {
        bool isFirst = !_state.IsGuideDone && Stage == 1 && _state.Progression == 0;
        if (isFirst && _rewardGroupList is [var first, ..] && MaxLevel >= first.Level) view.ShowGuide(first.Index);
    }

    /// <summary>Points at nothing until the player comes home again.</summary>
    public void SuspendGuide() => _progressView?.HideGuide();

    private void HideGuide()
    {
        _progressView?.HideGuide();
        _state.IsGuideDone = true;
    }

    private void OnClickBox(ProgressRewardGroup rewardGroup)
    {
        AnalyticsHelper.SendCustomEvent_ProgressionBoxClick(MaxLevel, rewardGroup.Index + 1);
        ShowReward(getAll: false, () =>
        {
            _progressView?.Refresh(Track);
            UpgradeManager.Instance.TryShowFirstGuide();
        });
    }

    /// <param name="getAll">Also what the player hasn't reached: he has beaten the boss.</param>
    /// <param name="doneCallback">Called when he has it all.</param>
    private void ShowReward(bool getAll, Action doneCallback)
    {
        HideGuide();
        int progression = _state.Progression, count = _rewardGroupList.Count;
        if (progression >= count)
        {
            Printer.Log("ShowReward", $"{progression} >= {count} 이미 보상을 전부 받았습니다.");
            doneCallback();
            return;
        }

        IReadOnlyList<ProgressRewardGroup> claim = getAll ? [.. _rewardGroupList.Skip(progression)] : Track.Claimable;
        if (claim.Count == 0)
        {
            Printer.Error("GetReward", $"보상 그룹이 하나도 없습니다. 현재 프로그레스:{progression}");
            doneCallback();
            return;
        }

        void Grant() => App.Coroutine(Co_GetReward(claim, doneCallback));
        // What can't be shown stays on the track, but that of a beaten stage would be lost there.
        var view = ObjectUtil.OpenView<ProgressRewardView>(PATH_PROGRESS_REWARD_VIEW, missing: getAll ? Grant : doneCallback);
        view?.Init(_state.WithoutPaid(claim), _progressView, _viewParent, Grant);
    }

    private IEnumerator Co_GetReward(IReadOnlyList<ProgressRewardGroup> claim, Action doneCallback)
    {
        var waiter = new CoroutineWaiter();
        var rewards = _state.WithoutPaid(claim).SelectMany(static group => group.InstList).ToList();
        if (rewards.Count == 0) _state.EndClaim(claim.Count);
        foreach (var reward in rewards)
        {
            if (reward.RewardType == EGlobalRewardType.Skin_Slot) yield return Co_WaitForRoulette();
            GlobalRewardManager.Instance.GetReward(
                reward,
                new SourceInfo(ECurrencySource.Progress),
                () =>
                {
                    _state.OnPaid(claim);
                    Save();
                    waiter.Signal();
                },
                new SkinDraw(_state.Drawn, Save));
            yield return waiter.Wait();
        }

        doneCallback();
    }

    // Nobody may start a match in this moment.
    private static IEnumerator Co_WaitForRoulette()
    {
        var blocker = TemporaryViewHelper.CreateTouchBlocker();
        yield return CoroutineUtil.WaitWhile(static () => Payout.IsInFlight);
        yield return CoroutineUtil.WaitForSeconds(BeforeRoulette);
        TemporaryViewHelper.CloseTouchBlocker(blocker);
    }

    private IEnumerator Co_ShowPromote(int newStage, Action<int, int, Action> promoteField, Action doneCallback)
    {
        yield return CoroutineWaiter.Call(done => ShowReward(getAll: true, done));
        // Written before the ground turns: whoever leaves meanwhile has seen all that he won.
        int oldStage = Stage;
        GoToStage(newStage);
        yield return CoroutineWaiter.Call(done => promoteField(oldStage, newStage, done));
        if (FindView() is { } view)
        {
            view.Refresh(Track);
            yield return CoroutineWaiter.Call(view.Highlight);
        }

        IsStageBossClear = false;
        doneCallback();
    }
}
