/*
 * Makes up faces, a reward track and a page for the achievement samples, with texts and a frame
 * from the game's tables but without anybody's progress. Page lists the number of each event type
 * as a group and turns it back into the type when it asks Of for the face, so a group here must be
 * the value of an event type. The tables are read on each call, so they must be loaded by then.
 */
using Coilrun.Achievement;
using Ostrel.Statics;

namespace Samples.Coilrun.Achievement;

/// <summary>Achievements of every kind in every state, with large numbers.</summary>
internal static class SampleAchievements
{
    public static AchievementTrackFace Track
    {
        get
        {
            // The frames are set up from their table first, because the list is read right after;
            // index 5 needs at least six of them.
            FrameData.Init(DataBase.GetValuesToList<FrameData>(DataBase.TYPE_BY.ID));
            var frame = FrameData.GetFrameList()[5];
            var reward = new AchievementReward { step = 24, need_point = 1950, reward_type = (int)EGlobalRewardType.TargetFrame, reward_value = frame.ID };
            return new AchievementTrackFace(1890, 1810, reward, CanClaim: false, IsAllClaimed: false);
        }
    }

    public static AchievementViewContext Page => new()
    {
        Groups = [.. AllEvents.Select(static type => (int)type)],
        GetFace = static group => Of((EAchievementEvent)group),
        GetTrack = static () => Track,
        OnOpened = static () => { },
        OnSeen = static _ => { },
        ClaimListReward = static (_, _, _) => { },
        ClaimPointRewards = static _ => { },
        ShortCut = static _ => { },
    };

    private static IEnumerable<EAchievementEvent> AllEvents => Enum.GetValues<EAchievementEvent>().Where(static type => type != EAchievementEvent.Unknown);

    public static AchievementFace Of(EAchievementEvent type)
    {
        // The state follows from the number of the type alone: 3 gives Claimable, 20 Locked, and
        // one that isn't listed, such as 7, Progress.
        var state = (int)type switch
        {
            2 or 3 => EAchievementPanelState.Claimable,
            20 => EAchievementPanelState.Locked,
            5 or 6 => EAchievementPanelState.Completed,
            _ => EAchievementPanelState.Progress,
        };
        // First throws if no row has this type, so each type that is shown needs one in the table.
        var text = DataBase.GetValuesToList<AchievementData>(DataBase.TYPE_BY.ID).First(row => row.EventType == type).desc;
        var row = new AchievementData
        {
            unique_id = (int)type, group_id = (int)type, acheive_event_type = (int)type, step = 10, desc = text, condition_value = 88_000_000,
            reward_type = (int)EGlobalRewardType.Gem, reward_achv_point = 95, target_coordinate = (int)ETargetViewType.Lobby,
        };
        return new AchievementFace(row, state, 44_444_444, 88_888, IsNew: type == EAchievementEvent.Die);
    }
}
