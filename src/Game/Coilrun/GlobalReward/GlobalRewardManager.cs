using Engine;
using Engine.UI;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.GlobalReward;

/// <summary>Every reward that a feature promises is shown and granted here.</summary>
public sealed partial class GlobalRewardManager : SingletonBase<GlobalRewardManager>
{
    public const string PATH_GLOBAL_REWARD_VIEW = "GlobalReward/GlobalRewardView";
    public const string PATH_GLOBAL_REWARD_VIEW_EXTRA = "GlobalReward/GlobalRewardView_Extra";
    public const string PATH_REWARD_INFO_POPUP = "GlobalReward/RewardInfoPopup";
    public const string PATH_BOX_OPEN_VIEW = "GlobalReward/BoxOpenView";

    private const int EXTRA_REWARD_VIEW_COUNT = 8;

    private static readonly LogClassPrinter Printer = new("GlobalRewardManager", "#333333");

    private readonly OwedRewards _owed = new();
    private RewardInfoPopup? _infoPopup;

    /// <summary>
    /// Shows a list of rewards and grants it when the player closes the view. Should the game end before, the next start does both.
    /// </summary>
    /// <param name="instList">Equal ones are shown as one.</param>
    /// <param name="sourceInfo">What gives them.</param>
    /// <param name="doneCallback">Called when all is granted and the view has gone; never for an empty list.</param>
    /// <param name="ignoreReward">Only shows them, for who grants by himself.</param>
    /// <param name="hideValue">Leaves out the amounts.</param>
    /// <param name="onGetEachReward">
    /// Called before each grant. Who asks for it keeps an account of his own, and none is kept here for the next start.
    /// </param>
    public void ShowRewardView(
        IReadOnlyList<GlobalRewardInst>? instList,
        SourceInfo sourceInfo,
        Action? doneCallback = null,
        bool ignoreReward = false,
        bool hideValue = false,
        Action? onGetEachReward = null)
    {
        if (instList is not { Count: > 0 })
        {
            Printer.Error("ShowRewardView", "GlobalRewardManager 보상 데이터가 없습니다.");
            return;
        }

        var rewards = Merge(instList);
        var grant = ignoreReward ? null : PrepareGrant(rewards, sourceInfo, onGetEachReward);
        OpenRewardView(rewards, sourceInfo, hideValue, grant, doneCallback);
    }

    /// <summary>
    /// Opens a box and then shows and grants what it held, as <see cref="ShowRewardView"/> does. Nobody is called for an empty
    /// list or a box of unknown type.
    /// </summary>
    public void ShowBoxOpenView(
        ERewardBoxType boxType,
        IReadOnlyList<GlobalRewardInst>? instList,
        SourceInfo sourceInfo,
        Action? doneCallback = null,
        Action? onGetReward = null)
    {
        if (IsUnknown(boxType, sourceInfo)) return;
        if (instList is not { Count: > 0 })
        {
            Printer.Error("ShowBoxOpenView", "GlobalRewardManager 보상 데이터가 없습니다.");
            return;
        }

        var rewards = Merge(instList);
        var grant = PrepareGrant(rewards, sourceInfo, onGetReward);
        void ShowContents() => OpenRewardView(rewards, sourceInfo, hideValue: false, grant, doneCallback);
        ObjectUtil.OpenView<BoxOpenView>(PATH_BOX_OPEN_VIEW, missing: ShowContents)?.Init(boxType, ShowContents);
    }

    /// <summary>The same with what the table draws for a group. One without rows has nothing to open, and it is done.</summary>
    public void ShowBoxOpenView(
        ERewardBoxType boxType, int globalBoxID, SourceInfo sourceInfo, Action? doneCallback = null, Action? onGetReward = null)
    {
        if (IsUnknown(boxType, sourceInfo)) return;
        if (DrawBox(globalBoxID) is { } contents) ShowBoxOpenView(boxType, contents, sourceInfo, doneCallback, onGetReward);
        else doneCallback?.Invoke();
    }

    /// <summary>Shows and grants what the player is still owed: by an earlier run that ended, or by a store that was late.</summary>
    /// <param name="done">Called when nothing is left, at once if there was nothing.</param>
    public void ShowPending(Action? done)
    {
        if (_owed.TakeForLater() is not { } owed) done?.Invoke();
        else OpenRewardView([.. owed.Rewards], owed.Source, hideValue: false, GrantNextOf(owed), () => ShowPending(done));
    }

    /// <summary>Lets a bubble tell what a reward holds. It leaves with the next touch.</summary>
    /// <param name="instList">What it holds.</param>
    /// <param name="rectTF">What the bubble points at.</param>
    /// <param name="parentTF">The view in which it hangs.</param>
    public void ShowInfoPopup(IReadOnlyList<GlobalRewardInst> instList, RectTransform rectTF, RectTransform parentTF)
    {
        RemoveInfoPopup();
        if (ObjectUtil.OpenView<RewardInfoPopup>(PATH_REWARD_INFO_POPUP, parentTF) is not { } popup) return;
        _infoPopup = popup;
        // Whoever kept it would keep the view in which it hung.
        popup.Gone += () =>
        {
            if (_infoPopup == popup) _infoPopup = null;
        };
        if (instList is [var only]) popup.Show(GlobalRewardUtil.GetInfoText(only), rectTF, parentTF);
        else popup.Show([.. instList.Select(GlobalRewardUtil.GetInfoFace)], rectTF, parentTF);
    }

    public void ShowInfoPopup(int globalBoxID, RectTransform rectTF, RectTransform parentTF)
    {
        if (DrawBox(globalBoxID) is { } contents) ShowInfoPopup(contents, rectTF, parentTF);
    }

    public void HideInfoPopup()
    {
        if (RemoveInfoPopup()) Printer.Log("HideInfoPopup", "보상 정보 팝업을 강제로 숨김니다.");
    }

    private static bool IsUnknown(ERewardBoxType boxType, SourceInfo sourceInfo)
    {
        if (boxType != ERewardBoxType.Unknown) return false;
        Printer.Error("ShowBoxOpenView", $"{sourceInfo.Source} {boxType}타입의 박스 타입은 없습니다.");
        return true;
    }

    private static List<GlobalRewardInst>? DrawBox(int globalBoxID)
    {
        if (GlobalBoxRewardData.GetDataList(globalBoxID) is { Count: > 0 } rows)
            return [.. rows.Select(static row => GlobalRewardInst.CreateRangeReward(row.RewardType, row.value_min, row.value_max))];
        Printer.Error("GetBoxDataList", $"id: {globalBoxID} 공용 박스 데이터가 없습니다.");
        return null;
    }

    // What is drawn by chance stays by itself: each is another skin, to be seen and granted on its own.
    private static List<GlobalRewardInst> Merge(IEnumerable<GlobalRewardInst> rewards) =>
    [
        .. rewards
            .Select(static (reward, index) => (reward, index))
            .GroupBy(
                static one => (one.reward.RewardType, one.reward.Identifier, Draw: one.reward.IsDrawn ? one.index : 0),
                static one => one.reward)
            .Select(static equal => GlobalRewardInst.CreateRawReward(
                equal.Key.RewardType, equal.Sum(static reward => reward.Value), equal.Key.Identifier)),
    ];

    private static void OpenRewardView(
        List<GlobalRewardInst> rewards, SourceInfo sourceInfo, bool hideValue, Action<GlobalRewardInst, Action>? grant, Action? done)
    {
        string path = rewards.Count > EXTRA_REWARD_VIEW_COUNT ? PATH_GLOBAL_REWARD_VIEW_EXTRA : PATH_GLOBAL_REWARD_VIEW;
        void GrantAll(Action granted) => GrantFrom(0, rewards, grant, granted);
        ObjectUtil.OpenView<GlobalRewardView>(path, missing: () => GrantAll(() => done?.Invoke()))?.Init(new RewardViewContext
        {
            IsShop = sourceInfo.Source == ECurrencySource.Shop,
            Rewards = [.. rewards.Select(reward => GlobalRewardUtil.GetFace(reward, hideValue))],
            OnClaim = GrantAll,
            OnGone = done,
        });
    }

    // One after another: a skin that is revealed must be seen before the next one comes.
    private static void GrantFrom(
        int index, List<GlobalRewardInst> rewards, Action<GlobalRewardInst, Action>? grant, Action granted)
    {
        if (grant is null || index == rewards.Count) granted();
        else grant(rewards[index], () => GrantFrom(index + 1, rewards, grant, granted));
    }

    private Action<GlobalRewardInst, Action> PrepareGrant(
        List<GlobalRewardInst> rewards, SourceInfo sourceInfo, Action? onGetEachReward)
    {
        if (onGetEachReward is null) return GrantNextOf(_owed.Add(rewards, sourceInfo));
        return (reward, granted) =>
        {
            onGetEachReward();
            GetReward(reward, sourceInfo, granted);
        };
    }

    private Action<GlobalRewardInst, Action> GrantNextOf(OwedReward owed) => (_, granted) => GrantOwed(owed, granted);

    private bool RemoveInfoPopup()
    {
        if (_infoPopup.IsGone()) return false;
        _infoPopup.ForcedHide();
        _infoPopup = null;
        return true;
    }
}
