namespace Coilrun.Progress;

/// <summary>The rewards of a stage and how far the player has come with them.</summary>
/// <param name="Stage">From 1.</param>
/// <param name="Groups">On the way to the boss. None for a stage without rewards.</param>
/// <param name="Progression">How many of them he has taken.</param>
/// <param name="MaxLevel">His best level on the stage. 0 before he has one.</param>
/// <param name="IsBossClear">The last match was won.</param>
public sealed record ProgressTrack(
    int Stage, IReadOnlyList<ProgressRewardGroup> Groups, int Progression, int MaxLevel, bool IsBossClear)
{
    /// <summary>He has beaten the stage: all that is left on it comes to him by itself.</summary>
    public bool IsBeaten { get; init; }

    /// <summary>What he has reached and not taken yet.</summary>
    public IReadOnlyList<ProgressRewardGroup> Claimable => [.. Groups.Where(group => GetState(group.Index) == EProgressButtonState.Ready)];

    /// <summary>How many rewards he has reached, and which share of the way to the next one.</summary>
    public float Reached
    {
        get
        {
            const float NearlyThere = 0.99f;
            int before = 0;
            foreach (var group in Groups)
            {
                if (GetState(group.Index) == EProgressButtonState.Lock)
                    return group.Index + (group.Level > before ? Math.Clamp((float)(MaxLevel - before) / (group.Level - before), 0, NearlyThere) : 0);
                before = group.Level;
            }

            return Groups.Count;
        }
    }

    public EProgressRewardState RewardState
    {
        get
        {
            if (Groups.Count == 0) return EProgressRewardState.Unknown;
            if (Claimable.Count > 0) return EProgressRewardState.Notopen;
            return GetState(0) == EProgressButtonState.Lock ? EProgressRewardState.NoBox : EProgressRewardState.Opened;
        }
    }

    /// <summary>The last reward is the boss's: no level alone opens it.</summary>
    public EProgressButtonState GetState(int index)
    {
        if (index < Progression) return EProgressButtonState.Completed;
        if (IsBeaten) return EProgressButtonState.Ready;
        bool isLocked = MaxLevel < Groups[index].Level || (index == Groups.Count - 1 && !IsBossClear);
        return isLocked ? EProgressButtonState.Lock : EProgressButtonState.Ready;
    }
}
