using Ostrel.Statics;

namespace Coilrun.Snake;

/// <summary>What a match wants to hear of the player, and how it treats him.</summary>
public sealed record PlayerContext
{
    /// <summary>Whether talents, skin and feed help him.</summary>
    public bool ApplyAbility { get; init; } = true;

    /// <summary>Told the level after each one that he gains.</summary>
    public Action<int>? OnChangeLevel { get; init; }

    /// <summary>The form changed; false when that happened while preparing.</summary>
    public Action<int, bool>? OnChangeTransformLevel { get; init; }

    /// <summary>The number of heads eaten so far.</summary>
    public Action<int>? OnKill { get; init; }

    /// <summary>A part of another snake was bitten off.</summary>
    public Action? OnEatBody { get; init; }

    /// <summary>Items last longer for owners of the event's pass; asked at each pickup.</summary>
    public Func<bool>? IsLivePassEffect { get; init; }

    public float EventPassItemRate { get; init; } = 1;

    public Action<EFieldItemType>? OnGetFieldItem { get; init; }

    /// <summary>Who shot, and who was hit.</summary>
    public Action<ESnakeType, ESnakeType>? OnHitProjectile { get; init; }
}
