using Players;

namespace Gallery;

/// <summary>Something that a moment of the game can have, such as "level=30".</summary>
/// <param name="Form">How it is written.</param>
/// <param name="Help">What it means, for whoever asks the gallery what it can show.</param>
/// <param name="Do">Brings it about. What was written behind the "=" comes in its parts, between which there was a "+".</param>
internal sealed record PlayStep(string Form, string Help, Action<GameRun, string[]> Do)
{
    public string Name => Form.Split('=')[0];
}
