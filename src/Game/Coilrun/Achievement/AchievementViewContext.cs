using System.Numerics;
using Ostrel.Statics;

namespace Coilrun.Achievement;

/// <summary>What the page of achievements asks and calls.</summary>
public sealed record AchievementViewContext
{
    /// <summary>The numbers of all achievements.</summary>
    public required IReadOnlyCollection<int> Groups { get; init; }

    /// <summary>One of them, as it stands now.</summary>
    public required Func<int, AchievementFace> GetFace { get; init; }

    /// <summary>The track of points as it stands now. None without rewards.</summary>
    public required Func<AchievementTrackFace?> GetTrack { get; init; }

    /// <summary>The player has found the page.</summary>
    public required Action OnOpened { get; init; }

    /// <summary>The player has seen that an achievement has opened.</summary>
    public required Action<EAchievementEvent> OnSeen { get; init; }

    /// <summary>Takes what a step gives, from a place on the canvas, and with or without anything that flies.</summary>
    public required Action<AchievementData, Vector3, bool> ClaimListReward { get; init; }

    /// <summary>Takes all that the points reach. Calls back with the step before when the player has seen it.</summary>
    public required Action<Action<int>> ClaimPointRewards { get; init; }

    /// <summary>Goes where the player gets on with a step.</summary>
    public required Action<ETargetViewType> ShortCut { get; init; }

    /// <summary>Gives points away. Only developers have it.</summary>
    public Action<int>? AddPointsCheat { get; init; }

    /// <summary>Pretends that so much was counted. Only developers have it.</summary>
    public Action<EAchievementEvent, long>? SetCountCheat { get; init; }

    /// <summary>Something can be taken.</summary>
    public bool HasClaimable() =>
        GetTrack() is { CanClaim: true } || Groups.Any(group => GetFace(group).State == EAchievementPanelState.Claimable);

    /// <summary>Something has opened since the player last looked.</summary>
    public bool HasNew() => Groups.Any(group => GetFace(group).IsNew);
}
