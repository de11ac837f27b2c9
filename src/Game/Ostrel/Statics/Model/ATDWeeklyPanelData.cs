using Engine;

namespace Ostrel.Statics;

/// <summary>A reward of a day of the weekly attendance board.</summary>
public sealed class ATDWeeklyPanelData : Data
{
    public const int START_REWARD_DAY = 1;
    public const int LAST_REWARD_DAY = 7;

    public int group_id;
    public int reward_day;
    public int reward_type;
    public int reward_value;
    public int bonus_value;
    public bool can_defense;
    public bool is_special;

    public static int FirstGroup => Boards.All.Keys.First();

    public static int SecondGroup => Boards.All.Keys.ElementAt(1);

    public static int LastGroup => Boards.All.Keys.Last();

    public EPublicRewardType RewardType => (EPublicRewardType)reward_type;

    private static RowGroups<ATDWeeklyPanelData> Boards => Host.Current.Get<RowGroups<ATDWeeklyPanelData>>();

    /// <summary>The rewards of a board by their day; none for an unknown board.</summary>
    public static Dictionary<int, List<ATDWeeklyPanelData>> GetDatas(int group) =>
        (Boards.Find(group) ?? []).GroupBy(row => row.reward_day).ToDictionary(day => day.Key, day => day.ToList());

    public override void ParseJson() => Boards.Add(group_id, this);
}
