/*
 * Builds the chapters and missions that the mission samples share, with callbacks that do nothing.
 */
using Coilrun.Mission;
using Coilrun.Skin;
using Ostrel.Statics;

namespace Samples.Coilrun.Mission;

/// <summary>Chapters and missions of all kinds.</summary>
internal static class MissionSamples
{
    public static ChapterFace Chapter(int? number)
    {
        // Numbers 2, 5, 8 and 11 give a skin; a null number compares false and gives a box.
        var type = number % 3 == 2 ? EMissionRewardType.Skin : EMissionRewardType.Box;
        SkinManager.Instance.Init();
        // Looked up for box chapters too, so the Epic list needs more entries than the highest
        // number: 13 for chapter 12.
        var skin = SkinManager.Instance.GetSkinItems(ESkinGrade.Epic)[number ?? 0];
        return new ChapterFace(
            number, type, type == EMissionRewardType.Skin ? skin.Thumbnail : MissionUtil.GetSprite(type, 0),
            type == EMissionRewardType.Skin ? skin.Grade : ESkinGrade.Unknown, static (_, _) => { });
    }

    /// <summary>
    /// The event type is also the id, so two missions of one type share it; the goal doubles as the
    /// reward.
    /// </summary>
    public static MissionInst Mission(EGlobalEventType type, string text, int goal, long progress) => new(
        new MissionData
        {
            unique_id = (int)type,
            global_event_type = (int)type,
            locale_key = text,
            condition_value = goal,
            reward_type = (int)EMissionRewardType.Coin_Fixed,
            reward_value = goal,
        },
        progress,
        static () => { });
}
