using System.Numerics;
using Engine.Overlay;
using Engine.UI;

namespace Coilrun.StepUp;

/// <summary>What the ladder shows, and what its buttons do.</summary>
/// <param name="StepUpRecord">Today's gifts.</param>
/// <param name="Snake">Who climbs.</param>
/// <param name="GetMainReward">Takes the large gift. Told from where it flies.</param>
/// <param name="GetSubReward_RV">Takes a step for a video; the last one is called when none was watched.</param>
/// <param name="GetSubReward_Free">Takes a step for nothing.</param>
/// <param name="ShowRewardInfo">Tells what a gift may hold.</param>
/// <param name="Hide">The player leaves.</param>
/// <param name="Now">The clock by which the next ladder comes.</param>
/// <param name="OnTimeOver">It is time for that one.</param>
/// <param name="Reset">Draws another one at once, for who tests the game.</param>
public sealed record StepUpViewContext(
    StepUpRecord StepUpRecord,
    Picture? Snake,
    Action<StepUpRewardInst, Vector3> GetMainReward,
    Action<StepUpRewardInst, Vector3, Action> GetSubReward_RV,
    Action<StepUpRewardInst, Vector3> GetSubReward_Free,
    Action<StepUpRewardInst, RectTransform, RectTransform> ShowRewardInfo,
    Action Hide,
    Func<DateTime> Now,
    Action OnTimeOver,
    Action Reset);
