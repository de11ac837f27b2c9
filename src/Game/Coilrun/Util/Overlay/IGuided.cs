using Ostrel.AutoPlay;

namespace Coilrun.Util;

/// <summary>A part of a screen that matters to a player that plays by itself only while a guide points at it.</summary>
public interface IGuided : IAutoPlayable
{
    bool IAutoPlayable.IsActive() => IsActiveAndEnabled && FocusOverlayHelper.IsTarget(Transform.SceneObject);
}
