using System.Numerics;
using Coilrun.SessionEvent.Piggybank;
using Coilrun.Skin;
using Engine;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>What the last screen of a match shows, and what the player can answer there. One answer comes.</summary>
public sealed record RewardViewContext
{
    public required MatchOutcome Outcome { get; init; }

    /// <summary>The one that was played.</summary>
    public required int Stage { get; init; }

    /// <summary>What the player wears.</summary>
    public SkinItem? Skin { get; init; }

    /// <summary>The skin that this match has brought nearer, if there is one.</summary>
    public ShadowReveal? Shadow { get; init; }

    /// <summary>The piggy bank that gets its share; none when there is none to show.</summary>
    public PiggybankModel? PBData { get; init; }

    /// <summary>What each bauble is worth to owners of the winter's pass.</summary>
    public int EventPassMult { get; init; } = 1;

    /// <summary>What the pass costs.</summary>
    public string EventPassPrice { get; init; } = "";

    /// <summary>Offers the pass, and calls back if he has bought it; none when he owns it.</summary>
    public Action<Action>? ShowPassView { get; init; }

    /// <summary>Something to look at hangs between.</summary>
    public bool HasPoster { get; init; }

    /// <summary>Hangs what the match did in the race there; none without a race.</summary>
    public Action<Transform>? ShowMultiplierPanel { get; init; }

    public ERVArrowCurveType RVArrowCurveType { get; init; }

    public required Action<PayPlaces> OnClickNothanks { get; init; }

    /// <summary>Told also where the button stands, and by how much a video multiplies the coins.</summary>
    public required Action<PayPlaces, Vector3, int> OnClickRV { get; init; }
}
