using Engine.Overlay;

namespace Coilrun.Mission;

/// <summary>What the road of chapters shows, and whom it tells.</summary>
/// <param name="Chapters">In their order, the bonus chapter last.</param>
/// <param name="Chapter">The one that the player works on.</param>
/// <param name="Traveller">His snake, which waits there.</param>
/// <param name="GetReward">Hands over the reward of the chapter that was opened. Told whether it is a bonus chapter.</param>
public sealed record MissionRoadContext(
    IReadOnlyList<ChapterFace> Chapters, int Chapter, Picture? Traveller, Action Hide, Action<bool> GetReward);
