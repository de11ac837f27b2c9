/*
 * Shows one projectile card on its own, a fire card with the number 12.
 */
using Coilrun.AdBreak;

namespace Samples.Coilrun.AdBreak;

internal sealed class ProjectileCardSample() : Sample<ProjectileCard>("AdBreak/BoostChance/ProjectileCard")
{
    protected override void Fill(ProjectileCard view) => view.Init(new BoostChanceCard(1, IsFire: true, 12));
}
