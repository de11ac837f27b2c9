namespace Coilrun.Profile;

/// <summary>What the profile page shows and tells.</summary>
public sealed record ProfileSettingViewContext
{
    /// <summary>Changes with every choice.</summary>
    public required ProfileInst ProfileInst { get; init; }

    public required string PlayerName { get; init; }

    /// <summary>The player has a few pictures by now, but no name of his own.</summary>
    public required bool IsUnnamed { get; init; }

    public required Action<string> SetPlayerName { get; init; }

    public required Func<IReadOnlyList<ProfileChoice>> GetProfileItems { get; init; }

    public required Func<IReadOnlyList<ProfileChoice>> GetFrames { get; init; }

    public required Func<bool> IsFrameUnlocked { get; init; }

    /// <summary>The player has frames and has never looked at them.</summary>
    public required Func<bool> NeedsFrameGuide { get; init; }

    public required Action OnEndOnboarding { get; init; }

    /// <summary>That are still to be played before the player has any.</summary>
    public int MatchesToAchievements { get; init; }

    /// <summary>None but for developers, who may give themselves any frame.</summary>
    public Action<int>? AddFrameCheat { get; init; }
}
