/*
 * Fits a snake to a field that grows: it is moved, rescaled and given the new speed factor.
 * StartExpandField does this over time with a tween, while ApplyExpandField takes the growth steps
 * in one go.
 */
using System.Numerics;
using Coilrun.Field;
using Engine.Motion;

namespace Coilrun.Snake;

public abstract partial class BaseSnake
{
    public virtual void StartExpandField(
        Vector3? center, float scaleRatio, float duration, float speedScale, EEase easeType, Action? onComplete)
    {
        ApplyExpandFieldSpeedScale(speedScale);
        var startScale = Transform.LocalScale;
        var start = HeadPosition;
        var shift = ExpanderUtil.ExpandPosition(start, center, scaleRatio) - start;
        Tween.Number(0, 1, duration, Move).Ease(easeType).TiedTo(this).OnDone(() =>
        {
            // Path points stay put during the tween and get the whole shift here, so that they
            // match the moved parts again.
            for (int i = 0; i < Parts.PathCount; i++) Parts.SetPath(i, Parts.GetPath(i) + shift);
            onComplete?.Invoke();
        });

        // The whole snake moves by as much as its head, so its shape stays.
        void Move(float progress)
        {
            float share = Math.Clamp(progress, 0, 1);
            // Measured from where the head is now, and before the loop moves it. With start 10,
            // shift 4 and share 0.5 the target is 12; a head at 11 steps by 1.
            var step = start + shift * share - HeadPosition;
            Transform.LocalScale = Vector3.Lerp(startScale, BaseStat.Scale, share);
            foreach (var part in Parts.Parts) part.WorldPos += step;
        }
    }

    /// <summary>Shows the growth that the map allows, at once.</summary>
    public void ApplyExpandField(Vector3? center, int scaleLevel)
    {
        int steps = Math.Min(scaleLevel, BaseStat.ScaleLevel);
        for (int i = 0; i < steps; i++) UpgradeBaseStat();
    }

    /// <summary>
    /// Replaces the factor and doesn't multiply it: input speed 10 gives 15 at 1.5, then 20 at 2.
    /// </summary>
    public void ApplyExpandFieldSpeedScale(float speedScale) => BaseStat.ApplyExpandFieldSpeedScale(speedScale);
}
