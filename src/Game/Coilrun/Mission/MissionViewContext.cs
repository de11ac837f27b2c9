using System.Numerics;

namespace Coilrun.Mission;

/// <summary>What the list of missions shows.</summary>
/// <param name="Chapter">To which they belong.</param>
/// <param name="LastChapter">How many chapters there are before the bonus ones.</param>
/// <param name="Progress">How many of its missions are done.</param>
/// <param name="Maximum">How many it has.</param>
/// <param name="Missions">Those that the player works on.</param>
/// <param name="Complete">Takes the reward of one. Told from where on the canvas it flies off.</param>
public sealed record MissionViewContext(
    ChapterFace Chapter,
    int LastChapter,
    int Progress,
    int Maximum,
    IReadOnlyList<MissionInst> Missions,
    Action<MissionInst, Vector3> Complete);
