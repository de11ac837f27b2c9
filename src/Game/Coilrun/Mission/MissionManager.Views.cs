/*
 * Opens and closes the two mission screens and hands over chapter rewards. Refresh leads into
 * RefreshChapter and RefreshView: once no mission is left, Co_RefreshChapter shows a check and
 * opens the road to unlock the reward. The road then calls GetChapterReward, which pays, moves the
 * counters in _data and refreshes again, so that the next missions are in place when
 * HideChapterView uncovers the list. _missionView and _chapterView hold the open screens and keep
 * a second one from being opened.
 */
using System.Collections;
using Coilrun.CurrencyHUD;
using Coilrun.GlobalReward;
using Coilrun.Lobby;
using Coilrun.Skin;
using Coilrun.SkinShop;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Engine.UI;
using Ostrel.BuildTools;
using Ostrel.Core;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Mission;

/// <summary>The list of missions, and the road of chapters that opens when one is finished.</summary>
public sealed partial class MissionManager
{
    private const string PATH_MISSION_VIEW = "Mission/MissionView";
    private const string PATH_CHAPTER_VIEW = "Mission/MissionChapterView";
    private const float BeforeCheck = 0.5f; // seconds
    private const float CheckTime = 1;

    private MissionView? _missionView;
    private MissionChapterView? _chapterView;

    /// <param name="parent">The place for the list.</param>
    public void Show(Transform? parent)
    {
        if (!_isInited || !_missionView.IsGone()) return;
        _missionView = ObjectUtil.OpenView<MissionView>(PATH_MISSION_VIEW, parent);
        if (_missionView is null) return;
        (_missionView.Transform as RectTransform)?.SetFullStretch();
        // From the list the road opens only to look around. The reset is offered in developer
        // builds alone.
        _missionView.Init(() => ShowChapterView(open: false), BuildSetting.IS_DEV ? Reset : null);
        // Must follow the opening, as it fills the new list, and precede the check of
        // IsClaimMission, as it may add missions that are done already.
        Refresh();
        // What follows guides a player who hasn't taken a reward yet.
        if (CompletedMissionViewShowCount > 0) return;
        if (IsClaimMission) _missionView.ActivePanelGuide(true);
        else LobbyManager.Instance.GuideHome();
        AnalyticsHelper.Mission.SendEvent_Mission_Onboarding(1);
    }

    public void Hide()
    {
        if (!_isInited || _missionView.IsGone()) return;
        if (CompletedMissionViewShowCount == 1) AnalyticsHelper.Mission.SendEvent_Mission_Onboarding(2);
        ObjectUtil.SafeDestroy(_missionView);
        _missionView = null;
    }

    private void RefreshChapter()
    {
        // Refresh has just filled the free places, so an empty dictionary means that the whole
        // chapter is done. The routine runs on App and not on the list, so it goes on if the list
        // is closed meanwhile.
        if (_missionDict.Count == 0) App.Coroutine(Co_RefreshChapter());
        else _missionView?.ActiveCheck(false);
    }

    private IEnumerator Co_RefreshChapter()
    {
        // Keeps the player from touching anything during the 1.5 seconds until the road opens.
        var blocker = TemporaryViewHelper.CreateTouchBlocker();
        yield return CoroutineUtil.WaitForSeconds(BeforeCheck);
        if (!_missionView.IsGone()) _missionView.ActiveCheck(true);
        yield return CoroutineUtil.WaitForSeconds(CheckTime);
        ShowChapterView(open: true);
        AnalyticsHelper.Mission.SendEvent_Mission_ChapterStart(_data.Chapter);
        TemporaryViewHelper.CloseTouchBlocker(blocker);
    }

    /// <summary>
    /// Does nothing while the list is closed. Counts the finished rows of this chapter only, as
    /// CompletedID holds those of earlier chapters, too.
    /// </summary>
    private void RefreshView(IMissionChapterData chapter, List<MissionData> rows) => _missionView?.Refresh(new MissionViewContext(
        FaceOf(chapter),
        LastChapter,
        rows.Count(row => _data.CompletedID.Contains(row.unique_id)),
        rows.Count,
        [.. _missionDict.Values],
        CompleteMission));

    /// <summary>
    /// A null number marks a bonus chapter, by which the road picks its panel. Only a skin has a
    /// grade, and only a box has something to tell when tapped.
    /// </summary>
    private static ChapterFace FaceOf(IMissionChapterData chapter) => new(
        chapter.IsBonus ? null : chapter.Chapter,
        chapter.RewardType,
        MissionUtil.GetSprite(chapter.RewardType, chapter.RewardIdentifier),
        chapter.RewardType == EMissionRewardType.Skin
            ? SkinManager.Instance.GetSkinItem(chapter.RewardIdentifier)?.Grade ?? ESkinGrade.Unknown
            : ESkinGrade.Unknown,
        chapter.RewardType == EMissionRewardType.Box
            ? (box, view) => GlobalRewardManager.Instance.ShowInfoPopup(chapter.RewardIdentifier, box, view)
            : null);

    /// <param name="open">The player has finished his chapter: he travels there and gets its reward. Otherwise he only looks around.</param>
    private void ShowChapterView(bool open)
    {
        if (!_chapterView.IsGone()) return;
        _chapterView = ObjectUtil.OpenView<MissionChapterView>(PATH_CHAPTER_VIEW);
        if (_chapterView is null) return;
        IEnumerable<IMissionChapterData> chapters = MissionChapterData.GetDataList();
        // Only the bonus chapter whose turn it is joins the road, after the last numbered one.
        if (CurrentBonusChapter is { } bonus) chapters = chapters.Append(bonus);
        var traveller = SkinShopManager.Instance.GetEquippedSkinItem()?.Thumbnail;
        _chapterView.Init(new MissionRoadContext([.. chapters.Select(FaceOf)], _data.Chapter, traveller, HideChapterView, GetChapterReward));
        // HideChapterView reverts this under the same name, so the two must stay alike.
        CurrencyHUDManager.Instance.Apply(EHUDState.Hide, "MissionManager");
        if (!open) return;
        // Only after Init, which creates the panel that is looked up here.
        _chapterView.Open(_data.Chapter);
        Printer.Log("ShowMissionChapterView", "챕터 보상을 받습니다.");
    }

    private void HideChapterView()
    {
        // Reached from the close button, after a reward and after errors; a repeated call must not
        // revert the currency display twice.
        if (_chapterView.IsGone()) return;
        TemporaryViewHelper.FadeAway(_chapterView);
        // Cleared at once, so that the road can be opened again without waiting for the fade.
        _chapterView = null;
        _missionView?.ActivePanelGuide(false);
        _missionView?.OnReturned();
        CurrencyHUDManager.Instance.Revert("MissionManager");
    }

    private void GetChapterReward(bool isBonus)
    {
        if ((isBonus ? CurrentBonusChapter : MissionChapterData.GetData(_data.Chapter)) is not { } chapter)
        {
            Printer.Error("RefreshMission", $"Chapter: {_data.Chapter} BonusOrder: {_data.BonusOrder} 미션 그룹 데이터가 없습니다.");
            HideChapterView();
            return;
        }

        Printer.Log("RefreshMission", $"Chapter: {_data.Chapter} Bonus: {isBonus} 미션 그룹의 보상을 얻습니다.");
        // Before the counters move, so that the source names the chapter that was finished.
        Pay(chapter, new SourceInfo(ECurrencySource.Mission, "Chapter", _data.Chapter));
        if (isBonus)
        {
            // BonusChapter keeps counting for CompletedChapterCount, while BonusOrder is a place
            // in the table and starts over at its end. Chapter stays where it is.
            _data.BonusChapter++;
            _data.BonusOrder++;
        }
        else
        {
            _data.Chapter++;
        }

        _dirty = true;
        // Before Refresh: a bonus chapter that comes round again would still have its missions
        // marked as completed, and would count as finished at once.
        if (_data.Chapter > LastChapter) ResetBonusMission();
        AnalyticsHelper.Mission.SendEvent_Mission_ChapterComplete(_data.Chapter);
        UserDataManager.Achievement.OnDataChanged(EAchievementEvent.CompleteMissionChapter);
        Refresh();
    }

    // It is his before he sees it: the chapter is over, and nobody would pay it again.
    private void Pay(IMissionChapterData chapter, SourceInfo source)
    {
        switch (chapter.RewardType)
        {
            case EMissionRewardType.Skin:
                SkinShopManager.Instance.ShowSkinRewardView_Immediate(chapter.RewardIdentifier, source, HideChapterView);
                break;
            case EMissionRewardType.Box:
                GlobalRewardManager.Instance.ShowBoxOpenView(ERewardBoxType.Mega, chapter.RewardIdentifier, source, HideChapterView);
                break;
            default:
                Printer.Error("GetReward", $"{chapter.RewardType} 타입의 보상은 없습니다.");
                // Open has hidden the close button, so without this the player couldn't leave the
                // road.
                HideChapterView();
                break;
        }
    }
}
