using Engine;

namespace Coilrun.Field;

/// <summary>A bridge that a snake came to.</summary>
/// <param name="Width">The width of its boards.</param>
/// <param name="EnterTF">Its beginning.</param>
/// <param name="ExitTF">Its end.</param>
/// <param name="CrossDuration">In seconds.</param>
/// <param name="SwingSpeed">How fast it swings.</param>
/// <param name="DoneCallback">Told once, at the end or when the way was cut off.</param>
public sealed record BridgeEnterContext(
    float Width, Transform EnterTF, Transform ExitTF, float CrossDuration, float SwingSpeed, Action? DoneCallback);
