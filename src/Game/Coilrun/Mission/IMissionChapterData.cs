using Ostrel.Statics;

namespace Coilrun.Mission;

/// <summary>A chapter of missions, be it one of the road or a bonus chapter after its end.</summary>
public interface IMissionChapterData
{
    int MissionGroup { get; }

    EMissionRewardType RewardType { get; }

    /// <summary>The skin or the box that the chapter gives.</summary>
    int RewardIdentifier { get; }

    int RewardValue { get; }

    int Chapter { get; }

    bool IsBonus { get; }
}
