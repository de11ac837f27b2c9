using Coilrun.Util;
using Engine;

namespace Coilrun.Achievement;

/// <summary>Tells the player that he has achievements now, and lets them fly to where they can be found.</summary>
public sealed class AchievementUnlockView : AchievementUnlockView_Base
{
    public UnlockShow Stage { get; init; } = null!;

    /// <param name="target">Where they fly.</param>
    /// <param name="done">Called once, also when the view is taken away.</param>
    public void Show(Transform target, Action done) => Stage.Play(SceneObject, target, done);
}
