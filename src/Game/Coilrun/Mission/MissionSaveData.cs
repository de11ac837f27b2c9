namespace Coilrun.Mission;

/// <summary>How far the player has come with his missions, as it is kept from one start to the next.</summary>
internal sealed class MissionSaveData
{
    // More than anybody can play.
    private const int MostChapters = 1_000_000;

    /// <summary>Missions whose reward he has.</summary>
    public List<int> CompletedID { get; init; } = [];

    /// <summary>The one he works on; one more than the last during the bonus chapters.</summary>
    public int Chapter { get; set => field = Math.Max(value, 1); } = 1;

    /// <summary>How many bonus chapters he has finished.</summary>
    public int BonusChapter { get; set => field = Math.Clamp(value, 0, MostChapters); }

    /// <summary>Those he works on.</summary>
    public List<int> IDList { get; set; } = [];

    /// <summary>How far each of them is.</summary>
    public List<long> Progress { get; set; } = [];

    /// <summary>The place of the current or next bonus chapter in its table.</summary>
    public int BonusOrder { get; set => field = Math.Clamp(value, 0, MostChapters); }
}
