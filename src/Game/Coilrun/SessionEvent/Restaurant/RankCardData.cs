using System.Text.Json.Serialization;
using Coilrun.Profile;
using Coilrun.UserData;
using Ostrel.Statics;

namespace Coilrun.SessionEvent.Restaurant;

/// <summary>One racer: the player, or a rival who exists only here.</summary>
public sealed class RankCardData
{
    /// <summary>The place after the last sort, from 1.</summary>
    public int Rank { get; set; }

    public string Name { get => IsPlayerCard ? UserDataManager.Profile.PlayerName : field; set; } = "";

    public int Score { get; set => field = Math.Max(0, value); }

    /// <summary>Whether a skin or a feed look is on the picture of a rival.</summary>
    public EProfileItemType SkinType { get; set; }

    public int SkinID { get; set; }

    public int FrameID { get; set; }

    /// <summary>How often a rival gained points by time.</summary>
    public int RankUpdateCount { get; set; }

    [JsonIgnore]
    public bool IsPlayerCard { get; private init; }

    public static RankCardData CreatePlayer(int rank, int score) => new() { IsPlayerCard = true, Rank = rank, Score = score };

    public static RankCardData CreateRival(string name)
    {
        var rival = new RankCardData { Name = name };
        rival.FindLook();
        return rival;
    }

    /// <summary>Draws what a rival's picture lacks.</summary>
    public void FindLook() => (SkinType, SkinID, FrameID) = RivalLook.Complete(SkinType, SkinID, FrameID);

    /// <summary>The same racer in another place.</summary>
    public RankCardData At(int rank)
    {
        var copy = (RankCardData)MemberwiseClone();
        copy.Rank = rank;
        return copy;
    }
}
