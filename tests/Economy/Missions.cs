/*
 * Keeps up to three missions of the current chapter active and pays for those that are done. Take
 * fills the free places, pays one finished mission and starts again, so a single call can run
 * through several missions and on into the next chapter. It returns once no active mission is
 * done.
 */
using Coilrun.GlobalEvent;
using Coilrun.GlobalReward;
using Coilrun.Mission;
using Coilrun.SkinShop;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;

namespace Economy;

/// <summary>Works on three missions of a chapter at a time and takes what is done.</summary>
internal sealed class Missions
{
    private const int AtATime = 3;

    private readonly List<Task> _active = [];
    private Queue<MissionData> _waiting = new();

    /// <summary>
    /// Counts finished chapters, while the table starts at 1, hence the + 1 in Chapter. After the
    /// road the bonus chapters go round: if there are 4, the first returns once RoadLength + 4 are
    /// done.
    /// </summary>
    public int Chapters { get; private set; }

    /// <summary>On which he works.</summary>
    public IMissionChapterData Chapter => Chapters < RoadLength
        ? MissionChapterData.GetData(Chapters + 1)!
        : MissionBonusChapterData.GetDataList()[(Chapters - RoadLength) % MissionBonusChapterData.GetDataList().Count];

    private static int RoadLength => MissionChapterData.LastChapter;

    /// <returns>How many missions were done.</returns>
    public int Take()
    {
        int done = 0;
        while (true)
        {
            Fill();
            if (_active.Find(static task => task.IsDone) is not { } task) return done;
            done++;
            _active.Remove(task);
            Pay(GlobalRewardInst.CreateCommonReward((EGlobalRewardType)task.Row.reward_type, task.Row.reward_value));
            if (_active.Count + _waiting.Count > 0) continue;
            EndChapter();
        }
    }

    private static void Pay(GlobalRewardInst reward) =>
        GlobalRewardManager.Instance.GetReward(reward, new SourceInfo(ECurrencySource.Mission));

    private void Fill()
    {
        // Nothing active and nothing waiting means a new chapter, whose missions are loaded in the
        // order of the table.
        if (_active.Count + _waiting.Count == 0) _waiting = new(MissionData.GetDataList(Chapter.MissionGroup)!);
        // An accumulating mission counts from 0, others from the value when they become active.
        // With 40 events so far and 10 wanted, the first is done at once, the second at 50.
        while (_active.Count < AtATime && _waiting.TryDequeue(out var row))
            _active.Add(new Task(row, row.is_accum ? 0 : GlobalEventManager.GetAccumValue(row.EventType)));
    }

    private void EndChapter()
    {
        // Has to be read before Chapters goes up, or the reward would be that of the next chapter.
        var (chapter, source) = (Chapter, new SourceInfo(ECurrencySource.Mission));
        Chapters++;
        if (chapter.RewardType == EMissionRewardType.Skin) SkinShopManager.Instance.ShowSkinRewardView_Immediate(chapter.RewardIdentifier, source, null);
        else GlobalRewardManager.Instance.ShowBoxOpenView(ERewardBoxType.Mega, chapter.RewardIdentifier, source);
    }

    private sealed record Task(MissionData Row, long Before)
    {
        public bool IsDone => GlobalEventManager.GetAccumValue(Row.EventType) - Before >= Row.condition_value;
    }
}
