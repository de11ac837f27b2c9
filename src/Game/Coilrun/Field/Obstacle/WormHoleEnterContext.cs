using Engine;

namespace Coilrun.Field;

/// <summary>Where a worm hole lets a snake out.</summary>
/// <param name="EnterTF">Under the ground; from here the snake rises.</param>
/// <param name="ExitTF">Where its head comes out.</param>
/// <param name="OnWarpOut">Told when it does.</param>
/// <param name="DoneCallback">Told once, when the tail is out too or the way was cut off.</param>
public sealed record WormHoleEnterContext(Transform EnterTF, Transform ExitTF, Action? OnWarpOut, Action? DoneCallback);
