using System.Numerics;
using Engine;

namespace Coilrun.Field;

/// <summary>What the screen of a match shows and tells.</summary>
public sealed record FieldViewContext
{
    public required int BossLevel { get; init; }

    public required Transform CrownTF { get; init; }

    public required Transform PlayerHeadTF { get; init; }

    /// <summary>Steers the player.</summary>
    public required Action<Vector2> UpdatePlayerDir { get; init; }

    public required Func<int> GetPlayerLevel { get; init; }

    public required Func<int> GetTransformationLevel { get; init; }

    /// <summary>All heads on the screen, his own among them.</summary>
    public required Func<IReadOnlyList<HeadInView>> GetHeadsInView { get; init; }

    public required Func<bool> IsPaused { get; init; }

    /// <summary>There are baubles to be counted.</summary>
    public bool ChristmasEventActivated { get; init; }

    /// <summary>None where there are no boosts.</summary>
    public BoostPanelContext? Boosts { get; init; }

    /// <summary>The stick shows him what it is for.</summary>
    public bool IsNewPlayer { get; init; }

    /// <summary>None but for developers, who may end the player's life, let him grow or leave only the last moment.</summary>
    public FieldCheats? Cheats { get; init; }
}
