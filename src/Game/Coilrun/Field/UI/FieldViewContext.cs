using System.Numerics;
using Engine;

namespace Coilrun.Field;

/// <summary>What the screen of a match shows and tells.</summary>
/// <param name="UpdatePlayerDir">Steers the player.</param>
/// <param name="KillSelf_Cheat">Ends the player's life, for developers as the two below.</param>
/// <param name="LevelUpSelf_Cheat">Lets him grow by many levels.</param>
/// <param name="TimeOver_Cheat">Leaves only the last moment of the time.</param>
public sealed record FieldViewContext(
    int BossLevel,
    Transform CrownTF,
    Transform PlayerHeadTF,
    Action<Vector2> UpdatePlayerDir,
    Func<int> GetPlayerLevel,
    Func<int> GetTransformationLevel,
    Func<bool> IsPaused,
    Action KillSelf_Cheat,
    Action LevelUpSelf_Cheat,
    Action TimeOver_Cheat);
