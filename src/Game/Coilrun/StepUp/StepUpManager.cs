using Coilrun.GlobalReward;
using Coilrun.Lobby;
using Coilrun.SkinShop;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Ostrel.BuildTools;
using Ostrel.Core;
using Ostrel.LaunchOps.Ads;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.StepUp;

/// <summary>
/// A ladder of gifts, a new one each day and a video for each step. Above it waits a large gift, for which videos watched
/// elsewhere count too.
/// </summary>
public sealed partial class StepUpManager : SingletonBase<StepUpManager>, ILobbyOffer
{
    private const string VIEW_PATH = "StepUp/StepUpView";
    private const string PATH_BUTTON = "StepUp/StepUpButton";

    private static readonly LogClassPrinter Printer = new("StepUpManager", "#55C4FF");
    private static readonly SaveFile<StepUpState> Saved = new("StepUp_SaveData");

    private readonly StepUpState _state = Saved.Load();
    private StepUpView? _view;
    private StepUpButton? _button;

    /// <summary>The player has taken a step before.</summary>
    public bool GuideDone => _state.GuideDone;

    /// <summary>Videos that count for the large gift.</summary>
    public int MainStepUpProgression => _state.MainProgression;

    /// <summary>Steps that he took of today's ladder.</summary>
    public int SubStepUpProgression => _state.SubProgression;

    bool ILobbyFeature.IsUnlocked => GuideDone;

    // Not the game's own clock: the countdown is one that the player can compare with his.
    private static DateTime Now => Host.Current.Clock.LocalNow;

    public void Init() => LobbyManager.Instance.Add(ELobbyButtonType.StepUp, this);

    public IOpenButton? TryGetButton(Transform parent, Func<bool> isEnterDone)
    {
        if (_button.IsGone())
        {
            _button = ObjectUtil.OpenView<StepUpButton>(PATH_BUTTON, parent);
            _button?.Init(Show);
        }

        _button?.ShowRedDot(!GuideDone);
        return _button?.Body;
    }

    /// <summary>Opens the ladder, with a new one if it is time for it.</summary>
    public void Show()
    {
        CreateView();
        if (_view.IsGone()) return;
        RefreshView(immediate: true);
        UserDataManager.Analytics.OnVisitSource(ESourceType.StepUp);
        AnalyticsHelper.Do_SendCustomEvent_StepupEnter();
    }

    public void Hide()
    {
        if (_view.IsGone()) return;
        TemporaryViewHelper.FadeAway(_view);
        _view = null;
        // On the ladder itself each step counts, so its own videos mustn't.
        AdsHelper.RewardedVideo.AddListner(OnSuccessRV);
    }

    /// <summary>Shows how far the player has come.</summary>
    /// <param name="immediate">Without the climb to the next step.</param>
    public void RefreshView(bool immediate)
    {
        if (_view.IsGone() || GetStepUpRecord(_state.DataID) is not { } record) return;
        _view.RefreshView(
            _state.MainProgression, record.MainInst.RVCount, _state.SubProgression, record.SubInstList.Count, immediate);
    }

    public void SkipOnboardingForCheat()
    {
        _state.GuideDone = true;
        Save();
    }

    /// <summary>A video that was watched elsewhere counts for the large gift.</summary>
    public void OnSuccessRV()
    {
        if (GetStepUpRecord(_state.DataID) is null) return;
        _state.MainProgression++;
        Save();
    }

    /// <summary>Today's ladder, drawn now if the last one has had its day.</summary>
    public StepUpRecord? RefreshData()
    {
        if (GetStepUpRecord(_state.DataID) is { } current && !StepUpRules.IsOver(current.RefreshDate, current.NextRefreshDate, Now))
            return current;
        int stage = UserDataManager.Stage.StageNumber;
        var rows = StepUpRewardData.GetDataList(stage);
        if (rows is null)
        {
            Printer.Log("RefreshData", $"Stage: {stage}에 대응하는 리워드 데이터가 없습니다. 마지막 Stage 데이터로 대체합니다.");
            rows = StepUpRewardData.GetLastDataList();
        }

        var picker = new WeightedRandomPicker<StepUpRewardData>();
        foreach (var row in rows ?? []) picker.Add(row, row.prob);
        _state.SubProgression = 0;
        _state.DataID = picker.RandomPick()?.id ?? 0;
        _state.RefreshDate = Now;
        if (GetStepUpRecord(_state.DataID) is not { } record)
        {
            Printer.Error("RefreshData", "스텝업 리워드 데이터가 없습니다.");
            return null;
        }

        Printer.Log("RefreshData", $"StepUpRecord 갱신된 시간: {record.RefreshDate} ~ 갱신될 시간: {record.NextRefreshDate}");
        Save();
        return record;
    }

    private void Save()
    {
        Saved.Save(_state);
        _button?.ShowRedDot(!GuideDone);
    }

    private void CreateView()
    {
        if (!_view.IsGone() || RefreshData() is not { } record) return;
        _view = ObjectUtil.OpenView<StepUpView>(VIEW_PATH);
        if (_view is null) return;
        _view.Init(new StepUpViewContext(
            record,
            SkinShopManager.Instance.GetEquippedSkinItem()?.Thumbnail,
            GetMainStepUpReward,
            ShowSubStepUpRV,
            GetSubStepUp,
            ShowRewardInfo,
            Hide,
            static () => Now,
            Reopen,
            Reset));
        AdsHelper.RewardedVideo.RemoveListner(OnSuccessRV);
        if (BuildSetting.IS_DEV) _view.ShowResetButton();
    }

    // A screen keeps the ladder with which it was opened.
    private void Reopen()
    {
        Hide();
        Show();
    }

    private void Reset()
    {
        _state.GuideDone = true;
        _state.DataID = 0;
        Reopen();
    }

    private StepUpRecord? GetStepUpRecord(int stepUpDataID)
    {
        if (StepUpRewardData.GetData(stepUpDataID) is not { } row)
        {
            Printer.Log("GetStepUpRecord", $"ID {stepUpDataID}에 해당하는 데이터가 없습니다.");
            return null;
        }

        if (row.MainRewardType == EStepUpRewardType.Unknown || row.sub_reward_group <= 0)
        {
            Printer.Error(
                "GetStepUpRecord",
                $"Main Reward Type: {row.MainRewardType} 혹은 Sub Reward Group: {row.sub_reward_group} 에 대응하는 데이터가 없습니다.");
            return null;
        }

        if (StepUpRewardConfig.GetData(row.MainRewardType) is not { } config)
        {
            Printer.Error("GetStepUpRecord", $"Main Reward Type: {row.MainRewardType}에 대응하는 데이터가 없습니다.");
            return null;
        }

        if (_state.RefreshDate == DateTime.MinValue) _state.RefreshDate = Now;
        return new StepUpRecord(
            CreateInst(config.id, row.MainRewardType, row.main_reward_value_min, row.main_reward_value_max, config.rv_count),
            GetSteps(row.sub_reward_group),
            _state.RefreshDate,
            StepUpRules.GetNextRefreshDate(_state.RefreshDate, RemoteConfig.DC_RESET_HOUR.RemoteConfigAsInt()));
    }

    // The first one is free until the player has taken one. What nobody can say the price of isn't offered.
    private List<StepUpRewardInst> GetSteps(int group) =>
    [
        .. (SubStepUpRewardData.GetDataList(group) ?? [])
            .Select(static row => (Row: row, Config: StepUpRewardConfig.GetData(row.RewardType)))
            .Where(static step => step.Config is not null)
            .Select((step, order) => CreateInst(
                step.Row.id,
                step.Row.RewardType,
                step.Row.reward_value_min,
                step.Row.reward_value_max,
                order == 0 && !GuideDone ? 0 : step.Config!.rv_count)),
    ];

    private static StepUpRewardInst CreateInst(int id, EStepUpRewardType type, int least, int most, int rvCount)
    {
        return new StepUpRewardInst(id, type, Settle(most), Settle(least), rvCount);

        long Settle(int value) => type switch
        {
            EStepUpRewardType.Coin_UpgradeBased => GlobalRewardInst.CreateCommonReward(EGlobalRewardType.Coin_UpgradeBased, value).Value,
            EStepUpRewardType.Coin_StageBased => GlobalRewardInst.CreateCommonReward(EGlobalRewardType.Coin_StageBased, value).Value,
            _ => value,
        };
    }
}
