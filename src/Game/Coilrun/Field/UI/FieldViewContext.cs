using System.Numerics;
using Engine;

namespace Coilrun.Field;

/// <summary>What the screen of a match shows and tells.</summary>
/// <param name="UpdatePlayerDir">Steers the player.</param>
public sealed record FieldViewContext(
    int BossLevel,
    Transform CrownTF,
    Transform PlayerHeadTF,
    Action<Vector2> UpdatePlayerDir,
    Func<int> GetPlayerLevel,
    Func<int> GetTransformationLevel);
