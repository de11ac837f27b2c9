using Engine;

namespace Soak;

/// <summary>How the program is started, and how it ends.</summary>
internal sealed record Sitting
{
    /// <summary>For the game's chance.</summary>
    public required int Seed { get; init; }

    /// <summary>By the player's clock.</summary>
    public required DateTime Start { get; init; }

    /// <summary>Of the device.</summary>
    public required ELanguage Language { get; init; }

    /// <summary>What goes wrong with ads, as in "rewarded=never".</summary>
    public required string AdFaults { get; init; }

    /// <summary>How each purchase ends, as in "declined".</summary>
    public required string Store { get; init; }

    /// <summary>What the game is told from outside.</summary>
    public required IReadOnlyDictionary<string, string> Remote { get; init; }

    /// <summary>How much faster than for players the game runs.</summary>
    public required double Speed { get; init; }

    /// <summary>After how many the program ends.</summary>
    public required int Matches { get; init; }

    /// <summary>Seconds that the next match still has then.</summary>
    public required double Rest { get; init; }

    /// <summary>It is killed, not closed.</summary>
    public required bool IsKilled { get; init; }

    /// <summary>He has meanwhile got what many months bring.</summary>
    public required bool IsVeteran { get; init; }

    public override string ToString() =>
        FormattableString.Invariant($"{Start:s}, {Language}, speed {Speed}, ads {(AdFaults.Length > 0 ? AdFaults : "fine")}");
}
