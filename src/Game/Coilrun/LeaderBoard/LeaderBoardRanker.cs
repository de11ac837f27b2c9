using System.Text.Json.Serialization;
using Coilrun.Profile;
using Coilrun.UserData;
using Ostrel.Statics;

namespace Coilrun.LeaderBoard;

/// <summary>Somebody in the ranking: the player, or a rival who exists only there.</summary>
public sealed class LeaderBoardRanker
{
    private const int UsualLook = 101;

    [JsonPropertyName("l_r_k_s")]
    public int Score { get; set => field = Math.Max(0, value); }

    /// <summary>The number of a rival's name.</summary>
    [JsonPropertyName("l_r_k_n")]
    public int NameID { get; init; } = -1;

    [JsonPropertyName("l_r_k_i_p")]
    public bool IsPlayer { get; set; }

    [JsonPropertyName("l_r_k_s_t")]
    public EProfileItemType SkinType { get; set; }

    /// <summary>The skin or feed look on his picture.</summary>
    [JsonPropertyName("l_r_k_s_i")]
    public int SkinID { get; set; }

    [JsonPropertyName("l_r_k_f_i")]
    public int FrameID { get; set; }

    [JsonIgnore]
    public string? Name => IsPlayer ? UserDataManager.Profile.PlayerName : NameData.GetName(NameID);

    public static LeaderBoardRanker CreatePlayer() =>
        new() { IsPlayer = true, SkinType = EProfileItemType.Skin, SkinID = UsualLook, FrameID = UsualLook };

    public static LeaderBoardRanker CreateAI(int nameID)
    {
        var rival = new LeaderBoardRanker { NameID = nameID };
        rival.FindLook();
        return rival;
    }

    /// <summary>Draws what he lacks. Files of the first league know no pictures.</summary>
    public void FindLook() => (SkinType, SkinID, FrameID) = RivalLook.Complete(SkinType, SkinID, FrameID);

    /// <summary>As he is now, whatever he gains later.</summary>
    public LeaderBoardRanker Clone() => (LeaderBoardRanker)MemberwiseClone();
}
